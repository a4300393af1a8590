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
import { useSharedRecord } from '../common/documents/useSharedRecord'
import { useShipTree } from '../common/pickers/useShipTree'
import { isEmpty } from '../common/rows/fields'
import { runStepCheck } from '../common/steps/takeStep'
import { applicationRights, editedWith, withSpares } from './application'
import { getUnitOptions, linesIn } from './bills'
import { loadDevices } from './trees'

const blank = (): SpareApplication => ({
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
 * An application for spare parts in its form. A new one exists on the server as soon as the first parts are picked for
 * it; from then on further parts are added there, and what has been typed until then is saved with them.
 */
export function useApplication(given?: string) {
  const id = ref(given ?? '')
  /** All lines that have stood here, by their ids: the server may still have those that were deleted. */
  const known = new Set<SpareLine['id']>()
  const unknownIn = (application?: SpareApplication | null) =>
    linesIn(application?.details).filter((line) => !known.has(line.id))
  /** The parts that were picked for a new application. Its catalogue doesn't offer them again. */
  const picked = shallowRef<string[]>([])
  const record: LoadedRecord<SpareApplication> = useRecord(
    async () => {
      if (!id.value) return { data: blank() }
      const answer = await sparepartApplInfo.getOneById({ id: id.value })
      // Where nothing has come of the parts that were sent, the form stands as it was left.
      if (record.hasFailed && record.data && answer.data && !unknownIn(answer.data).length)
        return { data: record.data }
      if (answer.data?.info) answer.data.info.applUserName ||= operator()
      // The server has no empty price: what a new application was never given comes back as 0.
      for (const line of given ? [] : linesIn(answer.data?.details))
        if (Number(line.applyUnitPrice) === 0) line.applyUnitPrice = ''
      return answer
    },
    undefined,
    ({ info }) => {
      const right = editedWith[info?.status ?? '']
      // Who has made it may always save it; who hasn't to confirm it has nothing to do here.
      return info?.status !== '3' || applicationRights().includes(right) ? right : ''
    },
    given ? () => replaceScreen('SparesApplyDetail', { id: given }) : undefined,
  )
  function rememberLines() {
    const added = unknownIn(record.data)
    for (const line of added) known.add(line.id)
    if (!given) picked.value = [...picked.value, ...added.flatMap(({ spId }) => spId ?? [])]
  }
  watch(() => record.data, rememberLines, { flush: 'sync' })
  const mergeServerChanges = useSharedRecord(record)
  const info = computed(() => record.data?.info ?? {})

  /** The application as it is sent, with what others have changed since it was read. */
  async function body() {
    await mergeServerChanges()
    rememberLines()
    return { ...record.data, operateUser: operator() }
  }
  /** The same when the user saves it: it says then, too, that it has no files. */
  const saved = async () => ({
    ...(await body()),
    ...(info.value.appendixId ? {} : { appendixFileUrls: '' }),
  })
  async function add(spares: CatalogueSpare[]) {
    const former = linesIn(record.data?.details)
    const sent = await body()
    if (!id.value) {
      const { data } = await sparepartApplInfo.saveAdd({ ...sent, details: spares })
      const made = savedId(data)
      if (!made) throw new Error('an application without an id')
      id.value = made
      await record.refreshOrFail()
    } else {
      // A former try may have arrived late, or a colleague may have added the same part.
      const arrived = linesIn(sent.details).filter((line) => !former.includes(line))
      const missing = spares.filter((spare) => !arrived.some(({ spId }) => spId === spare.spId))
      const details = withSpares(sent.details ?? [], missing, given ? {} : { isNewAdd: true })
      await join(() => sparepartApplInfo.updatePur({ ...sent, details }))
    }
  }

  /**
   * Adds parts to what the server has. Where nobody answers, the next save would take out again what has arrived: the form
   * is away until that is known.
   */
  async function join(send: () => Promise<unknown>) {
    try {
      await send()
    } catch (failure) {
      if (!mayHaveArrived(failure)) throw failure
      record.hasFailed = true
      // The form stands as it was until they are found: a late answer would have the next try add them once more.
      const areThere = await runStepCheck(async () => {
        const { data } = await sparepartApplInfo.getOneById({ id: id.value })
        return data ? unknownIn(data).length > 0 : undefined
      })
      record.hasFailed = areThere !== false
      if (!areThere) throw failure
    }
    await record.refreshOrFail()
  }

  /** Gives the application to another ship. What was picked from the catalogue of the former one doesn't go along. */
  function moveTo(ship: Pick<SpareApplicationInfo, 'vesselId' | 'vesselName'>) {
    Object.assign(info.value, ship)
    if (record.data) record.data.details = []
    picked.value = []
  }

  const isPriced = (line: SpareLine) => !isEmpty(line.applQuantity) && !isEmpty(line.applyUnitPrice)
  const isSaved = ref(false)
  /** Saves what has been typed before the server adds parts to it. */
  async function keep() {
    await sparepartApplInfo.updatePur(await body())
    const lines = linesIn(record.data?.details)
    if (lines.length && lines.every(isPriced)) isSaved.value = true
  }
  /** Adds parts that the ship's catalogue doesn't know. */
  const addNew = (spareList: NewSpare[]) =>
    join(() => sparepartApplInfo.saveAddByEdit({ applId: id.value, spareList }))

  const { tree: devices, load: readTree } = useShipTree(
    () => info.value.vesselId,
    (vesselId) => loadDevices(vesselId, { subjectType: '0', locationFlag: '0' }),
  )
  return {
    id,
    record,
    info,
    saved,
    picked,
    add,
    moveTo,
    keep,
    addNew,
    isSaved,
    devices,
    readTree,
    units: getUnitOptions(),
  }
}
export type Application = ReturnType<typeof useApplication>
