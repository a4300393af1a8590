import { file as fileServer, type StoreAccess, type StoreCredentials, type StoredFile } from '../api/files'
import { assertFilesReadable } from '../api/request'
import { type SizedRequestConfig, sendWithStallTimeout } from '../api/stallTimeout'
import { memoizeAsync } from '../async'
import { cookie } from '../i18n/language'
import { settings } from '../settings'
import { Format } from './dates'
import { extensionOf } from './files'

type Folders = { [key: string]: string | Folders }

const group = (path: string, keys: string[]): Folders =>
  Object.fromEntries(keys.map((key) => [key, `${path}/${key}`]))

const purchase = ['applDetail', 'enquiryDetail', 'quotesDetail', 'purchasDetail', 'billDetail']

/** The folder in the object store for each kind of document. */
export const UPLOAD_OSS_KEY_REGISTER: Folders = {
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

function folderOf(key: string) {
  let folder: string | Folders | undefined = UPLOAD_OSS_KEY_REGISTER
  for (const part of key.split('.')) folder = typeof folder === 'object' ? folder[part] : undefined
  return typeof folder === 'string' ? folder : undefined
}

/** The folder for a company's uploads of the day. Nested keys have dots, as in "supply.deviceManual". */
export function getUploadPath(key: string, compId: string, now = new Date()) {
  const folder = folderOf(key)
  if (folder && compId) return `saas/${compId}/${folder}/${Format(now, 'yyyyMMdd')}/appendix/`
  console.error(folder ? 'OSS-Key需要传入compId' : 'OSS-Key不存在!', key)
}

interface SignedRequest {
  method: string
  headers: Record<string, string>
  content: Uint8Array<ArrayBuffer>
}

type TransferOptions = Pick<SizedRequestConfig, 'onUploadProgress' | 'signal'>

/** Sends the requests that ali-oss has signed, as a `File`: the native app loses any other binary content. */
const transport = (options?: TransferOptions) => ({
  async request(url: string, { method, headers, content }: SignedRequest) {
    const { default: axios } = await import('axios')
    const request = {
      url,
      method,
      headers,
      data: new File([content], '', { type: headers['Content-Type'] }),
      ...options,
      responseType: 'text' as const,
      validateStatus: () => true,
    }
    const answer = await sendWithStallTimeout(request, (config) => axios.request<string>(config))
    // The store accepts a file with an empty body. Any text comes from another server, such as a wifi login page.
    const status = answer.status === 200 && answer.data ? 502 : answer.status
    return { status, headers: { ...answer.headers }, data: answer.data }
  },
})

/** Uses HTTPS, unless the store is on the client's own host and that uses HTTP, too. */
function secureEndpoint(endpoint: string) {
  if (!/^http:/i.test(endpoint)) return endpoint
  const isOwnHost = location.protocol === 'http:' && new URL(endpoint).hostname === location.hostname
  return isOwnHost ? endpoint : endpoint.replace(/^http:/i, 'https:')
}

const loadOss = memoizeAsync(() => import('ali-oss'))

/** Returns undefined, and logs the error, if the client can't be created. */
export async function createOssClient(
  { accessKeyId, accessKeySecret, securityToken }: StoreCredentials,
  { bucket, endpoint }: StoreAccess,
  options?: TransferOptions,
) {
  try {
    if (!accessKeyId || !accessKeySecret || !securityToken || !bucket || !endpoint)
      throw new Error('the access to the object store is incomplete')
    const { default: Client } = await loadOss()
    const access = {
      secure: true,
      region: settings.storeRegion,
      accessKeyId,
      accessKeySecret,
      stsToken: securityToken,
      bucket,
      endpoint: secureEndpoint(endpoint),
      urllib: transport(options),
    }
    return new Client(access)
  } catch (failure) {
    console.error(failure)
  }
}

/** Reads the access data from the cookie that the login has written. After a restart of the app it may be missing. */
async function readStoreAccess(): Promise<StoreAccess> {
  try {
    const access = JSON.parse(cookie('ossAccessConfig') ?? '')
    if (access) return access
  } catch {
    // The cookie is missing or damaged.
  }
  return (await fileServer.accessConfig()).data ?? {}
}

/** Simultaneous uploads share one request. The credentials aren't kept, because they soon expire. */
const loadCredentials = memoizeAsync(
  () => Promise.all([fileServer.interimCredentials().then(({ data }) => data ?? {}), readStoreAccess()]),
  () => false,
)

const usedKeys = new Set<string>()
/** Returns a unique key. Phones give every photo the same name, and a photo must not overwrite another one. */
function createKey(name: string, folder: string) {
  const base = name.slice(0, Math.max(0, name.lastIndexOf('.')))
  const time = new Date()
  for (;;) {
    const key = `${folder}${base}-${Format(time, 'yyyyMMddhhmmss')}.${extensionOf(name)}`
    if (!usedKeys.has(key)) {
      usedKeys.add(key)
      return key
    }
    time.setSeconds(time.getSeconds() + 1)
  }
}

export async function storeCertificateFile(
  file: File,
  compId: string,
  options?: TransferOptions,
): Promise<StoredFile> {
  await assertFilesReadable([file], undefined, options?.signal)
  const folder = getUploadPath('certificate', compId)
  const key = folder && createKey(file.name, folder)
  const client = await createOssClient(...(await loadCredentials()), options)
  if (!client || !key) throw new Error('the object store is out of reach')
  const { url } = await client.put(key, file, { mime: file.type || 'application/octet-stream' })
  return {
    appendixName: file.name,
    appendixPath: `/${url.slice(url.indexOf(folder))}`,
    appendixSize: `${(file.size / 1024).toFixed(2)}KB`,
    url,
  }
}
