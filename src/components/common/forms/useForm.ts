import {
  computed,
  getCurrentInstance,
  type InjectionKey,
  inject,
  nextTick,
  onScopeDispose,
  provide,
  shallowReactive,
} from 'vue'
import { mayHaveArrived, showRequestError, TransportError, withoutErrorDialog } from '../../../api/request'
import { currentVisit } from '../../../app/navigation'
import { sendOnce } from '../../../app/sending'
import { isLoginExpired } from '../../../app/session'
import { warnBeforeReload, warnIfUnsaved } from '../../../app/unsavedInput'
import { t } from '../../../i18n'
import { topLayer } from '../../../platform/keyboard'
import type { SharedRecord } from '../documents/useSharedRecord'
import { useReveal } from '../frames/reveal'
import { renderAllDeferred } from '../rows/deferredRender'
import { afterDialog, askToConfirm, showAlert } from '../steps/dialogs'
import { type StepOptions, showFailed, takeStep } from '../steps/takeStep'

const textOf = (value: unknown) => String(value ?? '').trim()

/** The rules for typed numbers. The messages follow the label of the field. */
const numberRules = {
  nonNegative: { message: '必须为大于等于0的数字', isValid: (text: string) => /^\d+(\.\d+)?$/.test(text) },
  geZero: { message: 'common.geZero', isValid: (text: string) => /^\d+$/.test(text) },
  gtZero: { message: 'common.gtZero', isValid: (text: string) => /^\d+$/.test(text) && Number(text) > 0 },
  gtZeroDigit: {
    message: 'common.gtZeroDigit',
    isValid: (text: string) => /^\d+(\.\d{1,2})?$/.test(text) && Number(text) > 0,
  },
}
export type NumberRule = keyof typeof numberRules

/** Returns the error of a typed number, to be shown after its label, or '' if it is valid or empty. */
export function numberErrorOf(value: unknown, rule: NumberRule = 'nonNegative') {
  const text = textOf(value)
  return text && !numberRules[rule].isValid(text) ? t(numberRules[rule].message) : ''
}

interface FormError {
  message: string
  /** The label of the field that is marked. */
  label?: string
  /** What that field contained. It is marked until the user changes it. */
  rejectedValue?: string
}
/** The result of a check: an error, or a falsy value if it passed. */
export type Check = string | FormError | false | null | undefined

/** Checks that a field isn't empty. For fields that only some steps require; the others have `required`. */
export const requireValue = (label: string, value: unknown, message: string): Check =>
  !textOf(value) && { label, message }

interface Field {
  label: string
  /** A text is the message for an empty field. */
  required?: boolean | string
  value: unknown
  /** Why the value is invalid, in words that follow the label. */
  error?: string
}
interface RegisteredField {
  read: () => Field
  getNode: () => Node
  /** Opens the tab, fold or sheet that hides the field. */
  reveal: () => void
}
const byPosition = (a: RegisteredField, b: RegisteredField) =>
  a.getNode().compareDocumentPosition(b.getNode()) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1

interface FormState {
  fields: Set<RegisteredField>
  /** What the last check found. While there is an error, invalid fields are marked. */
  error?: FormError
  /** Whether empty required fields are marked, too. */
  marksEmptyFields: boolean
  /** Whether a line may be incomplete, until the next check. */
  isOptional?: SharedRecord['isOptional']
  files: Set<{ save: () => Promise<void>; reveal?: () => void }>
  /** The value of each field when the user first tapped or focused it. */
  originalValues: Map<RegisteredField, string>
  /** Whether something has changed that no current field shows, such as a deleted line. */
  hasOtherChanges: boolean
}
const isChanged = ({ originalValues }: FormState, field: RegisteredField) =>
  originalValues.has(field) && originalValues.get(field) !== textOf(field.read().value)
const isVisible = ({ getNode }: RegisteredField) => {
  const node = getNode()
  return node instanceof Element && node.getClientRects().length > 0
}
/** Controls that change the record when they are tapped, but aren't registered as fields. */
const unregisteredControls = '[aria-pressed], [role=radio]:not([aria-checked=true]), [role=checkbox]'

const formKey: InjectionKey<FormState> = Symbol('form')

interface FormOptions extends StepOptions {
  /** Further checks. Required fields and invalid values are checked anyway. */
  checks?: () => Check[]
  /** Asks the user to confirm after the checks have passed: the message and the title. */
  question?: Parameters<typeof askToConfirm>
  /** Shows the first error; by default an alert. */
  showError?: (message: string) => unknown
}

/**
 * A form: `send` checks the fields below the calling component, saves the picked files, and sends the request. The user
 * is told the first error on the screen. For an empty field that is the message of the field, else `requiredMessage`,
 * else one with its label. The user is also warned before unsaved changes are lost.
 *
 * If several people edit the document, `sharedRecord` merges what others have saved before it is checked and sent.
 */
