import { setToastDefaultOptions, showToast } from 'vant'
import { createApp, watch } from 'vue'
import 'vant/es/dialog/style'
import 'vant/es/toast/style'
import './theme.css'
import './components.css'
import App from './App.vue'
import { onLoginExpired, onRequestError, withoutErrorDialog } from './api/request'
import { isLoggedIn, loadUser } from './app/account'
import { pendingReload, reloadIfUpdated } from './app/clientUpdate'
import { afterNavigation, createAliveCheck, currentVisit, router } from './app/navigation'
import { hasPermission } from './app/permission'
import { handleBackKey, handleEscapeKey, onUnsavedChanges } from './app/popups'
import { askForLogin } from './app/session'
import { askToConfirm, showAlert } from './components/common/steps/dialogs'
import { i18n, language, t } from './i18n'
import { onBackKey } from './platform/backKey'
import { shipChartMap } from './platform/chartMap'
import { handleKeyboard } from './platform/keyboard'
import { emulateTouch } from './platform/mouse'
import { type Area, type RouteName, routes } from './routes'
import { addRoutes, prefetchAreas } from './screens'
import { waitForPaint } from './utils/idle'
import { readJson } from './utils/storage'

/** The screens that stand behind the login. */
const guarded = ['Home', 'Task', 'Fun', 'User']

document.documentElement.lang = language
addRoutes(router)
router.beforeEach((to) => {
  if (guarded.includes(String(to.name)) && !isLoggedIn()) return { name: 'Login', replace: true }
})
// Nearly every screen names the user, or their ships: it waits until they are known, or can't be.
const knowsNobody: string[] = ['home', 'agreements'] satisfies Area[]
router.beforeResolve(async (to) => {
  const area = routes[to.name as RouteName]?.[1]
  if (isLoggedIn() && !readJson('user') && !knowsNobody.includes(area))
    await withoutErrorDialog(loadUser).catch(() => {})
})
addEventListener('vite:preloadError', reloadIfUpdated)
router.onError(async () => currentVisit.value && !(await pendingReload()) && showToast(t('network.timeout')))
// Leaving a screen closes what it says: what leads to another one is told there.
onRequestError((trouble) => afterNavigation(() => showAlert(trouble)), createAliveCheck)
onLoginExpired(askForLogin)
onUnsavedChanges(() => askToConfirm('填写的内容尚未提交，离开后将会丢失。确定离开吗？'))
onBackKey(handleBackKey)
handleKeyboard(handleEscapeKey)
emulateTouch()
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
  currentVisit,
  async () => {
    await waitForPaint()
    prefetchAreas()
  },
  { once: true },
)
