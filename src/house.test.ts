import { readdirSync, readFileSync } from 'node:fs'
import { beforeAll, expect, it, vi } from 'vitest'
import { createApp } from '../backend/app'
import { areas as serverAreas } from '../backend/areas'
import { newFleet } from '../backend/fleet'
import { allRights } from '../backend/fleet/rights'
import { listFields } from './api/listFields'
import { isListedTask } from './api/workbench'
import { areas } from './areas'
import type { ListConfig } from './components/common/lists/TableList.vue'
import { businessCodeRoutes, desktopOnlyCodes, taskLink } from './components/home/taskLink'

const openScreen = vi.hoisted(() => vi.fn())
vi.mock('./app/navigation', async (original) => ({ ...(await original<object>()), openScreen }))

/** The configurations passed to `defineList`: the compiler doesn't check them against the screens that they open. */
const lists = vi.hoisted(() => [] as ListConfig<Record<string, string>>[])
vi.mock('./components/common/lists/defineList', async (original) => {
  const { defineList } = await original<typeof import('./components/common/lists/defineList')>()
  return { defineList: (config: (typeof lists)[number]) => lists.push(config) && defineList(config) }
})
const menus = vi.hoisted(() => [] as [path: string[], codes: string[]][])
vi.mock('./components/common/frames/defineMenu', async (original) => {
  const { defineMenu } = await original<typeof import('./components/common/frames/defineMenu')>()
  return {
    defineMenu: (...[title, path, entries]: Parameters<typeof defineMenu>) =>
      menus.push([path, Object.keys(entries)]) && defineMenu(title, path, entries),
  }
})

const screens: Record<string, { props?: object; requiredArgs?: string[] }> = {}
beforeAll(async () => {
  // Compiling all screens takes a while.
  Object.assign(screens, ...(await Promise.all(Object.values(areas).map((area) => area()))))
}, 240_000)

it('every screen names its required props in `requiredArgs`', () => {
  const missing = Object.entries(screens).flatMap(([name, { props = {}, requiredArgs = [] }]) => {
    const required = Object.entries(props).flatMap(([prop, { required }]) => (required ? prop : []))
    return required.filter((prop) => !requiredArgs.includes(prop)).map((prop) => `${name}: ${prop}`)
  })
  expect(missing).toEqual([])
})

it('every task opens its document with arguments that the screen accepts', () => {
  const unknown = Object.keys(businessCodeRoutes).flatMap((businessCode) =>
    ['NEED_HANDLE', 'RETURN'].flatMap((noticeTaskStatus) => {
      taskLink({ businessCode, businessId: 'document', noticeTaskStatus })
      const [name, args] = openScreen.mock.lastCall as [string, Record<string, unknown>]
      const props = Object.keys(screens[name].props ?? {})
      return Object.keys(args)
        .filter((arg) => !props.includes(arg))
        .map((arg) => `${businessCode}: ${name} has no prop ${arg}`)
    }),
  )
  expect(unknown).toEqual([])
})

it('every task and message of the stand-in server leads somewhere', () => {
  const fleet = newFleet()
  const ignore = () => {}
  for (const area of serverAreas) area({ get: ignore, post: ignore, postPublic: ignore }, fleet)
  fleet.sendSampleMessages()
  const items = fleet.staff.flatMap(({ username }) => [
    ...fleet.tasks.forUser(username),
    ...fleet.messages.forUser(username),
  ])
  const codes = new Set(items.filter(isListedTask).map(({ businessCode }) => businessCode))
  expect(codes).toContain('PURCHASE-SP-BILL')
  expect(
    [...codes].filter((code) => !(code in businessCodeRoutes || desktopOnlyCodes.includes(code))),
  ).toEqual([])
})

it('every list opens its records with the arguments that the screen requires and accepts', () => {
  const lineFields = new Set<string | symbol>(listFields)
  const row: Record<string, string> = new Proxy(
    {},
    { get: (_, field) => (lineFields.has(field) ? [row] : '1') },
  )
  const wrong = lists.flatMap(({ opens, parts, args = ({ id }) => ({ id }) }) => {
    if (!opens) return []
    const { props = {}, requiredArgs = [] } = screens[opens]
    const [passedArgs = {}] = parts ? parts(row).map((part) => part.args) : [args(row)]
    return [
      ...requiredArgs.filter((arg) => !(arg in passedArgs)).map((arg) => `${opens} lacks ${arg}`),
      ...Object.keys(passedArgs).flatMap((arg) => (arg in props ? [] : `${opens} has no prop ${arg}`)),
    ]
  })
  expect(wrong).toEqual([])
})

it('every menu entry has a permission that can be granted', () => {
  const childrenOf = (path: string[]) =>
    path.reduce(
      (nodes, name) => nodes.filter((node) => node.name === name).flatMap((node) => node.children ?? []),
      allRights,
    )
  const unknown = menus.flatMap(([path, codes]) =>
    codes.filter((code) => !childrenOf(path).some(({ name }) => name === code)),
  )
  expect(unknown).toEqual([])
})

it('the stand-in server answers every request that the client can send', () => {
  const readSources = (folder: string) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => /(?<!\.test)\.(ts|vue)$/.test(file))
      .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
      .join()
  const served = new Set(createApp().routes.map(({ path }) => path))
  const callers = readSources('src/components') + readSources('src/app') + readSources('src/utils')
  const called = new Set(callers.replace(/\s+(?=\.\w)/g, '').match(/\w+\.\w+|\w+/g))
  const unanswered = readSources('src/api')
    .split(/^export const /m)
    .flatMap((block) => {
      const [group] = block.match(/^\w+/) ?? []
      // The name of each endpoint function and the first path after it.
      const endpoints = block.matchAll(/^( {2})?(\w+)(?::| =) (?:(?!^ {2}\w+: ).)*?'(\/[\w/-]+)'/gms)
      return [...endpoints].flatMap(([, isInGroup, name, path]) =>
        called.has(isInGroup ? `${group}.${name}` : name) && !served.has(`/pb${path}`) ? path : [],
      )
    })
  expect(unanswered).toEqual([])
})
