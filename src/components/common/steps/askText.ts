import { Field, showConfirmDialog } from 'vant'
import 'vant/es/field/style'
import { h, type Ref } from 'vue'
import { t } from '../../../i18n'
import { openDialog } from './dialogs'

/**
 * Asks for a short text in a dialog. Resolves to whether the user confirmed; `text` keeps what they typed in any case.
 */
export const askText = (
  text: Ref<string>,
  { title, placeholder, maxlength }: { title: string; placeholder: string; maxlength?: number },
) =>
  openDialog(() =>
    showConfirmDialog({
      title: t(title),
      message: () =>
        h(Field, {
          modelValue: text.value,
          'onUpdate:modelValue': (value: string) => {
            text.value = value
          },
          placeholder: t(placeholder),
          maxlength,
          border: false,
        }),
      closeOnPopstate: false,
    }),
  )
