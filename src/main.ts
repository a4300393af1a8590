import { setToastDefaultOptions, showToast } from 'vant'
import { createApp, watch } from 'vue'
import 'vant/es/dialog/style'
import 'vant/es/toast/style'
import './theme.css'
import './components.css'
import App from './App.vue'
import { onExpired, onTrouble, quietly } from './api/request'
import { loggedIn, readUser } from './app/account'
import { hasPermission } from './app/permission'
import { onLoss, pressBack, pressEscape } from './app/popups'
import { renew, renewing } from './app/renewal'
import { askForLogin } from './app/session'
import { here, router, standing, whenSettled } from './app/visits'
import { notice, sure } from './components/common/steps/sure'
import { i18n, language, t } from './i18n'
import { onBackKey } from './platform/backKey'
import { shipChartMap } from './platform/chartMap'
import { tapByKeys } from './platform/keys'
import { playFinger } from './platform/mouse'
import { type Area, type RouteName, routes } from './routes'
import { addScreens, fetchAreas } from './screens'
import { drawn } from './utils/idle'
import { stored } from './utils/storage'

/** The screens that stand behind the login. */
const guarded = ['Home', 'Task', 'Fun', 'User']

document.documentElement.lang = language
addScreens(router)
router.beforeEach((to) => {
  if (guarded.includes(String(to.name)) && !loggedIn()) return { name: 'Login', replace: true }
})
// Nearly every screen names the user, or their ships: it waits until they are known, or can't be.
const knowsNobody: string[] = ['home', 'agreements'] satisfies Area[]
router.beforeResolve(async (to) => {
  const area = routes[to.name as RouteName]?.[1]
  if (loggedIn() && !stored('user') && !knowsNobody.includes(area)) await quietly(readUser).catch(() => {})
})
addEventListener('vite:preloadError', renew)
router.onError(async () => here.value && !(await renewing()) && showToast(t('network.timeout')))
// Leaving a screen closes what it says: what leads to another one is told there.
onTrouble((trouble) => whenSettled(() => notice(trouble)), standing)
onExpired(askForLogin)
onLoss(() => sure('填写的内容尚未提交，离开后将会丢失。确定离开吗？'))
onBackKey(pressBack)
tapByKeys(pressEscape)
playFinger()
setToastDefaultOptions({ teleport: '#told' })
window.marlyxSDK = shipChartMap

// A browser never asks again for a font that was lost, unless its rule is laid anew.
router.afterEach(() => {
  if (![...document.fonts].some(({ status }) => status === 'error')) return
  for (const sheet of document.styleSheets)
    try {
      for (const [place, rule] of [...sheet.cssRules].entries()) {
        if (!(rule instanceof CSSFontFaceRule)) continue
        sheet.deleteRule(place)
        sheet.insertRule(rule.cssText, place)
      }
    } catch {
      // A sheet that was lost stays among them, and can't be read.
    }
})

createApp(App).use(i18n).use(router).directive('hasPermission', hasPermission).mount('#app')
// Not before the first screen has been drawn.
watch(
  here,
  async () => {
    await drawn()
    fetchAreas()
  },
  { once: true },
)
