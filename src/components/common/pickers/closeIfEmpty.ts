import { showFailToast } from 'vant'
import { nextTick, type Ref } from 'vue'
import { t } from '../../../i18n'
import { showErrorOnce } from '../../../utils/download'

/** Closes a choice again for which no entries come, and says why: they were refused, or there are none. */
export async function closeIfEmpty(
  shown: Ref<boolean>,
  asked: Promise<unknown>,
  isEmpty: () => boolean,
  none = '暂无选项，请联系公司添加',
) {
  let say: () => unknown = () => showFailToast(t(none))
  await asked.catch((failure) => {
    say = () => showErrorOnce(failure, 'common.loadFailed')
  })
  await nextTick()
  if (!shown.value || !isEmpty()) return
  shown.value = false
  say()
}
