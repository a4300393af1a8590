import { file as fileServer, type StoreAccess, type StoreCredentials } from '../api/files'
import { cookie } from '../i18n/language'
import { settings } from '../settings'
import { appendixRecord } from './attachments'
import { Format } from './dates'
import { extensionOf, uuid } from './files'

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

/** Sends what the store's library has signed. A phone container would lose any content but a whole file. */
const transport = {
  async request(address: string, { method, headers, content }: Sending) {
    const body = new File([content], '', { type: headers['Content-Type'] })
    const answer = await fetch(address, { method, headers, body })
    return { status: answer.status, headers: Object.fromEntries(answer.headers), data: await answer.text() }
  },
}

/** A client of the object store; nothing when what the server handed out doesn't suffice for one. */
export async function createOssClient(
  { accessKeyId, accessKeySecret, securityToken }: StoreCredentials,
  { bucket, endpoint }: StoreAccess,
) {
  try {
    if (!accessKeyId || !accessKeySecret || !securityToken || !bucket || !endpoint)
      throw new Error('the access to the object store is incomplete')
    const { default: Client } = await import('ali-oss')
    const access = {
      secure: true,
      region: settings.storeRegion,
      accessKeyId,
      accessKeySecret,
      stsToken: securityToken,
      bucket,
      endpoint: endpoint.replace(/^http:/i, 'https:'),
      urllib: transport,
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

/** Puts a certificate's new files into the object store and gives their records in the same order. */
export async function storeCertificateFiles(
  picked: File[],
  { compId, vesselId }: { compId: string; vesselId: string },
) {
  if (!picked.length) return []
  const [credentials, access] = await Promise.all([fileServer.interimCredentials(), storeAccess()])
  const client = await createOssClient(credentials.data ?? {}, access)
  const now = new Date()
  const folder = getUploadPath('certificate', compId, now)
  if (!client || !folder) throw new Error('the object store is out of reach')

  return Promise.all(
    picked.map(async (file, index) => {
      const name = file.name.slice(0, Math.max(0, file.name.lastIndexOf('.')))
      // Phones give every photo the same name; one must not overwrite the other.
      const repeated = picked.findIndex((one) => one.name === file.name) < index
      const base = repeated ? `${name}-${uuid()}` : name
      const key = `${folder}${base}-${Format(now, 'yyyyMMddhhmmss')}.${extensionOf(file.name)}`
      const { url } = await client.put(key, file, { mime: file.type || 'application/octet-stream' })
      const stored = {
        appendixName: file.name,
        appendixPath: `/${url.slice(url.indexOf(folder))}`,
        appendixSize: `${(file.size / 1024).toFixed(2)}KB`,
      }
      const owner = { appendixType: 'B', fromTableName: 'certificate_info', vesselId }
      return { ...appendixRecord(stored, owner), url }
    }),
  )
}
