import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { parse } from 'vue/compiler-sfc'
import english from './en.json'
import chinese from './zh.json'

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.(ts|vue)$/.test(file) && !/\.test\.ts$|agreements/.test(file))
  .map((file) => readFileSync(`src/${file}`, 'utf8'))
const isChinese = (text: string) => /\p{Script=Han}/u.test(text)

/** A dotted key, wherever it stands; a bound attribute may hold a field instead. */
const dotted = new RegExp(
  `(?<![:@#v][\\w.:-]*=)(['"\`])((?:${Object.keys(chinese).join('|')})(?:\\.\\w+)+)\\1`,
  'g',
)
/** What is translated on the spot, or by the piece that it is handed to: nearly all Chinese that a call begins with. */
const handed =
  /(?:\b(?!byLanguage|includes|join|error)\w+\(\s*|\b(?:label|title|text|placeholder|message|hint|unit): |\s(?:label|title|placeholder)=)(['"])(.*?)\1/g
const choices = /\bchoices\(\{[^}]*\}/g

const asked = sources.flatMap((source) => [
  ...[...source.matchAll(dotted)].map(([, , key]) => key),
  ...[...source.matchAll(handed)].map(([, , text]) => text).filter(isChinese),
  ...(source.match(choices) ?? []).flatMap((list) => list.match(/\p{Script=Han}+(?=:)/gu) ?? []),
])

it('has every text that the client asks for in both languages', () => {
  const missing = (catalogue: object, keys: string[]) =>
    new Set(
      keys.filter((key) => {
        const group = key.split('.').reduce((texts, name) => Object(texts)[name], catalogue)
        return typeof (Object(catalogue)[key] ?? group) !== 'string'
      }),
    )
  expect(missing(english, asked)).toEqual(new Set())
  expect(
    missing(
      chinese,
      asked.filter((key) => !isChinese(key)),
    ),
  ).toEqual(new Set())
})

const keysIn = (texts: object, group = ''): string[] =>
  Object.entries(texts).flatMap(([name, text]) =>
    typeof text === 'string' ? group + name : keysIn(text, `${group}${name}.`),
  )

it('has no text that nobody asks for by its whole key', () => {
  const used = new Set(asked)
  // The status of a failed answer names its own text.
  const unused = keysIn(chinese).filter((key) => !used.has(key) && !/^network\.\d+$/.test(key))
  expect(unused).toEqual([])
})

interface Node {
  type: number
  tag?: string
  content?: unknown
  value?: Node
  props?: Node[]
  children?: Node[]
}
/** The texts that stand in a template as they are: between tags, and in what the page and the kit don't translate. */
function plainTexts({ type, tag = '', content, props = [], children = [] }: Node): string[] {
  if (type === 2) return [String(content)]
  const attributes = /^[A-Z]/.test(tag) ? [] : props.flatMap(({ value }) => value ?? [])
  return [...attributes, ...children].flatMap(plainTexts)
}

it('translates what stands in a template', () => {
  const templates = sources.flatMap((source) => parse(source).descriptor.template?.ast ?? [])
  expect(templates.flatMap((template) => plainTexts(template as Node)).filter(isChinese)).toEqual([])
})
