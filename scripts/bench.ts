/** Measures how fast the client is and prints a table. What it builds lies in `.bench/`. */
import type { Browser } from '@playwright/test'
import { measureList } from './bench/list.ts'
import { logIn } from './bench/login.ts'
import { measureMemory } from './bench/memory.ts'
import { median, onPhone, openBrowser } from './bench/pages.ts'
import { buildSites, serveSite, waitedFor } from './bench/sites.ts'
import { compareStarts } from './bench/start.ts'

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
    const [ours, least] = await compareStarts(browser, [client, bare], device === 'slow phone')
    const compare = (what: string, one: number, other: number) =>
      lines.push([
        `${what}, ${device}`,
        ms(one),
        ms(other),
        times(one, other),
        within(one / other, 1.25, '1.25'),
      ])
    compare('first paint', ours.painted, least.painted)
    compare('usable form', ours.usable, least.usable)
  }
  return lines
}

async function list(browser: Browser, client: string): Promise<Line> {
  const { short, long } = await onPhone(browser, async (page) => {
    await logIn(page, client)
    return measureList(page)
  })
  return ['from answer to drawn rows', ms(long), ms(short), times(long, short)]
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

async function login(browser: Browser, slowClient: string, delay: number): Promise<Line> {
  const logins: number[] = []
  for (let round = 0; round < 5; round++)
    logins.push(await onPhone(browser, (page) => logIn(page, slowClient)))
  return ['from login to first task', ms(median(logins)), ms(delay), times(median(logins), delay)]
}

function print(lines: Line[]) {
  for (const [what, figure = '', against = '', result = '', limit = ''] of lines) {
    const cells = [what.padEnd(27), figure.padStart(10), against.padStart(11), result.padStart(10), limit]
    console.log(cells.join('  ').trimEnd())
  }
}

const delay = 200
await buildSites()
const sites = [await serveSite('client'), await serveSite('bare'), await serveSite('client', delay)]
const [client, bare, slowClient] = sites.map((site) => site.address)
const browser = await openBrowser()
// Whatever still waits then fails, and the bench ends.
const patience = setTimeout(() => browser.close(), 240_000)
try {
  print([
    ['Start', 'client', 'bare page'],
    sizes(),
    ...(await starts(browser, client, bare)),
    [''],
    ['A long list', '2,000 rows', '20 rows'],
    await list(browser, client),
    [''],
    ['Heap on the home screen', 'now', 'at first'],
    ...(await memory(browser, client)),
    [''],
    ['Login', 'client', 'one request'],
    await login(browser, slowClient, delay),
  ])
} finally {
  clearTimeout(patience)
  await browser.close()
  for (const site of sites) site.close()
}
