import { readdirSync, readFileSync } from 'node:fs'
import { expect, it } from 'vitest'
import { parse } from 'vue/compiler-sfc'
import english from './en.json'
import chinese from './zh.json'

const sources = readdirSync('src', { recursive: true, encoding: 'utf8' })
  .filter((file) => /\.(ts|vue)$/.test(file) && !/\.test\.ts$|agreements/.test(file))
  .map((file) => readFileSync(`src/${file}`, 'utf8'))
const isChinese = (text: string) => /\p{Script=Han}/u.test(text)

/** Matches dotted keys, but not in bound attributes, which may contain a field such as `message.id`. */
const dottedKeys = new RegExp(
  `(?<![:@#v][\\w.:-]*=)(['"\`])((?:${Object.keys(chinese).join('|')})(?:\\.\\w+)+)\\1`,
  'g',
)
/** Matches texts that are translated: first arguments of nearly all functions, and attributes such as `label`. */
const translatedTexts =
  /(?:\b(?!byLanguage|includes|join|error)\w+\(\s*|\b(?:label|title|text|placeholder|message|hint|unit): |\s(?:label|title|placeholder)=)(['"])(.*?)\1/g
const choices = /\bchoices\(\{[^}]*\}/g

const usedKeys = sources.flatMap((source) => [
  ...[...source.matchAll(dottedKeys)].map(([, , key]) => key),
  ...[...source.matchAll(translatedTexts)].map(([, , text]) => text).filter(isChinese),
  ...(source.match(choices) ?? []).flatMap((list) => list.match(/\p{Script=Han}+(?=:)/gu) ?? []),
])

it('contains all used texts in both languages', () => {
  const missing = (catalogue: object, keys: string[]) =>
    new Set(
      keys.filter((key) => {
        const group = key.split('.').reduce((texts, name) => Object(texts)[name], catalogue)
        return typeof (Object(catalogue)[key] ?? group) !== 'string'
      }),
    )
  expect(missing(english, usedKeys)).toEqual(new Set())
  expect(
    missing(
      chinese,
      usedKeys.filter((key) => !isChinese(key)),
    ),
  ).toEqual(new Set())
})

const keysIn = (texts: object, group = ''): string[] =>
  Object.entries(texts).flatMap(([name, text]) =>
    typeof text === 'string' ? group + name : keysIn(text, `${group}${name}.`),
  )

it('contains no unused text', () => {
  const used = new Set(usedKeys)
  // `request` builds these keys from the HTTP status.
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
/** The untranslated texts of a template: between tags, and in attributes of HTML elements and Vant components. */
function plainTexts({ type, tag = '', content, props = [], children = [] }: Node): string[] {
  if (type === 2) return [String(content)]
  const attributes = /^[A-Z]/.test(tag) ? [] : props.flatMap(({ value }) => value ?? [])
  return [...attributes, ...children].flatMap(plainTexts)
}

it('finds no untranslated Chinese in templates', () => {
  const templates = sources.flatMap((source) => parse(source).descriptor.template?.ast ?? [])
  expect(templates.flatMap((template) => plainTexts(template as Node)).filter(isChinese)).toEqual([])
})
