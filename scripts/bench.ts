/** Measures the client's speed and prints a table. Its builds are in `.bench/`. */
import './bench/production.ts'
import type { Browser, Page } from '@playwright/test'
import { measureDocument } from './bench/document.ts'
import { measureHome } from './bench/home.ts'
import { measureList } from './bench/list.ts'
import { logIn } from './bench/login.ts'
import { measureMany } from './bench/many.ts'
import { measureMemory } from './bench/memory.ts'
import { median, onPhone, openBrowser } from './bench/pages.ts'
import { buildSites, initialSizeOf, serveSite } from './bench/sites.ts'
import { compareStarts } from './bench/start.ts'
import { measureTask } from './bench/tasks.ts'

/** A measurement, the figure to compare it with, and their ratio or difference with its limit. */
type Line = [label: string, figure?: string, reference?: string, result?: string, limit?: string]

const ms = (time: number) => `${Math.round(time)} ms`
const kilobytes = (size: number) => `${Math.round(size / 1000)} KB`
const megabytes = (size: number) => `${(size / 1e6).toFixed(1)} MB`
const ratio = (a: number, b: number) => `${(a / b).toFixed(2)} times`
const checkLimit = (figure: number, limit: number, limitText: string) =>
  `${figure <= limit ? 'holds' : 'MISSED'}: at most ${limitText}`

function compareSizes(): Line {
  const [client, bare] = [initialSizeOf('client'), initialSizeOf('bare')]
  const limit = checkLimit(client, 150_000, '150 KB')
  return ['scripts and styles, gzip', kilobytes(client), kilobytes(bare), ratio(client, bare), limit]
}

async function measureStarts(browser: Browser, client: string, bare: string): Promise<Line[]> {
  const lines: Line[] = []
  for (const device of ['this machine', 'slow phone']) {
    const isSlow = device === 'slow phone'
    const [own, minimal] = await compareStarts(browser, [client, bare], isSlow)
    const limit = checkLimit(own.painted / minimal.painted, 0.75, '0.75')
    const [painted, usable] = [ratio(own.painted, minimal.painted), ratio(own.usable, minimal.usable)]
    lines.push([`first paint, ${device}`, ms(own.painted), ms(minimal.painted), painted, limit])
    // On a fast machine a ratio would exaggerate a difference that nobody notices.
    const difference = own.usable - minimal.usable
    lines.push([
      `usable form, ${device}`,
      ms(own.usable),
      ms(minimal.usable),
      isSlow ? usable : `+${ms(difference)}`,
      isSlow ? checkLimit(own.usable / minimal.usable, 1.25, '1.25') : checkLimit(difference, 120, '120 ms'),
    ])
  }
  return lines
}

async function compareHome(browser: Browser, client: string, bare: string): Promise<Line> {
  const { home, file } = await measureHome(browser, client, bare)
  return [
    'home screen, slow link',
    ms(home),
    ms(file),
    ratio(home, file),
    checkLimit(home / file, 1.5, '1.5'),
  ]
}

/** Compares long lists and documents with short ones. */
async function compareLengths(browser: Browser, client: string): Promise<Line[]> {
  const [list, document] = await onPhone(browser, async (page) => {
    await logIn(page, client)
    const documentTimes = await measureDocument(page)
    return [await measureList(page), documentTimes]
  })
  const line = (label: string, long: number, short: number, limit?: number): Line => {
    const result = limit && checkLimit(long / short, limit, String(limit))
    return [label, ms(long), ms(short), ratio(long, short), result || undefined]
  }
  return [
    line('from answer to drawn rows', list.long, list.short),
    line('back from one of its records', list.backToLong, list.backToShort, 2),
    [''],
    ['A long document', '500 lines', '3 lines'],
    line('from its address to it', document.long, document.short, 2),
  ]
}

/** Compares 1,000 entries on a screen with 20, on a slow phone. */
async function compareCounts(browser: Browser, client: string): Promise<Line[]> {
  const { transfers, devices } = await onPhone(browser, async (page) => {
    await logIn(page, client)
    return measureMany(page)
  })
  const line = (label: string, { many, few }: typeof transfers): Line => [
    label,
    ms(many),
    ms(few),
    ratio(many, few),
    checkLimit(many / few, 3, '3'),
  ]
  return [line('finished transfers', transfers), line('devices to choose among', devices)]
}

async function compareMemory(browser: Browser, client: string): Promise<Line[]> {
  const { first, afterReturn, withOpenScreens } = await onPhone(browser, async (page) => {
    await logIn(page, client)
    return measureMemory(page)
  })
  const line = (label: string, size: number): Line => [
    label,
    megabytes(size),
    megabytes(first),
    `+${megabytes(size - first)}`,
  ]
  return [line('back from 100 screens', afterReturn), line('over 100 covered screens', withOpenScreens)]
}

/** Compares what a user waits for with the delay of a single answer. */
async function compareWaits(browser: Browser): Promise<Line[]> {
  const delay = 200
  const rounds: { login: number; opened: number; decided: number }[] = []
  for (let round = 0; round < 5; round++) {
    // Each round approves the same task, so it needs a new server.
    const site = await serveSite('client', delay)
    const measure = async (page: Page) => ({
      login: await logIn(page, site.url),
      ...(await measureTask(page)),
    })
    rounds.push(await onPhone(browser, measure).finally(site.close))
  }
  const line = (label: string, name: keyof (typeof rounds)[number], limit?: number): Line => {
    const time = median(rounds.map((round) => round[name]))
    const result = limit && checkLimit(time / delay, limit, String(limit))
    return [label, ms(time), ms(delay), ratio(time, delay), result || undefined]
  }
  return [
    line('from login to first task', 'login'),
    line('from task to its document', 'opened', 1.3),
    line('from decision to the list', 'decided', 1.3),
  ]
}

function print(lines: Line[]) {
  for (const [label, figure = '', reference = '', result = '', limit = ''] of lines) {
    const cells = [label.padEnd(27), figure.padStart(10), reference.padStart(11), result.padStart(10), limit]
    console.log(cells.join('  ').trimEnd())
  }
}

await buildSites()
const sites = [await serveSite('client'), await serveSite('bare')]
const [client, bare] = sites.map((site) => site.url)
const browser = await openBrowser()
// After four minutes all pending measurements fail, and the bench ends.
const timeout = setTimeout(() => browser.close(), 240_000)
try {
  print([
    ['Start', 'client', 'bare page'],
    compareSizes(),
    ...(await measureStarts(browser, client, bare)),
    [''],
    ['A logged-in user', 'client', 'one file'],
    await compareHome(browser, client, bare),
    [''],
    ['A long list', '2,000 rows', '20 rows'],
    ...(await compareLengths(browser, client)),
    [''],
    ['Many at once, slow phone', '1,000', '20'],
    ...(await compareCounts(browser, client)),
    [''],
    ['Heap on the home screen', 'now', 'at first'],
    ...(await compareMemory(browser, client)),
    [''],
    ['Waiting', 'client', 'one request'],
    ...(await compareWaits(browser)),
  ])
} finally {
  clearTimeout(timeout)
  await browser.close()
  for (const site of sites) site.close()
}
