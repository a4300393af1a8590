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
import { mayHaveArrived } from '../../../api/request'
import { currentVisit } from '../../../app/navigation'
import { warnBeforeReload, warnIfUnsaved } from '../../../app/popups'
import { isLoginExpired } from '../../../app/session'
import { t } from '../../../i18n'
import { topLayer } from '../../../platform/keyboard'
import { useReveal } from '../frames/reveal'
import { renderAllDeferred } from '../rows/deferredRender'
import { afterDialog, showAlert } from '../steps/dialogs'
import { type StepOptions, takeStep } from '../steps/takeStep'

const textOf = (value: unknown) => String(value ?? '').trim()

/** What a figure must be, and the words for it, which follow the label of the field. */
const numberRules = {
  figure: { says: '必须为大于等于0的数字', holds: (text: string) => /^\d+(\.\d+)?$/.test(text) },
  geZero: { says: 'common.geZero', holds: (text: string) => /^\d+$/.test(text) },
  gtZero: { says: 'common.gtZero', holds: (text: string) => /^\d+$/.test(text) && Number(text) > 0 },
  gtZeroDigit: {
    says: 'common.gtZeroDigit',
    holds: (text: string) => /^\d+(\.\d{1,2})?$/.test(text) && Number(text) > 0,
  },
}
export type NumberRule = keyof typeof numberRules

/** What is wrong with a figure, in words that follow its label; nothing where there is none. */
export function numberErrorOf(figure: unknown, rule: NumberRule = 'figure') {
  const text = textOf(figure)
  return text && !numberRules[rule].holds(text) ? t(numberRules[rule].says) : ''
}

/** What to tell, and of which field. */
interface FormError {
  message: string
  label?: string
}
/** A check that found something wrong gives what to tell, one that didn't gives nothing. */
export type Check = string | FormError | false | null | undefined

/** Checks that a field isn't empty, where only some steps need it. */
export const requireValue = (label: string, value: unknown, message: string): Check =>
  !textOf(value) && { label, message }

interface Field {
  label: string
  /** It can't be left empty. A text is what the user is told then. */
  required?: boolean | string
  value: unknown
  /** What is wrong with what it holds, in words that follow the label. */
  error?: string
}
interface RegisteredField {
  read: () => Field
  /** Where it stands on the screen. */
  place: () => Node
  /** Brings it to light where it is folded away. */
  show: () => void
}
const byPosition = (one: RegisteredField, other: RegisteredField) =>
  one.place().compareDocumentPosition(other.place()) & Node.DOCUMENT_POSITION_FOLLOWING ? -1 : 1

interface FormState {
  fields: Set<RegisteredField>
  /** The user has tried to send the form as it isn't complete: its fields tell what they lack. */
  tried: boolean
  /** What the user was told last, until it is in order. */
  wrong?: FormError
  /** Save the files that were picked in the form, and bring them to light. */
  files: Set<{ save: () => Promise<void>; reveal?: () => void }>
  /** What each field had when the user came to it. */
  touched: Map<RegisteredField, string>
  /** Something has changed that can't be told from a field, such as a line that has gone. */
  changed: boolean
}
const isChanged = ({ touched }: FormState, field: RegisteredField) =>
  touched.has(field) && touched.get(field) !== textOf(field.read().value)
const isVisible = ({ place }: RegisteredField) => {
  const field = place()
  return field instanceof Element && field.getClientRects().length > 0
}
/** What is answered with a tap, rather than in a field. */
const tappableChoices = '[aria-pressed], [role=radio]:not([aria-checked=true]), [role=checkbox]'

const formKey: InjectionKey<FormState> = Symbol('form')

interface FormOptions extends StepOptions {
  /** What must hold besides: required fields are asked by themselves. */
  checks?: Check[]
  /** How it is told, where it isn't by an alert. */
  showError?: (message: string) => unknown
}

/**
 * What a form does when it is saved or submitted: it checks, saves the files that were picked, and takes the step. The
 * required fields below the screen that calls it must have a value; the first thing on the screen that is wrong is told.
 * Of an empty field that is its own message, else that of the form, else its label.
 */
