import { readFileSync } from 'node:fs'
import type { Plugin } from 'vite'

/** The texts of the login screen: groups of keys, and Chinese texts that are keys themselves. */
const loginKeys = [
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

/** A virtual module with the texts of the login screen, so that it needn't wait for all texts. */
export function firstTexts(): Plugin {
  const name = 'virtual:first-texts'
  const textsOf = (language: string) => {
    const catalogue = JSON.parse(readFileSync(`src/i18n/${language}.json`, 'utf8'))
    const textOf = (key: string) => key.split('.').reduce((group, name) => group[name], catalogue)
    return Object.fromEntries(loginKeys.map((key) => [key, textOf(key)]))
  }
  return {
    name: 'first-texts',
    resolveId: (id) => (id === name ? `\0${name}` : undefined),
    load: (id) =>
      id === `\0${name}`
        ? `export default ${JSON.stringify({ zh: textsOf('zh'), en: textsOf('en') })}`
        : undefined,
  }
}
