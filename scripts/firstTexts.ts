import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

/** The groups of the catalogues that the login screen shows. */
const groups = ['network', 'message', 'button', 'login']

/** Gives the client the texts of the login screen by themselves, so that it doesn't wait for a whole catalogue. */
export function firstTexts(): Plugin {
  const name = 'virtual:first-texts'
  const of = (language: string) => {
    const catalogue = JSON.parse(readFileSync(`src/i18n/${language}.json`, 'utf8'))
    return Object.fromEntries(groups.map((group) => [group, catalogue[group]]))
  }
  return {
    name: 'first-texts',
    resolveId: (id) => (id === name ? `\0${name}` : undefined),
    load: (id) =>
      id === `\0${name}` ? `export default ${JSON.stringify({ zh: of('zh'), en: of('en') })}` : undefined,
  }
}
