/**
 * Installs what the other commands need and the machine lacks: the npm packages, and with `--browser` also Chromium and
 * a Chinese font for the browser tests.
 */
import { execFileSync, execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'

const run = (command) => execSync(command, { stdio: 'inherit' })
const hasOutput = (command) => {
  try {
    return execSync(command, { stdio: 'pipe' }).toString().trim() !== ''
  } catch {
    return false
  }
}

const installLog = 'node_modules/.package-lock.json'
if (!existsSync(installLog) || statSync(installLog).mtimeMs < statSync('package-lock.json').mtimeMs)
  run('npm ci')

if (process.argv.includes('--browser')) {
  const missing = []
  if (!process.env.CHROMIUM && !hasOutput('command -v chromium')) missing.push('chromium')
  // Other systems include a Chinese font.
  if (process.platform === 'linux' && !hasOutput('fc-list :lang=zh family'))
    missing.push('fonts-noto-cjk', 'fontconfig')
  if (missing.length) {
    const canInstall = process.getuid?.() === 0 && hasOutput('command -v apt-get')
    if (!canInstall) {
      console.error(
        `The browser tests need ${missing.join(', ')}. Install them with the system's package manager, ` +
          'or name a Chromium in the environment variable CHROMIUM.',
      )
      process.exit(1)
    }
    run('apt-get update -qq')
    execFileSync('apt-get', ['install', '-y', '-qq', '--no-install-recommends', ...missing], {
      stdio: 'inherit',
      env: { ...process.env, DEBIAN_FRONTEND: 'noninteractive' },
    })
  }
}