export function useForm(requiredMessage?: string, sharedRecord?: SharedRecord) {
  const form: FormState = shallowReactive({
    fields: new Set<RegisteredField>(),
    marksEmptyFields: false,
    files: new Set<{ save: () => Promise<void> }>(),
    originalValues: new Map(),
    hasOtherChanges: false,
  })
  provide(formKey, form)

  const screen = currentVisit.value
  function rememberValue({ target, type }: Event) {
    if (currentVisit.value !== screen || !(target instanceof Element)) return
    // Fields can be nested (see `useLineChecks`). The innermost was registered last.
    const field = [...form.fields].filter(({ getNode }) => getNode().contains(target)).at(-1)
    if (!field) form.hasOtherChanges ||= type === 'click' && target.closest(unregisteredControls) !== null
    else if (!form.originalValues.has(field)) form.originalValues.set(field, textOf(field.read().value))
  }
  for (const event of ['click', 'focusin']) {
    document.addEventListener(event, rememberValue, true)
    onScopeDispose(() => document.removeEventListener(event, rememberValue, true))
  }
  const changedFields = () => [...form.fields].filter((field) => isChanged(form, field))
  // A form on a sheet is discarded with the sheet. For the form below, it is one field that never changes.
  if (inject(formKey, undefined)) {
    useField(() => ({ label: '', value: '' }))
    warnBeforeReload(() => changedFields().some(isVisible))
  } else warnIfUnsaved(() => form.hasOtherChanges || changedFields().length > 0)

  function errorOf({ read }: RegisteredField, failedChecks: FormError[]): FormError | undefined {
    const { label, required, value, error } = read()
    if (error) return { message: t(label) + error }
    if (!required || textOf(value)) {
      const failed = failedChecks.find((check) => check.label === label)
      return failed && { ...failed, rejectedValue: textOf(value) }
    }
    return {
      message: typeof required === 'string' ? required : (requiredMessage ?? t(label) + t('common.required')),
    }
  }

  /** Returns whether the form can be sent. If not, marks the invalid fields and shows the first error. */
  async function check(
    checks: Check[] = [],
    showError: FormOptions['showError'] = showAlert,
    isOptional?: FormState['isOptional'],
  ) {
    const failedChecks = checks.flatMap((result): FormError[] =>
      result ? [typeof result === 'string' ? { message: result } : result] : [],
    )
    await renderAllDeferred()
    form.isOptional = isOptional
    // The record may just have been changed: its fields get their new values with the next update.
    await nextTick()
    const field = [...form.fields].sort(byPosition).find((registered) => errorOf(registered, failedChecks))
    const error = field ? errorOf(field, failedChecks) : failedChecks[0]
    form.marksEmptyFields = Boolean(error)
    form.error = error
    form.isOptional = error && isOptional
    if (!error) return true
    field?.reveal()
    await nextTick()
    scrollToFirstError()
    showError(t(error.message))
    return false
  }

  async function saveFiles() {
    // Not in parallel: saves that are still running when one fails would be repeated by the next attempt.
    for (const { save, reveal } of form.files)
      try {
        await save()
      } catch (failure) {
        afterDialog(async () => {
          // The server rejects a file: the form can't be sent until the user has found and deleted it.
          if (!mayHaveArrived(failure) && !isLoginExpired.value) reveal?.()
          await nextTick()
          scrollToFirstError()
        })
        throw failure
      }
  }

  async function send<Answer>(
    request: () => Promise<Answer>,
    { checks, showError, question, ...step }: FormOptions,
  ) {
    let mergedAt = 0
    if (sharedRecord) {
      // Before the check: others may have filled in what is missing here, or added incomplete lines.
      const merged = await sendOnce(() => withoutErrorDialog(sharedRecord.merge))
      if (!merged) return
      // `takeStep` tells the user about a failure, since the document may have moved on. A lost connection is reported only
      // there: the question about an earlier unanswered request would replace the dialog.
      if (!merged.done)
        return takeStep(async () => {
          const { failure } = merged
          if (failure instanceof TransportError && !failure.pendingLogin) showRequestError(failure)
          throw failure
        }, step)
      mergedAt = Date.now()
    }
    const isOptional = step.kind === 'step' ? undefined : sharedRecord?.isOptional
    const isValid = (show = showError) => check(checks?.(), show, isOptional)
    if (!(await isValid())) return
    if (question && !(await askToConfirm(...question))) return
    const invalid = new Error('the form has become invalid')
    const { onRejected = showFailed } = step
    return takeStep(
      async () => {
        // Answering questions and uploading files take time, in which others may have added incomplete lines.
        if (sharedRecord && Date.now() - mergedAt > 1000) {
          await sharedRecord.merge()
          if (!(await isValid(() => {}))) throw invalid
        }
        const answer = await (sharedRecord ? sharedRecord.send(request) : request())
        form.originalValues.clear()
        form.hasOtherChanges = false
        return answer
      },
      {
        before: saveFiles,
        ...step,
        onRejected(failure) {
          // Shows what is missing, in place of the usual message.
          if (failure === invalid) return isValid()
          return typeof onRejected === 'string' ? showAlert(onRejected) : onRejected(failure)
        },
      },
    )
  }
  return { check, send }
}

