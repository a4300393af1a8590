import { setToastDefaultOptions, showToast } from 'vant'
import { createApp, watch } from 'vue'
import 'vant/es/dialog/style'
import 'vant/es/toast/style'
import './theme.css'
import './components.css'
import App from './App.vue'
import { onLoginExpired, onRequestError } from './api/request'
import { isLoggedIn, loadUser } from './app/account'
import { handleBackKey, handleEscapeKey } from './app/backNavigation'
import { pendingReload, reloadIfUpdated } from './app/clientUpdate'
import { afterNavigation, createAliveCheck, currentVisit, router } from './app/navigation'
import { hasPermission } from './app/permission'
import { askForLogin } from './app/session'
import { onUnsavedChanges } from './app/unsavedInput'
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

/** Without a login, these screens redirect to the login screen. */
const protectedScreens = ['Home', 'Task', 'Fun', 'User']

document.documentElement.lang = language
addRoutes(router)
router.beforeEach((to) => {
  if (protectedScreens.includes(String(to.name)) && !isLoggedIn()) return { name: 'Login', replace: true }
})
// Nearly every screen uses the user's record, for example the list of their ships. So it is loaded before the screen opens.
const areasWithoutUser: string[] = ['home', 'agreements'] satisfies Area[]
router.beforeResolve(async (to) => {
  const area = routes[to.name as RouteName]?.[1]
  if (isLoggedIn() && !readJson('user') && !areasWithoutUser.includes(area)) await loadUser().catch(() => {})
})
addEventListener('vite:preloadError', reloadIfUpdated)
// If the first screen fails to load, App.vue shows a page to try again instead.
router.onError(async () => currentVisit.value && !(await pendingReload()) && showToast(t('network.timeout')))
// A navigation closes all dialogs, so the error appears after it.
onRequestError((message) => afterNavigation(() => showAlert(message)), createAliveCheck)
onLoginExpired(askForLogin)
onUnsavedChanges(() =>
  askToConfirm('填写的内容尚未提交，离开后将会丢失。确定离开吗？', '', {
    confirmButtonText: t('离开'),
    cancelButtonText: t('继续填写'),
  }),
)
onBackKey(handleBackKey)
handleKeyboard(handleEscapeKey)
emulateTouch()
setToastDefaultOptions({ teleport: '#toasts' })
// Scripts outside the client find the chart map under this name.
window.marlyxSDK = shipChartMap

// Browsers don't retry a font that failed to load, unless its rule is inserted again.
router.afterEach(() => {
  if (![...document.fonts].some(({ status }) => status === 'error')) return
  for (const sheet of document.styleSheets)
    try {
      for (const [index, rule] of [...sheet.cssRules].entries()) {
        if (!(rule instanceof CSSFontFaceRule)) continue
        sheet.deleteRule(index)
        sheet.insertRule(rule.cssText, index)
      }
    } catch {
      // Reading `cssRules` throws for a style sheet that failed to load.
    }
})

createApp(App).use(i18n).use(router).directive('hasPermission', hasPermission).mount('#app')
// The other chunks must not delay the first screen.
watch(
  currentVisit,
  async () => {
    await waitForPaint()
    prefetchAreas()
  },
  { once: true },
)
