import { computed, type InjectionKey, inject, nextTick, onScopeDispose, provide, reactive } from 'vue'
import { t } from '../../../i18n'
import { notice } from '../steps/sure'
import { type StepOptions, takeStep } from '../steps/takeStep'

const textOf = (value: unknown) => String(value ?? '').trim()

/** What a value must be. Each has its words in the catalogue, which follow the label of the field. */
const rules = {
  required: (text: string) => text !== '',
  geZero: (text: string) => /^\d*$/.test(text),
  gtZero: (text: string) => !text || (/^\d+$/.test(text) && Number(text) > 0),
  gtZeroDigit: (text: string) => !text || (/^\d+(\.\d{1,2})?$/.test(text) && Number(text) > 0),
}
type Rule = keyof typeof rules

interface Broken {
  label: string
  rule: Rule
}
/** A check that found something wrong gives what to tell, one that didn't gives nothing. */
export type Check = string | Broken | false | null | undefined

/** Checks one field. What is told is its label followed by what it must be. */
export const must = (label: string, value: unknown, rule: Rule = 'required'): Check =>
  !rules[rule](textOf(value)) && { label, rule }

interface FormState {
  /** The user has tried to send the form as it isn't complete: its fields tell what they lack. */
  tried: boolean
  broken?: Broken
  /** Saves the files that were picked in the form. */
  files: Set<() => Promise<void>>
}
const formKey: InjectionKey<FormState> = Symbol('form')

interface FormOptions extends StepOptions {
  /** In the order in which they are told; only the first one is. */
  checks?: Check[]
  /** How it is told, where it isn't by an alert. */
  tell?: (message: string) => unknown
}

/**
 * What a form does when it is saved or submitted: it checks, saves the files that were picked, and takes the step. The
 * fields below the screen that calls it mark what is missing.
 */
export function useForm() {
  const form: FormState = reactive({ tried: false, broken: undefined, files: new Set<() => Promise<void>>() })
  provide(formKey, form)

  /** Whether everything is in order; what isn't is marked, and the first of it told. */
  async function check(checks: Check[], tell: FormOptions['tell'] = notice) {
    const wrong = checks.find(Boolean)
    form.tried = Boolean(wrong)
    if (!wrong) return true
    form.broken = typeof wrong === 'string' ? undefined : wrong
    await nextTick()
    showFirstMark()
    tell(typeof wrong === 'string' ? t(wrong) : t(wrong.label) + t(`common.${wrong.rule}`))
    return false
  }

  async function saveFiles() {
    const watching = setTimeout(showProgress, 500)
    try {
      await Promise.all([...form.files].map((save) => save()))
    } catch (failure) {
      showFirstMark()
      throw failure
    } finally {
      clearTimeout(watching)
    }
  }

  async function send<Answer>(work: () => Promise<Answer>, { checks = [], tell, ...step }: FormOptions = {}) {
    if (!(await check(checks, tell))) return
    return takeStep(work, { before: saveFiles, ...step })
  }
  return { check, send }
}

/** Brings the first field that complains into view. One on another tab lies beside the screen. */
function showFirstMark() {
  const marks = document.querySelectorAll('.van-field__error-message, .nv-missing, .is-failed')
  const inSight = [...marks].find((mark) => {
    const { left } = mark.getBoundingClientRect()
    return left >= 0 && left < innerWidth
  })
  inSight?.scrollIntoView({ block: 'center' })
}

/** Brings the files that take a while into view. */
const showProgress = () => document.querySelector('.nv-files progress')?.closest('ul')?.scrollIntoView()

/** What a field lacks, in words, once the user has tried to send the form. */
export function useMark(field: () => { label?: string; required?: boolean; value: unknown }) {
  const form = inject(formKey, undefined)
  return computed(() => {
    if (!form?.tried) return ''
    const { label, required, value } = field()
    const text = textOf(value)
    const rule = required && !text ? 'required' : form.broken?.label === label ? form.broken?.rule : undefined
    return rule && !rules[rule](text) ? t(`common.${rule}`).trim() : ''
  })
}

/** Has files saved before the form is sent. */
export function saveWithForm(save: () => Promise<void>) {
  const form = inject(formKey)
  if (!form) throw new Error('files can only be picked in a form: its screen lacks useForm()')
  form.files.add(save)
  onScopeDispose(() => form.files.delete(save))
}
