import { computed, ref, shallowRef, watch } from 'vue'
import { mayHaveArrived } from '../../api/request'
import {
  type CatalogueSpare,
  type NewSpare,
  type SpareApplication,
  type SpareApplicationInfo,
  type SpareLine,
  sparepartApplInfo,
} from '../../api/spares'
import { operator, ownCompany } from '../../app/account'
import { replaceScreen } from '../../app/navigation'
import { today } from '../../utils/dates'
import { savedId } from '../../utils/savedId'
import { type LoadedRecord, useRecord } from '../common/documents/useRecord'
import { type SharedRecord, useSharedRecord } from '../common/documents/useSharedRecord'
import { useShipTree } from '../common/pickers/useShipTree'
import { isEmpty } from '../common/rows/fields'
import { checkQuietly } from '../common/steps/takeStep'
import { addToGroups, applicationRights, editRights } from './application'
import { getUnitOptions, linesIn } from './bills'
import { loadDevices } from './trees'

const newApplication = (): SpareApplication => ({
  auditMind: '',
  taskId: '',
  info: {
    ...ownCompany(),
    applOperateDate: today(),
    applTypeId: '1',
    applUserName: operator(),
    demandDate: '',
    demandPlace: '',
    deptId: '',
    deptNo: '',
    remark: '',
    subjectId: '',
    title: '',
    vesselId: '',
    vesselName: '',
  },
  details: [],
})

/**
 * The data of the form for a spare parts application. A new application is created on the server when the user adds the
 * first parts. After that, parts are added on the server, together with the user's other edits.
 */
