import { showNotify } from 'vant'
import 'vant/es/notify/style'
import { computed, type Ref, reactive, ref } from 'vue'
import { workflow } from '../../api/approval'
import {
  type FilledBill,
  type RepairBillRecord,
  type RepairItem,
  repairParameterCompany,
} from '../../api/repair'
import { type Envelope, rowsOf } from '../../api/request'
import { customDropDown, servicerMerchantInfo } from '../../api/shared'
import { supplyDeviceInfo } from '../../api/spares'
import { currentUser, ownCompany } from '../../app/account'
import { permissionIf } from '../../app/permission'
import { t } from '../../i18n'
import { loadOptions, type OptionItem, option } from '../../utils/options'
import { type LoadedRecord, useRecord } from '../common/documents/useRecord'
import { useSharedRecord } from '../common/documents/useSharedRecord'
import { useForm } from '../common/forms/useForm'
import type { Action } from '../common/steps/ActionBar.vue'
import { askText } from '../common/steps/askText'
import { askToConfirm } from '../common/steps/dialogs'
import { assertNotStale, ensureDeleted, takeStep } from '../common/steps/takeStep'
import type { BillPart, ChosenField } from './billFields'
import type { BillForm, ItemForm } from './billForms'
import { isFirstAudit, type Stage, stageOf } from './bills'

export type Lists = Partial<Record<ChosenField<BillPart>['entry'] | 'device', OptionItem[]>>

/** What the pieces of a bill need of it. */
export interface Bill {
  form: ItemForm
  record: LoadedRecord<RepairBillRecord>
  /** Whether the user fills it in. */
  editable: boolean
  /** What its fields are chosen from. */
  lists: Lists
  /** Of each level the items among which the user has opened one last: these must be complete. */
  opened: RepairItem[][]
  /** What the first auditor enters for the projects of a yard: to be filled in, or only read. */
  costs?: 'open' | 'shown'
  /** Deletes an item, and tells whether it is gone. */
  remove?: (item: RepairItem, name: string) => Promise<boolean>
}

/** What the fields of all bills are chosen from. */
const billLists = (): Lists => ({
  unit: loadOptions(
    () => customDropDown.customDropDown({ ...ownCompany(), constCode: 'NAVAGATION_METER' }),
    (unit) => option(unit.constValue, unit.constKey),
  ),
  projectType: loadOptions(
    () => repairParameterCompany.getRepairParameterCompany({ constCode: 'PROJECT_TYPE_MANAGEMENT' }),
    (type) => option(type.parameterValue, type.parameterId),
  ),
  device: loadOptions(
    () => supplyDeviceInfo.deviceTree(ownCompany()),
    (type) => option(type.label, type.id),
  ),
})
export const providers = () =>
  loadOptions(
    () =>
      servicerMerchantInfo.getPageByCondition({
        serviceType: '5',
        enabled: '1',
        currentPage: '1',
        pageSize: '10000',
      }),
    (provider) => option(provider.servicerName, provider.servicerId),
  )

/** Whether something was added that the server hasn't given an id yet. */
const hasNew = (items: RepairItem['children']): boolean =>
  rowsOf(items).some((item) => (item.addedFlag && !item.id) || hasNew(item.children))

const warn = (message: string) => showNotify({ type: 'danger', message: t(message) })

/** A word that the user writes before a step; nothing when they think better of it or leave out one that is required. */
async function ask(text: Ref<string>, title: string, missing?: string) {
  if (!(await askText(text, { title, placeholder: 'common.input' }))) return
  if (!missing || text.value.trim()) return text.value
  warn(missing)
}

