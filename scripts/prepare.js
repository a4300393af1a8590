/**
 * Installs what the other commands need, on a machine that has nothing but Node: the packages, and with
 * `--browser` a Chromium and a Chinese font for the browser tests. What is there already is left alone.
 */
import { execFileSync, execSync } from 'node:child_process'
import { existsSync, statSync } from 'node:fs'

const run = (command) => execSync(command, { stdio: 'inherit' })
const has = (command) => {
  try {
    return execSync(command, { stdio: 'pipe' }).toString().trim() !== ''
  } catch {
    return false
  }
}

const installed = 'node_modules/.package-lock.json'
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs)
  run('npm ci')

if (process.argv.includes('--browser')) {
  const missing = []
  if (!process.env.CHROMIUM && !has('command -v chromium')) missing.push('chromium')
  // Other systems have a font of their own.
  if (process.platform === 'linux' && !has('fc-list :lang=zh family'))
    missing.push('fonts-noto-cjk', 'fontconfig')
  if (missing.length) {
    const mayInstall = process.getuid?.() === 0 && has('command -v apt-get')
    if (!mayInstall) {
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
