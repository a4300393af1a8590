import { file as fileServer, type StoreAccess, type StoreCredentials, type StoredFile } from '../api/files'
import { assertFilesReadable } from '../api/request'
import { type SizedRequestConfig, sendWithStallTimeout } from '../api/stallTimeout'
import { memoizeAsync } from '../async'
import { cookie } from '../i18n/language'
import { settings } from '../settings'
import { Format } from './dates'
import { extensionOf } from './files'

type Areas = { [key: string]: string | Areas }

/** A group whose areas are called like its keys. */
const group = (path: string, keys: string[]): Areas =>
  Object.fromEntries(keys.map((key) => [key, `${path}/${key}`]))

const purchase = ['applDetail', 'enquiryDetail', 'quotesDetail', 'purchasDetail', 'billDetail']

/** The area of the store in which each kind of business keeps its files. */
export const UPLOAD_OSS_KEY_REGISTER: Areas = {
  certificate: 'crew/certificate',
  cost: 'crew/cost',
  training: 'crew/training',
  crewLibrary: 'crew/crewManagement',
  interview: 'crew/interview',
  eval: 'crew/eval',
  deploy: 'crew/deploy',
  notice: 'crew/notice',
  training_demand: 'crew/training_demand',
  training_plan: 'crew/training_plan',
  training_record: 'crew/training_record',
  contract: 'crew/contract',
  changeShifts: 'crew/changeShifts',
  mainPlan: 'maintenance/mainPlan',
  mainReport: 'maintenance/mainReport',
  mainHistory: 'maintenance/mainHistory',
  equipmentManagement: 'maintenance/equipmentManagement',
  requisitionVoyage: 'shipRepairManagement/voyageRepairManagement/requisition',
  acceptanceReport: 'shipRepairManagement/voyageRepairManagement/acceptanceReport',
  inspectionReport: 'shipRepairManagement/voyageRepairManagement/inspectionReport',
  trainingSystemTraining: 'training/systemTraining',
  trainingAssessmentTraining: 'training/assessmentTraining',
  circularLetter: 'safety/circularLetter',
  systemOperation: 'safety/systemOperation',
  knowledge: 'safety/knowledge',
  shipSupply: 'shipSupply',
  project: 'project',
  stainOil: 'oilManagement/stainOil/project',
  procurement: {
    procurementSpare: group('procurement/procurementSpare', purchase),
    procurementMaterial: group('procurement/procurementMaterial', purchase),
    procurementMap: group('procurement/procurementMap', purchase),
  },
  supply: group('supply', ['deviceManual', 'deviceManagement', 'addPurApply', 'shipDetail']),
}

function areaOf(key: string) {
  let area: string | Areas | undefined = UPLOAD_OSS_KEY_REGISTER
  for (const part of key.split('.')) area = typeof area === 'object' ? area[part] : undefined
  return typeof area === 'string' ? area : undefined
}

/** Where a company's uploads of a day go. A key such as "supply.deviceManual" names an entry of a group. */
export function getUploadPath(key: string, compId: string, now = new Date()) {
  const area = areaOf(key)
  if (area && compId) return `saas/${compId}/${area}/${Format(now, 'yyyyMMdd')}/appendix/`
  console.error(area ? 'OSS-Key需要传入compId' : 'OSS-Key不存在!', key)
}

interface Sending {
  method: string
  headers: Record<string, string>
  content: Uint8Array<ArrayBuffer>
}

/** Who hears of it, and who may end it. */
type How = Pick<SizedRequestConfig, 'onUploadProgress' | 'signal'>

/** Sends what the store's library has signed. A phone container would lose any content but a whole file. */
const transport = (how?: How) => ({
  async request(url: string, { method, headers, content }: Sending) {
    const { default: axios } = await import('axios')
    const sending = {
      url,
      method,
      headers,
      data: new File([content], '', { type: headers['Content-Type'] }),
      ...how,
      responseType: 'text' as const,
      validateStatus: () => true,
    }
    const answer = await sendWithStallTimeout(sending, (what) => axios.request<string>(what))
    // The store says nothing when it has taken a file: whatever comes with words is somebody else's answer.
    const status = answer.status === 200 && answer.data ? 502 : answer.status
    return { status, headers: { ...answer.headers }, data: answer.data }
  },
})

/** The way to the store is encrypted, unless it stands where the client itself has come from without. */
function safe(endpoint: string) {
  if (!/^http:/i.test(endpoint)) return endpoint
  const isOwn = location.protocol === 'http:' && new URL(endpoint).hostname === location.hostname
  return isOwn ? endpoint : endpoint.replace(/^http:/i, 'https:')
}

const library = memoizeAsync(() => import('ali-oss'))

/** A client of the object store; nothing when what the server handed out doesn't suffice for one. */
export async function createOssClient(
  { accessKeyId, accessKeySecret, securityToken }: StoreCredentials,
  { bucket, endpoint }: StoreAccess,
  how?: How,
) {
  try {
    if (!accessKeyId || !accessKeySecret || !securityToken || !bucket || !endpoint)
      throw new Error('the access to the object store is incomplete')
    const { default: Client } = await library()
    const access = {
      secure: true,
      region: settings.storeRegion,
      accessKeyId,
      accessKeySecret,
      stsToken: securityToken,
      bucket,
      endpoint: safe(endpoint),
      urllib: transport(how),
    }
    return new Client(access)
  } catch (failure) {
    console.error(failure)
  }
}

/** The login keeps it in a cookie, which may be gone once the app has been closed. */
async function storeAccess(): Promise<StoreAccess> {
  try {
    const kept = JSON.parse(cookie('ossAccessConfig') ?? '')
    if (kept) return kept
  } catch {
    // What can't be read is as good as none.
  }
  return (await fileServer.accessConfig()).data ?? {}
}

/** Files that are stored at the same time share their credentials, which soon expire. */
const credentials = memoizeAsync(
  () => Promise.all([fileServer.interimCredentials().then(({ data }) => data ?? {}), storeAccess()]),
  () => false,
)

const taken = new Set<string>()
/** A key that no other file has: phones give every photo the same name, and one must not overwrite the other. */
function keyFor(name: string, folder: string) {
  const base = name.slice(0, Math.max(0, name.lastIndexOf('.')))
  const time = new Date()
  for (;;) {
    const key = `${folder}${base}-${Format(time, 'yyyyMMddhhmmss')}.${extensionOf(name)}`
    if (!taken.has(key)) {
      taken.add(key)
      return key
    }
    time.setSeconds(time.getSeconds() + 1)
  }
}

/** Puts a certificate's file into the object store. */
export async function storeCertificateFile(file: File, compId: string, how?: How): Promise<StoredFile> {
  await assertFilesReadable([file], undefined, how?.signal)
  const folder = getUploadPath('certificate', compId)
  const key = folder && keyFor(file.name, folder)
  const client = await createOssClient(...(await credentials()), how)
  if (!client || !key) throw new Error('the object store is out of reach')
  const { url } = await client.put(key, file, { mime: file.type || 'application/octet-stream' })
  return {
    appendixName: file.name,
    appendixPath: `/${url.slice(url.indexOf(folder))}`,
    appendixSize: `${(file.size / 1024).toFixed(2)}KB`,
    url,
  }
}