/** A bill of a repair, with the steps that its state, the user's rights and their task leave. */
export function useBill(
  form: BillForm,
  own: {
    load: () => Promise<Envelope<RepairBillRecord>>
    /** It isn't on the server yet. */
    isNew?: boolean
    lists: Lists
  },
) {
  const stageIn = ({ info, taskId }: RepairBillRecord) =>
    stageOf(form.turns, info ?? {}, taskId, (right) => Boolean(permissionIf(right)))
  const record = useRecord(
    own.load,
    ({ taskId }) => ({ taskId }),
    // One that is handed on may be handed on again, by the next.
    (bill) => [bill.taskId, stageIn(bill), stageIn(bill) === 'handing' && bill.info?.statusFlag],
  )
  const info = computed(() => record.data?.info ?? {})
  /** A device that was added and never named, with nothing to repair, is left out. A yard's groups never have one. */
  const isBlank = ({ addedFlag, deviceId, children }: RepairItem) =>
    form.newDevice && addedFlag && !deviceId && !children?.length
  const filled = (): FilledBill => ({
    details: record.data?.details?.filter((group) => !isBlank(group)),
    info: record.data?.info,
  })
  const stage = computed(() => record.data && stageIn(record.data))
  const mergeServerChanges = own.isNew ? async () => {} : useSharedRecord(record)

  const { check, send } = useForm()
  /** What was added has got its id: without that the next save would add it once more. */
  async function readAgain() {
    await record.refreshOrFail()
    bill.opened = []
  }
  async function save(write: NonNullable<BillForm['save']>) {
    const work = async () => {
      await mergeServerChanges()
      await write(filled())
      if (!own.isNew) await readAgain()
    }
    const kind = own.isNew || hasNew(filled().details) ? 'new' : 'save'
    await send(work, { kind, showError: warn, screensToClose: 0 })
  }
  async function submit(write: NonNullable<BillForm['submit']>) {
    const work = () => mergeServerChanges().then(() => write(filled()))
    if ((await check([], warn)) && (await askToConfirm(form.submission, 'showMessage.hint')))
      await send(work, { kind: own.isNew ? 'new' : 'step' })
  }

  /** An item whose deletion nobody answered for, or that somebody else has deleted. */
  async function isGone({ id }: RepairItem) {
    const { data } = await own.load()
    const isAmong = (items: RepairItem['children']): boolean =>
      rowsOf(items).some((item) => item.id === id || isAmong(item.children))
    return data ? !isAmong(data.details) : undefined
  }

  /** It goes out whole, as the server has it by now: it may have been returned and corrected since it was read. */
  async function handOn() {
    record.data = await record.fetchLatest()
    return form.handOn(filled())
  }
  const [opinion, returned, discarded] = [ref(''), ref(''), ref('')]
  const refusal = (auditMind: string) => ({
    info: { id: info.value.id },
    auditMind,
    operateUser: currentUser().staffId ?? '',
  })
  /** The bill as it was saved for an approval that failed: by the next try it may be on another desk. */
  let saved = ''
  async function approve() {
    if (!(await check([], warn))) return
    const auditMind = await ask(opinion, '审核意见')
    if (auditMind === undefined) return
    const taskId = record.data?.taskId
    await takeStep(
      async () => {
        if (!taskId) return handOn()
        // The costs that were entered here count for the approval.
        const costs = JSON.stringify(filled())
        if (isFirstAudit(info.value) && costs !== saved) {
          await assertNotStale()
          await form.save?.(filled())
        }
        saved = costs
        return workflow.handle({ taskId, approved: true, auditMind, needReapply: false })
      },
      { kind: 'step' },
    )
  }
  async function giveBack() {
    const auditMind = await ask(returned, 'cg.applydetails.returnReason', '退回原因不能为空')
    if (!auditMind) return
    const taskId = record.data?.taskId
    await takeStep(
      () =>
        taskId
          ? workflow.handle({ taskId, approved: false, auditMind, needReapply: true })
          : form.giveBack(refusal(auditMind)),
      { kind: 'step' },
    )
  }
  async function discard(write: NonNullable<BillForm['discard']>) {
    const auditMind = await ask(discarded, '废弃原因', '废弃原因不能为空')
    if (auditMind) await takeStep(() => write(refusal(auditMind)), { kind: 'step' })
  }

  const { save: saves, submit: submits, discard: discards } = form
  const back: Action = { text: 'button.noapprove', run: giveBack }
  const steps: Record<Stage, Action[]> = {
    draft: [
      ...(discards ? [{ text: '废弃', run: () => discard(discards) }] : []),
      ...(saves ? [{ text: 'button.save', run: () => save(saves) }] : []),
      ...(submits ? [{ text: 'button.submit', run: () => submit(submits) }] : []),
    ],
    handing: [
      back,
      {
        text: form.handing,
        run: form.takesOpinion ? approve : () => takeStep(handOn, { kind: 'step' }),
      },
    ],
    decision: [back, { text: 'button.approve', run: approve }],
  }

  const bill: Bill = reactive({
    form,
    record,
    editable: computed(() => Boolean(own.isNew || (form.save && stage.value === 'draft'))),
    lists: { ...billLists(), ...own.lists },
    opened: [],
    async remove(item: RepairItem, name: string) {
      if (!(await askToConfirm(form.removal(name), 'route.delete'))) return false
      if (!item.id) return true
      const remove = async () => {
        await assertNotStale()
        await ensureDeleted(form.removeItem(item, info.value.id ?? ''), () => isGone(item))
        return true
      }
      return Boolean(await takeStep(remove, { kind: 'save', screensToClose: 0 }))
    },
  })
  return { bill, info, save, submit, actions: computed(() => (stage.value ? steps[stage.value] : [])) }
}
