import { readdirSync, readFileSync } from 'node:fs'
import { beforeAll, expect, it, vi } from 'vitest'
import { createApp } from '../backend/app'
import { areas } from './areas'
import { businessCodeRoutes, taskLink } from './components/home/taskLink'

const open = vi.hoisted(() => vi.fn())
vi.mock('./app/visits', async (original) => ({ ...(await original<object>()), open }))

/** Every screen there is. They take a while to compile. */
const screens: Record<string, { props?: object; needs?: string[] }> = {}
beforeAll(async () => {
  Object.assign(screens, ...(await Promise.all(Object.values(areas).map((area) => area()))))
}, 240_000)

it('says of every screen what it cannot stand without', () => {
  const faults = Object.entries(screens).flatMap(([name, { props = {}, needs = [] }]) => {
    const required = Object.entries(props).flatMap(([prop, { required }]) => (required ? prop : []))
    return required.filter((prop) => !needs.includes(prop)).map((prop) => `${name}: ${prop}`)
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

it('has an answer of the stand-in server for all that a screen asks for', () => {
  const sources = (folder: string) =>
    readdirSync(folder, { recursive: true, encoding: 'utf8' })
      .filter((file) => /(?<!\.test)\.(ts|vue)$/.test(file))
      .map((file) => readFileSync(`${folder}/${file}`, 'utf8'))
      .join()
  const served = new Set(createApp().routes.map(({ path }) => path))
  const users = sources('src/components') + sources('src/app') + sources('src/utils')
  const called = new Set(users.match(/\w+\.\w+|\w+/g))
  const asked = sources('src/api').matchAll(
    /(\w+)(:| =) \w+(?:<[^']*>)?\(\s*'(\/(\w+)\/(?:query|api)\/\w+)'/g,
  )
  const unanswered = [...asked].flatMap(([, name, sign, path, group]) =>
    called.has(sign === ':' ? `${group}.${name}` : name) && !served.has(`/pb${path}`) ? path : [],
  )
  expect(unanswered).toEqual([])
})
