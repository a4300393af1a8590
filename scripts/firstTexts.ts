import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

/** What the login screen shows of the catalogues: groups, and texts that are their own key. */
const first = [
  'network',
  'message',
  'button',
  'login',
  'common.loadFailed',
  '我已阅读并同意',
  '和',
  '需同意用户隐私协议，才能登陆。',
  '服务器失去连接',
  '请允许浏览器保存本网站的 Cookie，然后重新登录。',
  '请求出错',
  '提交中',
]

/** Gives the client the texts of the login screen by themselves, so that it doesn't wait for a whole catalogue. */
export function firstTexts(): Plugin {
  const name = 'virtual:first-texts'
  const of = (language: string) => {
    const catalogue = JSON.parse(readFileSync(`src/i18n/${language}.json`, 'utf8'))
    const textOf = (key: string) => key.split('.').reduce((group, name) => group[name], catalogue)
    return Object.fromEntries(first.map((key) => [key, textOf(key)]))
  }
  return {
    name: 'first-texts',
    resolveId: (id) => (id === name ? `\0${name}` : undefined),
    load: (id) =>
      id === `\0${name}` ? `export default ${JSON.stringify({ zh: of('zh'), en: of('en') })}` : undefined,
  }
}