export function useApplication(existingId?: string) {
  const id = ref(existingId ?? '')
  /** The ids of all lines that were ever in the form. Lines that the user has deleted are still on the server. */
  const knownLineIds = new Set<SpareLine['id']>()
  const newLinesIn = (application?: SpareApplication | null) =>
    linesIn(application?.details).filter((line) => !knownLineIds.has(line.id))
  /** The codes of the parts that the user has added, until they appear in the form. Without an answer, that may take long. */
  const addedCodes = new Set<SpareLine['spCode']>()
  const rememberAdded = (spares: Pick<SpareLine, 'spCode'>[]) => {
    for (const { spCode } of spares) addedCodes.add(spCode)
  }
  /** The ids of the lines that the user has added. */
  const ownLineIds = new Set<SpareLine['id']>()
  /** The parts already added to a new application. The catalogue doesn't offer them again. */
  const addedSpareIds = shallowRef<string[]>([])
  const record: LoadedRecord<SpareApplication> = useRecord(
    async () => {
      if (!id.value) return { data: newApplication() }
      const answer = await sparepartApplInfo.getOneById({ id: id.value })
      if (answer.data?.info) answer.data.info.applUserName ||= operator()
      // The server returns an empty price as 0.
      for (const line of existingId ? [] : linesIn(answer.data?.details))
        if (Number(line.applyUnitPrice) === 0) line.applyUnitPrice = ''
      return answer
    },
    {
      stepOf: ({ info }) => {
        const right = editRights[info?.status ?? '']
        // A draft can always be saved. In state 3, the form is only for users who can confirm the application.
        return info?.status !== '3' || applicationRights().includes(right) ? right : ''
      },
      openReadOnly: existingId ? () => replaceScreen('SparesApplyDetail', { id: existingId }) : undefined,
    },
  )
  function rememberLines() {
    const newLines = newLinesIn(record.data)
    for (const { id, spCode } of newLines) {
      knownLineIds.add(id)
      if (addedCodes.has(spCode)) ownLineIds.add(id)
    }
    // A colleague may add a part with the same code later.
    for (const { spCode } of newLines) addedCodes.delete(spCode)
    if (!existingId)
      addedSpareIds.value = [...addedSpareIds.value, ...newLines.flatMap(({ spId }) => spId ?? [])]
  }
  watch(() => record.data, rememberLines, { flush: 'sync' })
  const { merge, send, isOptional } = useSharedRecord(record)
  const sharedRecord: SharedRecord = {
    merge: () => merge().then(rememberLines),
    send,
    isOptional: (line: SpareLine) => isOptional(line) && !ownLineIds.has(line.id),
  }
  const info = computed(() => record.data?.info ?? {})

  const buildRequest = () => ({ ...record.data, operateUser: operator() })
  /** The request for the save and submit buttons, which also says that there are no attachments. */
  const buildSaveRequest = () => ({
    ...buildRequest(),
    ...(info.value.appendixId ? {} : { appendixFileUrls: '' }),
  })
  /**
   * The lines in the form when the user started to add parts. Later ones are there already: an earlier attempt arrived
   * late, or a colleague added the same part.
   */
  let oldLines: SpareLine[] = []
  const startAdding = () => {
    oldLines = linesIn(record.data?.details)
  }
  /** Adds parts from the ship's catalogue. */
  async function addSpares(spares: CatalogueSpare[]) {
    await sharedRecord.merge()
    const request = buildRequest()
    if (!id.value) {
      rememberAdded(spares)
      const { data } = await sparepartApplInfo.saveAdd({ ...request, details: spares })
      const newId = savedId(data)
      if (!newId) throw new Error('an application without an id')
      id.value = newId
      await record.refreshOrFail()
    } else {
      const lineOf = ({ spId, parentDeviceId }: CatalogueSpare) =>
        linesIn(request.details?.filter((group) => group.parentDeviceId === parentDeviceId)).find(
          (line) => line.spId === spId && !oldLines.includes(line),
        )
      const missing = spares.filter((spare) => !lineOf(spare))
      for (const spare of spares) {
        const line = lineOf(spare)
        if (!line) continue
        ownLineIds.add(line.id)
        if (!isEmpty(spare.applQuantity)) line.applQuantity = spare.applQuantity
      }
      const details = addToGroups(request.details ?? [], missing, existingId ? {} : { isNewAdd: true })
      // Also sends the user's other edits.
      await addOnServer(missing, () => send(() => sparepartApplInfo.updatePur({ ...request, details })))
    }
  }
  /** Adds parts that aren't in the ship's catalogue. */
  async function addNewSpares(spares: NewSpare[]) {
    const spareList = spares.filter(
      ({ spCode, spName }) =>
        !linesIn(record.data?.details).some(
          (line) => line.spCode === spCode && line.spName === spName && !oldLines.includes(line),
        ),
    )
    if (spareList.length)
      await addOnServer(spareList, () => sparepartApplInfo.saveAddByEdit({ applId: id.value, spareList }))
  }

  /** Sends a request that adds parts, then reloads the application. Without an answer, checks whether the parts arrived. */
  async function addOnServer(spares: (CatalogueSpare | NewSpare)[], sendRequest: () => Promise<unknown>) {
    const codes = spares.map(({ spCode }) => spCode)
    rememberAdded(spares)
    try {
      await sendRequest()
    } catch (failure) {
      if (!mayHaveArrived(failure)) throw failure
      // Doesn't update the form: an answer after the timeout would make the next attempt add the parts again.
      const isDone = await checkQuietly(async () => {
        const { data } = await sparepartApplInfo.getOneById({ id: id.value })
        // A colleague may add other parts at the same time.
        return data ? newLinesIn(data).some(({ spCode }) => codes.includes(spCode)) : undefined
      })
      // The next merge adds them to the form if they have arrived all the same.
      if (!isDone) throw failure
    }
    await record.refreshOrFail()
  }

  /** Sets another ship, and removes the parts since they are from the catalogue of the previous one. */
  function changeShip(ship: Pick<SpareApplicationInfo, 'vesselId' | 'vesselName'>) {
    Object.assign(info.value, ship)
    if (record.data) record.data.details = []
    addedSpareIds.value = []
  }

  const isComplete = (line: SpareLine) => !isEmpty(line.applQuantity) && !isEmpty(line.applyUnitPrice)
  /** Whether a new application stays on the server when the user leaves its form. */
  const isSaved = ref(false)
  /** Saves the user's edits before the server adds parts, since the form is reloaded afterwards. */
  async function saveEdits() {
    await sharedRecord.merge()
    await send(() => sparepartApplInfo.updatePur(buildRequest()))
    const lines = linesIn(record.data?.details)
    if (lines.length && lines.every(isComplete)) isSaved.value = true
  }

  const { tree: devices, load: loadTree } = useShipTree(
    () => info.value.vesselId,
    (vesselId) => loadDevices(vesselId, { subjectType: '0', locationFlag: '0' }),
  )
  return {
    id,
    record,
    info,
    sharedRecord,
    buildSaveRequest,
    addedSpareIds,
    startAdding,
    addSpares,
    addNewSpares,
    changeShip,
    saveEdits,
    isSaved,
    devices,
    loadTree,
    units: getUnitOptions(),
  }
}
export type Application = ReturnType<typeof useApplication>
