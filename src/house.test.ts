import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { createApp } from '../backend/app'
import { areas } from './areas'
import { type RouteName, routes } from './routes'

it('says of every screen what it cannot stand without', async () => {
  const faults = Object.entries(routes).map(async ([name, [, area]]) => {
    const { [name as never]: screen } = await areas[area]()
    const { props = {}, needs = [] } = screen as { props?: object; needs?: string[] }
    const required = Object.entries(props).flatMap(([prop, { required }]) => (required ? prop : []))
    return required.filter((prop) => !needs.includes(prop)).map((prop) => `${name as RouteName}: ${prop}`)
  })
  expect((await Promise.all(faults)).flat()).toEqual([])
  // All screens are compiled for it.
}, 120_000)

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