/** Ignores errors below a sheet and in other tabs. */
function scrollToFirstError() {
  const container = topLayer() ?? document
  const errors = container.querySelectorAll('.van-field__error-message, .nv-missing, .is-failed')
  const firstVisible = [...errors].find(
    (error) => error.getClientRects().length && !error.closest('[role=tabpanel][inert]'),
  )
  const scroll = () => firstVisible?.scrollIntoView({ block: 'center' })
  scroll()
  // Again after the animation of a fold: until then the page may be too short to scroll that far.
  setTimeout(scroll, 400)
}

/**
 * Registers a field in its form. Returns the error to show below it, which is empty until a check has failed. `reveal`
 * makes the field visible, in addition to the folds and sheets around it.
 */
export function useField(read: () => Field, reveal?: () => void) {
  const form = inject(formKey, undefined)
  const errorMessage = computed(() => {
    if (!form?.error) return ''
    const { label, required, value, error } = read()
    if (error) return error.trim()
    const isRejected = form.error.label === label && form.error.rejectedValue === textOf(value)
    if (textOf(value)) return isRejected ? t(form.error.message) : ''
    return isRejected || (form.marksEmptyFields && required) ? t('common.required').trim() : ''
  })

  const component = getCurrentInstance()?.proxy
  function getNode(): Node {
    const node = component?.$el
    // A component with several root nodes, such as a field and its popup, starts with an empty text node.
    return node instanceof Text ? (node.nextElementSibling ?? node) : node
  }
  const openContainers = useReveal()
  const field = {
    read,
    getNode,
    reveal() {
      openContainers?.()
      reveal?.()
    },
  }
  form?.fields.add(field)
  onScopeDispose(() => {
    if (form) form.hasOtherChanges ||= isChanged(form, field)
    form?.fields.delete(field)
  })
  return errorMessage
}

/**
 * Checks lines whose fields may not be rendered. For an incomplete line `missingValueOf` returns the message, or true
 * for the message of the form; `reveal` makes the line visible. Returns a function for the error to show at a line.
 */
export function useLineChecks<Line>(
  lines: () => Line[],
  missingValueOf: (line: Line) => Field['required'],
  reveal?: (line: Line) => void,
) {
  const errorMessage = useField(
    () => ({ label: '', required: lines().map(missingValueOf).find(Boolean), value: '' }),
    () => {
      const [first] = lines().filter(missingValueOf)
      reveal?.(first)
    },
  )
  return (line: Line) => (errorMessage.value && missingValueOf(line) ? errorMessage.value : '')
}

/**
 * For lines that are on the server before they are complete. Returns a function that tells whether the fields of a line
 * may be empty, since a colleague has just added it. Only a step requires them: otherwise nobody could save while a
 * colleague is filling in a new line.
 */
export function useOptionalLines() {
  const form = inject(formKey, undefined)
  return (line: object) => Boolean(form?.isOptional?.(line))
}

/** Returns a function that marks the form as changed, for changes that no field shows, such as a deleted line. */
export function useMarkChanged() {
  const form = inject(formKey, undefined)
  return () => {
    if (form) form.hasOtherChanges = true
  }
}

/** Returns a check for saving a draft: fields may be empty, but an invalid number is shown and stops the save. */
export function useNumberCheck() {
  const form = inject(formKey, undefined)
  return () => {
    const field = form && [...form.fields].find(({ read }) => read().error)
    if (!field) return true
    const { label, error } = field.read()
    // Empty fields are allowed here. If they were marked, the page might scroll to one of them.
    form.marksEmptyFields = false
    const message = t(label) + error
    form.error = { message }
    field.reveal()
    nextTick()
      .then(scrollToFirstError)
      .then(() => showAlert(message))
    return false
  }
}

/** Registers files to be saved before the form is sent. Returns a function that marks the form as changed. */
export function useFilesInForm(save: () => Promise<void>) {
  const form = inject(formKey)
  if (!form) throw new Error('files can only be picked in a form: its screen lacks useForm()')
  const files = { save, reveal: useReveal() }
  form.files.add(files)
  onScopeDispose(() => form.files.delete(files))
  return useMarkChanged()
}
