import { Field, showConfirmDialog } from 'vant'
import 'vant/es/field/style'
import { h, type Ref } from 'vue'
import { t } from '../../../i18n'
import { openDialog } from './dialogs'

/** Lets the user write a short text in a dialog. It holds what they typed, also after they have cancelled. */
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
          'onUpdate:modelValue': (now: string) => {
            text.value = now
          },
          placeholder: t(placeholder),
          maxlength,
          border: false,
        }),
      closeOnPopstate: false,
    }),
  )