export function useForm(lacking?: string) {
  const form: FormState = shallowReactive({
    fields: new Set<RegisteredField>(),
    tried: false,
    files: new Set<{ save: () => Promise<void> }>(),
    touched: new Map(),
    changed: false,
  })
  provide(formKey, form)

  const screen = currentVisit.value
  function touch({ target, type }: Event) {
    if (currentVisit.value !== screen || !(target instanceof Element)) return
    // Lines are asked as one field, with their own fields inside.
    const field = [...form.fields].filter((one) => one.place().contains(target)).at(-1)
    if (!field) form.changed ||= type === 'click' && target.closest(tappableChoices) !== null
    else if (!form.touched.has(field)) form.touched.set(field, textOf(field.read().value))
  }
  for (const event of ['click', 'focusin']) {
    document.addEventListener(event, touch, true)
    onScopeDispose(() => document.removeEventListener(event, touch, true))
  }
  const changed = () => [...form.fields].filter((field) => isChanged(form, field))
  // One on a sheet goes with it, sent or not: to the form below it is a field that never changes.
  if (inject(formKey, undefined)) {
    useField(() => ({ label: '', value: '' }))
    warnBeforeReload(() => changed().some(isVisible))
  } else warnIfUnsaved(() => form.changed || changed().length > 0)

  /** What a field lacks, or what is wrong with it. */
  function wrongWith({ read }: RegisteredField, broken: FormError[]): FormError | undefined {
    const { label, required, value, error: fault } = read()
    if (fault) return { message: t(label) + fault }
    if (!required || textOf(value)) return broken.find((one) => one.label === label)
    return { message: typeof required === 'string' ? required : (lacking ?? t(label) + t('common.required')) }
  }

  /** Whether everything is in order; what isn't is marked, and the first of it told. */
  async function check(checks: Check[] = [], tell: FormOptions['showError'] = showAlert) {
    const broken = checks.flatMap((one): FormError[] =>
      one ? [typeof one === 'string' ? { message: one } : one] : [],
    )
    await renderAllDeferred()
    // By then the fields have what was just written into the record.
    await nextTick()
    const field = [...form.fields].sort(byPosition).find((one) => wrongWith(one, broken))
    const wrong = field ? wrongWith(field, broken) : broken[0]
    form.tried = Boolean(wrong)
    form.wrong = wrong
    if (!wrong) return true
    field?.show()
    await nextTick()
    scrollToFirstError()
    tell(t(wrong.message))
    return false
  }

  async function saveFiles() {
    // One after the other: what went on behind a failure would be saved twice by the next try.
    for (const { save, reveal } of form.files)
      try {
        await save()
      } catch (failure) {
        afterDialog(async () => {
          // What isn't taken holds up the form until it is deleted.
          if (!mayHaveArrived(failure) && !isLoginExpired.value) reveal?.()
          await nextTick()
          scrollToFirstError()
        })
        throw failure
      }
  }

  async function send<Answer>(
    work: () => Promise<Answer>,
    { checks, showError: tell, ...step }: FormOptions,
  ) {
    if (!(await check(checks, tell))) return
    return takeStep(
      async () => {
        const answer = await work()
        form.touched.clear()
        form.changed = false
        return answer
      },
      { before: saveFiles, ...step },
    )
  }
  return { check, send }
}

/** Brings the first field that complains into view: not one below a sheet, nor on another tab. */
function scrollToFirstError() {
  const form = topLayer() ?? document
  const marks = form.querySelectorAll('.van-field__error-message, .nv-missing, .is-failed')
  const shown = [...marks].find(
    (mark) => mark.getClientRects().length && !mark.closest('[role=tabpanel][inert]'),
  )
  const scroll = () => shown?.scrollIntoView({ block: 'center' })
  scroll()
  // While a fold opens, the page may be too short to scroll that far.
  setTimeout(scroll, 400)
}

/** Has the form ask a field. Gives what it lacks, in words, once the user has tried to send the form. */
export function useField(read: () => Field, show?: () => void) {
  const form = inject(formKey, undefined)
  const mark = computed(() => {
    if (!form?.wrong) return ''
    const { label, required, value, error: fault } = read()
    if (fault) return fault.trim()
    const isAsked = form.tried && (required || form.wrong.label === label)
    return isAsked && !textOf(value) ? t('common.required').trim() : ''
  })

  const self = getCurrentInstance()?.proxy
  function place(): Node {
    const start = self?.$el
    // A field with a popup beside it starts with an empty text.
    return start instanceof Text ? (start.nextElementSibling ?? start) : start
  }
  const reveal = useReveal()
  function bringToLight() {
    reveal?.()
    show?.()
  }
  const field = { read, place, show: bringToLight }
  form?.fields.add(field)
  onScopeDispose(() => {
    if (form) form.changed ||= isChanged(form, field)
    form?.fields.delete(field)
  })
  return mark
}

/**
 * Has the form ask lines whose fields may not be drawn yet. `lackOf` gives what the user is told when a line lacks
 * something, `show` brings it to light. Gives the mark that a line then has.
 */
export function useLineChecks<Line>(
  lines: () => Line[],
  lackOf: (line: Line) => Field['required'],
  show?: (line: Line) => void,
) {
  const mark = useField(
    () => ({ label: '', required: lines().map(lackOf).find(Boolean), value: '' }),
    () => {
      const [first] = lines().filter(lackOf)
      show?.(first)
    },
  )
  return (line: Line) => (mark.value && lackOf(line) ? mark.value : '')
}

/** Returns a function that marks the form as changed, for what none of its fields shows, such as a deleted line. */
export function useMarkChanged() {
  const form = inject(formKey, undefined)
  return () => {
    if (form) form.changed = true
  }
}

/** Returns a check for a draft: fields may be empty, but what is no number is shown and stops the save. */
export function useNumberCheck() {
  const form = inject(formKey, undefined)
  return () => {
    const field = form && [...form.fields].find((one) => one.read().error)
    if (!field) return true
    const { label, error: fault } = field.read()
    // What is still empty doesn't matter here, and its mark may stand before this one.
    form.tried = false
    const message = t(label) + fault
    form.wrong = { message }
    field.show()
    nextTick()
      .then(scrollToFirstError)
      .then(() => showAlert(message))
    return false
  }
}

/** Has files saved before the form is sent. Returns a function that marks the form as changed. */
export function useFilesInForm(save: () => Promise<void>) {
  const form = inject(formKey)
  if (!form) throw new Error('files can only be picked in a form: its screen lacks useForm()')
  const files = { save, reveal: useReveal() }
  form.files.add(files)
  onScopeDispose(() => form.files.delete(files))
  return useMarkChanged()
}
