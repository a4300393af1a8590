import { readdirSync, readFileSync } from 'node:fs'
import { beforeAll, expect, it, vi } from 'vitest'
import { createApp } from '../backend/app'
import { allRights } from '../backend/fleet/rights'
import { listFields } from './api/listFields'
import { areas } from './areas'
import type { ListEntry } from './components/common/lists/TableList.vue'
import { businessCodeRoutes, taskLink } from './components/home/taskLink'

const open = vi.hoisted(() => vi.fn())
vi.mock('./app/navigation', async (original) => ({ ...(await original<object>()), openScreen: open }))

/** The entries of tables, which the compiler doesn't hold against the screens that they open. */
const lists = vi.hoisted(() => [] as ListEntry<Record<string, string>>[])
vi.mock('./components/common/lists/defineList', async (original) => {
  const { defineList } = await original<typeof import('./components/common/lists/defineList')>()
  return { defineList: (entry: (typeof lists)[number]) => lists.push(entry) && defineList(entry) }
})
const menus = vi.hoisted(() => [] as [at: string[], codes: string[]][])
vi.mock('./components/common/frames/defineMenu', async (original) => {
  const { defineMenu } = await original<typeof import('./components/common/frames/defineMenu')>()
  return {
    defineMenu: (...[title, at, ways]: Parameters<typeof defineMenu>) =>
      menus.push([at, Object.keys(ways)]) && defineMenu(title, at, ways),
  }
})

/** Every screen there is. They take a while to compile. */
const screens: Record<string, { props?: object; requiredArgs?: string[] }> = {}
beforeAll(async () => {
  Object.assign(screens, ...(await Promise.all(Object.values(areas).map((area) => area()))))
}, 240_000)

it('says of every screen what it cannot stand without', () => {
  const faults = Object.entries(screens).flatMap(([name, { props = {}, requiredArgs = [] }]) => {
    const required = Object.entries(props).flatMap(([prop, { required }]) => (required ? prop : []))
    return required.filter((prop) => !requiredArgs.includes(prop)).map((prop) => `${name}: ${prop}`)
  })
  expect(faults).toEqual([])
})

it('hands every document over under a name that its screen takes', () => {
  const lost = Object.keys(businessCodeRoutes).flatMap((businessCode) =>
    ['NEED_HANDLE', 'RETURN'].flatMap((noticeTaskStatus) => {
      taskLink({ businessCode, businessId: 'document', noticeTaskStatus })
      const [name, args] = open.mock.lastCall as [string, Record<string, unknown>]
      const taken = Object.keys(screens[name].props ?? {})
      return Object.keys(args)
        .filter((arg) => !taken.includes(arg))
        .map((arg) => `${businessCode}: ${name} takes no ${arg}`)
    }),
  )
  expect(lost).toEqual([])
})

it('opens every record of a list with what its screen needs and takes', () => {
  const holdsLines = new Set<string | symbol>(listFields)
  const row: Record<string, string> = new Proxy(
    {},
    { get: (_, field) => (holdsLines.has(field) ? [row] : '1') },
  )
  const wrong = lists.flatMap(({ opens, parts, args = ({ id }) => ({ id }) }) => {
    if (!opens) return []
    const { props = {}, requiredArgs = [] } = screens[opens]
    const [given = {}] = parts ? parts(row).map((part) => part.args) : [args(row)]
    return [
      ...requiredArgs.filter((one) => !(one in given)).map((one) => `${opens} lacks ${one}`),
      ...Object.keys(given).flatMap((one) => (one in props ? [] : `${opens} takes no ${one}`)),
    ]
  })
  expect(wrong).toEqual([])
})

it('grants somebody every way of a menu', () => {
  const below = (at: string[]) =>
    at.reduce(
      (nodes, name) => nodes.filter((one) => one.name === name).flatMap((one) => one.children ?? []),
      allRights,
    )
  const barred = menus.flatMap(([at, codes]) =>
    codes.filter((code) => !below(at).some(({ name }) => name === code)),
  )
  expect(barred).toEqual([])
})

it('has an answer of the stand-in server for all that a screen asks for', () => {
  const sources = (folder: string) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => /(?<!\.test)\.(ts|vue)$/.test(file))
      .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
      .join()
  const served = new Set(createApp().routes.map(({ path }) => path))
  const users = sources('src/components') + sources('src/app') + sources('src/utils')
  const called = new Set(users.replace(/\s+(?=\.\w)/g, '').match(/\w+\.\w+|\w+/g))
  const unanswered = sources('src/api')
    .split(/^export const /m)
    .flatMap((block) => {
      const [owner] = block.match(/^\w+/) ?? []
      // From the name that a line begins with to the first path, before the next one begins.
      const asked = block.matchAll(/^( {2})?(\w+)(?::| =) (?:(?!^ {2}\w+: ).)*?'(\/[\w/-]+)'/gms)
      return [...asked].flatMap(([, inner, name, path]) =>
        called.has(inner ? `${owner}.${name}` : name) && !served.has(`/pb${path}`) ? path : [],
      )
    })
  expect(unanswered).toEqual([])
})
