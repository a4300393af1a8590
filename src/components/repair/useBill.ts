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
import type { BillPart, ChoiceField } from './billFields'
import type { BillForm, ItemForm } from './billForms'
import { isFirstAudit, type Stage, stageOf } from './bills'

export type OptionLists = Partial<Record<ChoiceField<BillPart>['type'] | 'device', OptionItem[]>>

/** The state that all components of a bill share. */
export interface Bill {
  form: ItemForm
  record: LoadedRecord<RepairBillRecord>
  editable: boolean
  optionLists: OptionLists
  /** For each level, the list in which the user last opened an item. Its items must be complete. */
  openedLists: RepairItem[][]
  /** Whether the costs of a yard's projects are shown, and whether the user can edit them. */
  costs?: 'editable' | 'readonly'
  /** Deletes an item after asking the user. Returns whether it was deleted. */
  remove?: (item: RepairItem, name: string) => Promise<boolean>
}

const commonOptionLists = (): OptionLists => ({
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
export const loadProviders = () =>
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

/** Whether any item, on any level, has no id from the server yet. */
const hasNewItems = (items: RepairItem['children']): boolean =>
  rowsOf(items).some((item) => (item.addedFlag && !item.id) || hasNewItems(item.children))

const showError = (message: string) => showNotify({ type: 'danger', message: t(message) })

/** Asks for a text. Returns undefined if the user cancels, or leaves it empty although `emptyMessage` is given. */
async function promptText(text: Ref<string>, title: string, emptyMessage?: string) {
  if (!(await askText(text, { title, placeholder: 'common.input' }))) return
  if (!emptyMessage || text.value.trim()) return text.value
  showError(emptyMessage)
}

/** Loads a repair bill and provides the actions that its state, the user's rights and their task allow. */
export function useBill(
  form: BillForm,
  {
    load,
    isNew = false,
    optionLists,
  }: {
    load: () => Promise<Envelope<RepairBillRecord>>
    /** The bill has not been saved on the server yet. */
    isNew?: boolean
    optionLists: OptionLists
  },
) {
  const stageIn = ({ info, taskId }: RepairBillRecord) =>
    stageOf(form.stages, info ?? {}, taskId, (right) => Boolean(permissionIf(right)))
  const record = useRecord(load, {
    keysOf: ({ taskId }) => ({ taskId }),
    // A yard's application is forwarded twice, so the stage alone doesn't show that the first step was taken.
    stepOf: (bill) => [bill.taskId, stageIn(bill), stageIn(bill) === 'forward' && bill.info?.statusFlag],
  })
  const info = computed(() => record.data?.info ?? {})
  const stage = computed(() => record.data && stageIn(record.data))
  /** An added device that was left empty, and isn't sent. The groups of a yard's bill never have a device, and are kept. */
  const isBlank = ({ addedFlag, deviceId, children }: RepairItem) =>
    form.newDevice && addedFlag && !deviceId && !children?.length
  const filledBill = (): FilledBill => ({
    details: record.data?.details?.filter((group) => !isBlank(group)),
    info: record.data?.info,
  })

  const { check, send } = useForm(undefined, isNew ? undefined : useSharedRecord(record))
  async function save(sendBill: NonNullable<BillForm['save']>) {
    const work = async () => {
      await sendBill(filledBill())
      if (isNew) return
      // Loads the ids of added items: without them, the next save would add the items again.
      await record.refreshOrFail()
      bill.openedLists = []
    }
    const kind = isNew || hasNewItems(filledBill().details) ? 'new' : 'save'
    await send(work, { kind, showError, screensToClose: 0 })
  }
  async function submit(sendBill: NonNullable<BillForm['submit']>) {
    await send(() => sendBill(filledBill()), {
      kind: isNew ? 'new' : 'step',
      showError,
      question: [form.submitQuestion, 'showMessage.hint'],
    })
  }

  /** Whether the server no longer has the item, for a deletion that failed or got no answer. */
  async function isDeleted({ id }: RepairItem) {
    const { data } = await load()
    const contains = (items: RepairItem['children']): boolean =>
      rowsOf(items).some((item) => item.id === id || contains(item.children))
    return data ? !contains(data.details) : false
  }

  /**
   * The request contains the whole bill, so this loads its latest version first: the bill may have been returned and
   * corrected after this screen was opened.
   */
  async function forward() {
    record.data = await record.fetchLatest()
    return form.forward(filledBill())
  }
  const [opinion, returnReason, discardReason] = [ref(''), ref(''), ref('')]
  const withReason = (auditMind: string) => ({
    info: { id: info.value.id },
    auditMind,
    operateUser: currentUser().staffId ?? '',
  })
  /** The bill as saved by the last attempt to approve. A retry doesn't save it again: the next approver may have it. */
  let savedBill = ''
  async function approve() {
    if (!(await check([], showError))) return
    const auditMind = await promptText(opinion, '审核意见')
    if (auditMind === undefined) return
    const taskId = record.data?.taskId
    await takeStep(
      async () => {
        if (!taskId) return forward()
        const currentBill = JSON.stringify(filledBill())
        // The approval doesn't include the costs that the first approver has entered, so they are saved before it.
        if (isFirstAudit(info.value) && currentBill !== savedBill) {
          await assertNotStale()
          await form.save?.(filledBill())
        }
        savedBill = currentBill
        return workflow.handle({ taskId, approved: true, auditMind, needReapply: false })
      },
      { kind: 'step' },
    )
  }
  async function returnBill() {
    const auditMind = await promptText(returnReason, 'cg.applydetails.returnReason', '退回原因不能为空')
    if (!auditMind) return
    const taskId = record.data?.taskId
    await takeStep(
      () =>
        taskId
          ? workflow.handle({ taskId, approved: false, auditMind, needReapply: true })
          : form.returnBill(withReason(auditMind)),
      { kind: 'step' },
    )
  }
  async function discard(sendReason: NonNullable<BillForm['discard']>) {
    const auditMind = await promptText(discardReason, '废弃原因', '废弃原因不能为空')
    if (auditMind) await takeStep(() => sendReason(withReason(auditMind)), { kind: 'step' })
  }

  const { save: sendSave, submit: sendSubmit, discard: sendDiscard } = form
  const returnAction: Action = { text: 'button.noapprove', run: returnBill }
  const actions: Record<Stage, Action[]> = {
    draft: [
      ...(sendDiscard ? [{ text: '废弃', run: () => discard(sendDiscard) }] : []),
      ...(sendSave ? [{ text: 'button.save', run: () => save(sendSave) }] : []),
      ...(sendSubmit ? [{ text: 'button.submit', run: () => submit(sendSubmit) }] : []),
    ],
    forward: [
      returnAction,
      {
        text: form.forwardLabel,
        run: form.forwardsWithOpinion ? approve : () => takeStep(forward, { kind: 'step' }),
      },
    ],
    approval: [returnAction, { text: 'button.approve', run: approve }],
  }

  const bill: Bill = reactive({
    form,
    record,
    editable: computed(() => Boolean(isNew || (form.save && stage.value === 'draft'))),
    optionLists: { ...commonOptionLists(), ...optionLists },
    openedLists: [],
    async remove(item: RepairItem, name: string) {
      if (!(await askToConfirm(form.removeQuestion(name), 'route.delete'))) return false
      if (!item.id) return true
      const removeItem = async () => {
        await assertNotStale()
        await ensureDeleted(form.removeItem(item, info.value.id ?? ''), () => isDeleted(item))
        return true
      }
      return Boolean(await takeStep(removeItem, { kind: 'save', screensToClose: 0 }))
    },
  })
  return {
    bill,
    info,
    save,
    submit,
    actions: computed(() => (stage.value ? actions[stage.value] : [])),
  }
}
