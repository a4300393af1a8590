import { showFailToast } from 'vant'
import { nextTick, type Ref } from 'vue'
import { t } from '../../../i18n'
import { showErrorOnce } from '../../../utils/download'

/** Waits for the options of an open picker. If there are none then, closes it with a message. */
export async function closeIfEmpty(
  isOpen: Ref<boolean>,
  loading: Promise<unknown>,
  isEmpty: () => boolean,
  emptyMessage = '暂无选项，请联系公司添加',
) {
  let showReason: () => unknown = () => showFailToast(t(emptyMessage))
  await loading.catch((failure) => {
    showReason = () => showErrorOnce(failure, 'common.loadFailed')
  })
  await nextTick()
  if (!isOpen.value || !isEmpty()) return
  isOpen.value = false
  showReason()
}
