/** Measures how fast the client is and prints a table. What it builds lies in `.bench/`. */
import './bench/production.ts'
import type { Browser, Page } from '@playwright/test'
import { measureDocument } from './bench/document.ts'
import { measureHome } from './bench/home.ts'
import { measureList } from './bench/list.ts'
import { logIn } from './bench/login.ts'
import { measureMany } from './bench/many.ts'
import { measureMemory } from './bench/memory.ts'
import { median, onPhone, openBrowser } from './bench/pages.ts'
import { buildSites, serveSite, waitedFor } from './bench/sites.ts'
import { compareStarts } from './bench/start.ts'
import { measureTask } from './bench/tasks.ts'

/** What was measured, the figure, what it is held against, and their ratio or difference with its limit. */
type Line = [what: string, figure?: string, against?: string, result?: string, limit?: string]

const ms = (time: number) => `${Math.round(time)} ms`
const kilobytes = (size: number) => `${Math.round(size / 1000)} KB`
const megabytes = (size: number) => `${(size / 1e6).toFixed(1)} MB`
const times = (one: number, other: number) => `${(one / other).toFixed(2)} times`
const within = (figure: number, limit: number, shown: string) =>
  `${figure <= limit ? 'holds' : 'MISSED'}: at most ${shown}`

function sizes(): Line {
  const [client, bare] = [waitedFor('client'), waitedFor('bare')]
  const limit = within(client, 150_000, '150 KB')
  return ['scripts and styles, gzip', kilobytes(client), kilobytes(bare), times(client, bare), limit]
}

async function starts(browser: Browser, client: string, bare: string): Promise<Line[]> {
  const lines: Line[] = []
  for (const device of ['this machine', 'slow phone']) {
    const isSlow = device === 'slow phone'
    const [ours, least] = await compareStarts(browser, [client, bare], isSlow)
    const held = within(ours.painted / least.painted, 0.75, '0.75')
    const [painted, usable] = [times(ours.painted, least.painted), times(ours.usable, least.usable)]
    lines.push([`first paint, ${device}`, ms(ours.painted), ms(least.painted), painted, held])
    // On a fast machine a ratio says much of what nobody feels.
    const later = ours.usable - least.usable
    lines.push([
      `usable form, ${device}`,
      ms(ours.usable),
      ms(least.usable),
      isSlow ? usable : `+${ms(later)}`,
      isSlow ? within(ours.usable / least.usable, 1.25, '1.25') : within(later, 120, '120 ms'),
    ])
  }
  return lines
}

async function homecoming(browser: Browser, client: string, bare: string): Promise<Line> {
  const { home, file } = await measureHome(browser, client, bare)
  return ['home screen, slow link', ms(home), ms(file), times(home, file), within(home / file, 1.5, '1.5')]
}

/** What takes longer where there is more of it. */
async function lengths(browser: Browser, client: string): Promise<Line[]> {
  const [list, document] = await onPhone(browser, async (page) => {
    await logIn(page, client)
    const opened = await measureDocument(page)
    return [await measureList(page), opened]
  })
  const line = (what: string, long: number, short: number, limit?: number): Line => {
    const held = limit && within(long / short, limit, String(limit))
    return [what, ms(long), ms(short), times(long, short), held || undefined]
  }
  return [
    line('from answer to drawn rows', list.long, list.short),
    line('back from one of its records', list.backToLong, list.backToShort, 2),
    [''],
    ['A long document', '500 lines', '3 lines'],
    line('from its address to it', document.long, document.short, 2),
  ]
}

/** What a slow phone shows of many at once. */
async function crowds(browser: Browser, client: string): Promise<Line[]> {
  const { transfers, devices } = await onPhone(browser, async (page) => {
    await logIn(page, client)
    return measureMany(page)
  })
  const line = (what: string, { many, few }: typeof transfers): Line => [
    what,
    ms(many),
    ms(few),
    times(many, few),
    within(many / few, 3, '3'),
  ]
  return [line('finished transfers', transfers), line('devices to choose among', devices)]
}

async function memory(browser: Browser, client: string): Promise<Line[]> {
  const { first, back, over } = await onPhone(browser, async (page) => {
    await logIn(page, client)
    return measureMemory(page)
  })
  const grown = (what: string, now: number): Line => [
    what,
    megabytes(now),
    megabytes(first),
    `+${megabytes(now - first)}`,
  ]
  return [grown('back from 100 screens', back), grown('over 100 covered screens', over)]
}

/** What a user waits for, against the delay of one answer. */
async function waits(browser: Browser): Promise<Line[]> {
  const delay = 200
  const rounds: { login: number; opened: number; decided: number }[] = []
  for (let round = 0; round < 5; round++) {
    // What is decided in one round is gone in the next: each has a server of its own.
    const site = await serveSite('client', delay)
    const measure = async (page: Page) => ({
      login: await logIn(page, site.address),
      ...(await measureTask(page)),
    })
    rounds.push(await onPhone(browser, measure).finally(site.close))
  }
  const line = (what: string, of: keyof (typeof rounds)[number], limit?: number): Line => {
    const time = median(rounds.map((round) => round[of]))
    const held = limit && within(time / delay, limit, String(limit))
    return [what, ms(time), ms(delay), times(time, delay), held || undefined]
  }
  return [
    line('from login to first task', 'login'),
    line('from task to its document', 'opened', 1.3),
    line('from decision to the list', 'decided', 1.3),
  ]
}

function print(lines: Line[]) {
  for (const [what, figure = '', against = '', result = '', limit = ''] of lines) {
    const cells = [what.padEnd(27), figure.padStart(10), against.padStart(11), result.padStart(10), limit]
    console.log(cells.join('  ').trimEnd())
  }
}

await buildSites()
const sites = [await serveSite('client'), await serveSite('bare')]
const [client, bare] = sites.map((site) => site.address)
const browser = await openBrowser()
// Whatever still waits then fails, and the bench ends.
const patience = setTimeout(() => browser.close(), 240_000)
try {
  print([
    ['Start', 'client', 'bare page'],
    sizes(),
    ...(await starts(browser, client, bare)),
    [''],
    ['A logged-in user', 'client', 'one file'],
    await homecoming(browser, client, bare),
    [''],
    ['A long list', '2,000 rows', '20 rows'],
    ...(await lengths(browser, client)),
    [''],
    ['Many at once, slow phone', '1,000', '20'],
    ...(await crowds(browser, client)),
    [''],
    ['Heap on the home screen', 'now', 'at first'],
    ...(await memory(browser, client)),
    [''],
    ['Waiting', 'client', 'one request'],
    ...(await waits(browser)),
  ])
} finally {
  clearTimeout(patience)
  await browser.close()
  for (const site of sites) site.close()
}
