import type { AxiosError, AxiosInstance, AxiosRequestConfig } from 'axios'
import { ref } from 'vue'
import { memoizeAsync, withTimeout } from '../async'
import { t } from '../i18n'
import { isNativeApp, serializeForm } from '../platform/nativeApp'
import { settings } from '../settings'
import { type ListField, normalizeLists } from './listFields'
import { type SizedRequestConfig, sendWithStallTimeout, timeoutForSize } from './stallTimeout'

/**
 * A record as the server sends it: any of its fields may be missing or null. One that holds lines is named among the
 * `listFields`, or nothing fits it.
 */
export type ServerRecord<Fields> = {
  [Field in keyof Fields]?:
    | (Field extends ListField
        ? Fields[Field]
        : Fields[Field] extends readonly object[]
          ? never
          : Fields[Field])
    | null
}

/** One page of a list. */
export type PageResult<Row> = ServerRecord<{ records: Row[]; total: number }>

/** The rows that the server sent: none where it sent something else, and without the nulls among them. */
export const rowsOf = <Row>(sent?: readonly Row[] | null) =>
  Array.isArray(sent) ? (sent as Row[]).filter((row): row is NonNullable<Row> => row != null) : []

/** What the server answers. A code other than the text "200" names a failure; an empty one, or none, doesn't. */
export interface Envelope<Data> {
  code?: string
  data?: Data | null
  message?: string
}

/** A request that brought no usable answer. Its message is what the user has been told already. */
export class TransportError extends Error {
  /** Set when the login had expired. Resolves at the next login: to true when it is the same user. */
  isBack?: Promise<boolean>
  constructor(
    message: string,
    readonly status?: number,
    readonly body?: unknown,
    /** It would have changed something. */
    readonly isWrite = false,
  ) {
    super(message)
  }
}

/** Whether the server may have done what it was sent, though it didn't say so. */
export const mayHaveArrived = (failure: unknown) =>
  failure instanceof TransportError && failure.isWrite && !(failure.status && failure.status < 500)

let client: AxiosInstance | undefined
/** The HTTP library. It is fetched while the first screen is drawn, which asks for nothing yet. */
const loadAxios = memoizeAsync(async () => {
  const { default: axios } = await import('axios')
  client = axios.create({
    baseURL: settings.server,
    withCredentials: true,
    headers: { 'X-Requested-With': 'XMLHttpRequest' },
    // The server knows no such token, and looking for its cookie keeps every request back until the screen is drawn.
    withXSRFToken: false,
  })
  return client
})
loadAxios().catch(() => {})

/** How many requests are out: the holder shows the loading indicator while there are any. */
export const pendingRequests = ref(0)
let pendingCount = 0
/** Only writes the shown number: what starts a request while it is computed must not depend on it. */
export const changePendingRequests = (change: 1 | -1) => {
  pendingCount += change
  pendingRequests.value = pendingCount
}

/** The number of the current login: a late 401 that belongs to an earlier one doesn't end it. */
let currentLogin = 0
/** The current user's first login: what was sent before it was somebody else's. */
let firstOwnLogin = 0
export function startNewLogin(isBack = false) {
  currentLogin++
  if (isBack) return
  firstOwnLogin = currentLogin
  unauthorizedRequests.clear()
}
/**
 * The addresses that were refused with 401 or 403, each with its fields. An expired login and a missing right look the
 * same: if one is refused again while the login is valid, it is the right that is missing.
 */
const unauthorizedRequests = new Map<string, string>()
/** Whether the server still knows the user: it has told them their rights when they logged in. */
const isLoginValid = () =>
  sendWithStallTimeout({ url: '/roleMenu/query/getListByUserId' }, async (what) =>
    (await loadAxios()).request(what),
  ).then(
    () => true,
    ({ response }: AxiosError) => !isUnauthorizedCode(codeOf(response?.data)),
  )
/**
 * True when somebody else has logged in, in another tab, while something was being sent. Its next request would go out
 * in their name, so all requests fail until it has ended.
 */
export const isHalted = ref(false)

interface Relogin {
  /** Whether it is the same user who is back. */
  isBack: Promise<boolean>
  /** Whether the request may be repeated after the login. Within something that is being sent it fails instead. */
  canWait: boolean
}
/** Has the user log in again, unless they have since. */
let askForLogin = (_isLate = false): Relogin | undefined => undefined
export function onLoginExpired(ask: typeof askForLogin) {
  askForLogin = ask
}
let showError = (_trouble: string): unknown => undefined
/** Returns a function that tells whether the screen that made the request still exists. */
let createAliveCheck = () => () => true
export function onRequestError(tellUser: typeof showError, whoAsks = createAliveCheck) {
  showError = tellUser
  createAliveCheck = whoAsks
}
let isErrorDialogOff = false
type ReportError = (trouble: string) => unknown
/** How the trouble of a request is told that begins now, however late it comes. */
function errorReporter(isWrite = true): ReportError {
  if (isErrorDialogOff) return () => {}
  const stillStands = createAliveCheck()
  // What was only to be read on a screen that has been left is no trouble any more.
  return (trouble) => (isWrite || stillStands()) && showError(trouble)
}

/**
 * Makes requests whose failure the user isn't told. That holds for those that `ask` sends at once, not for what it
 * sends after an `await`.
 */
export function withoutErrorDialog<Answer>(ask: () => Promise<Answer>) {
  const before = isErrorDialogOff
  isErrorDialogOff = true
  try {
    return ask()
  } finally {
    isErrorDialogOff = before
  }
}

const codeOf = (body: unknown): unknown => Object(body).code

/** What an answer says: in place of a file the server may send words of its own. */
const parseErrorBody = (body: unknown) =>
  body instanceof Blob && body.type.includes('json') ? new Response(body).json().catch(() => body) : body

/** Whether an answer says that the server knows nobody who asks. */
const isUnauthorizedCode = (code: unknown) => code === 401 || code === 403

/** Why there was no usable answer, in the user's words. */
function errorMessageOf({ request: sent, response }: Partial<AxiosError>) {
  if (!response) return t(sent ? '服务器失去连接' : '请求出错')
  const key = `network.${response.status}`
  const text = t(key)
  return text && text !== key ? text : t('network.timeout')
}
/** Tells the trouble of what was sent quietly after all. One without words concerns nobody any more. */
export const showRequestError = ({ message }: TransportError) => message && showError(message)

/**
 * Sends one request and gives what came back, whoever sent it. Without an answer the user is told and it fails. Where
 * the login has expired they log in again; what was only asked for is then asked again.
 */
async function sendRequest<Body>(
  what: SizedRequestConfig,
  tell: ReportError,
  isWrite = what.method === 'post',
): Promise<Body> {
  if (isHalted.value) throw new TransportError('')
  const sentBy = currentLogin
  const { url = '' } = what
  const asked = JSON.stringify(what.params)
  const wasRefused = unauthorizedRequests.has(url)
  let gone: TransportError
  let canWait = false
  changePendingRequests(1)
  try {
    // Without a wait, where there is none: the screen that asks is drawn while the request is on its way.
    const sender = client ?? (await loadAxios().catch(() => failWithMessage(tell)))
    if (what.data instanceof FormData) await assertFilesReadable(what.data.values(), tell, what.signal)
    const sent = isNativeApp && what.data instanceof FormData ? await serializeForm(what.data) : {}
    const { data } = await sendWithStallTimeout({ ...what, ...sent }, (config) =>
      sender.request<Body>(config),
    )
    // A step may be allowed for one document alone.
    if (!isWrite && unauthorizedRequests.get(url) === asked) unauthorizedRequests.delete(url)
    return data
  } catch (failure) {
    if (failure instanceof TransportError) throw failure
    const { code, request: sent, response } = failure as AxiosError
    gone = new TransportError(
      errorMessageOf(failure as AxiosError),
      response?.status,
      response?.data,
      isWrite,
    )
    const isStrange = isUnauthorizedCode(codeOf(await parseErrorBody(response?.data)))
    const isLate = () => sentBy < currentLogin
    // While the server is asked its user may have come back.
    const lacksLogin = isStrange && (isLate() || !wasRefused || !(await isLoginValid()) || isLate())
    // A late answer to the former user is no trouble of the new one, nor is what the client itself has given up.
    if ((response && sentBy < firstOwnLogin) || code === 'ERR_CANCELED') throw gone
    if (lacksLogin) {
      unauthorizedRequests.set(url, asked)
      const relogin = askForLogin(isLate())
      gone.isBack = relogin?.isBack
      canWait = !isWrite && Boolean(relogin?.canWait)
    } else {
      if (!response && !sent) askForLogin()
      tell(gone.message)
    }
  } finally {
    changePendingRequests(-1)
  }
  if (!canWait || !(await gone.isBack)) throw gone
  return sendRequest(what, tell, isWrite)
}

function failWithMessage(tell: ReportError, isWrite = false, trouble = t('服务器失去连接')): never {
  const gone = new TransportError(trouble, undefined, undefined, isWrite)
  tell(gone.message)
  throw gone
}

/**
 * A picked file may have gone from the phone since, or been changed: nothing can read it then. One that stands in a
 * cloud is fetched by the phone first, over the same link.
 */
export async function assertFilesReadable(
  files: Iterable<unknown>,
  tell: ReportError = showError,
  signal?: SizedRequestConfig['signal'],
) {
  const isOver = new Promise<never>((_, refuse) => signal?.addEventListener?.('abort', refuse))
  isOver.catch(() => {})
  for (const file of files) {
    if (!(file instanceof File)) continue
    const readable = Promise.race([isOver, file.slice(-1).arrayBuffer()])
    await withTimeout(readable, timeoutForSize(file.size)).catch((failure) => {
      if (signal?.aborted) throw new TransportError('')
      const hasGone = failure instanceof DOMException
      failWithMessage(tell, false, t(hasGone ? '文件已被移动或更改，请重新选择' : 'network.timeout'))
    })
  }
}

/** Whatever has neither a code nor data was sent by somebody else, such as the page of a harbour's wifi. */
const isAnswer = (body: unknown) => 'code' in Object(body) || 'data' in Object(body)

/**
 * Gives the server's answer on success; is refused with it when its code names a failure, and with a TransportFailure,
 * after telling the user, when there was none.
 */
export async function request<Body>(
  what: AxiosRequestConfig,
  isWrite = what.method === 'post',
): Promise<Body> {
  const tell = errorReporter(isWrite)
  const answer = await sendRequest<Body>(what, tell, isWrite)
  if (!isAnswer(answer)) failWithMessage(tell, isWrite)
  const code = codeOf(answer)
  if (code && code !== '200') throw answer
  normalizeLists(answer)
  return answer
}

/** Whether a page has come in place of a file: nobody asked for one. */
export const isUnexpectedPage = (file: Blob, name: string) =>
  file.type.includes('html') && !/html?$/i.test(name)

/** What only the server itself says. */
const ownFields = ['code', 'data', 'message']

/** As `request`, for the bytes of a file. Its name tells whether words or a page may be what was asked for. */
export async function requestFile(what: SizedRequestConfig, name = '') {
  const tell = errorReporter()
  let announced = 0
  const onDownloadProgress: typeof what.onDownloadProgress = (progress) => {
    announced = progress.total ?? 0
    what.onDownloadProgress?.(progress)
  }
  const file = await sendRequest<Blob>({ ...what, responseType: 'blob', onDownloadProgress }, tell)
  const words = await parseErrorBody(file)
  const isOwn =
    !/\.json$/i.test(name) || Object.keys(Object(words)).every((field) => ownFields.includes(field))
  if (codeOf(words) !== undefined && isOwn) throw words
  if (isUnexpectedPage(file, name) || (announced && announced !== file.size)) failWithMessage(tell)
  return file
}

/** Whether a request failed because the server knows nobody who asks, under whatever status it said so. */
export const isUnauthorized = (failure: unknown) =>
  isUnauthorizedCode(Number(codeOf(failure instanceof TransportError ? failure.body : failure)))

/** The code with which the server refused, such as "AUTH_001"; none for a failure of the network. */
export const errorCodeOf = (failure: unknown) => (failure instanceof Error ? undefined : codeOf(failure))

/** The data of an answer, or nothing when the request failed: for what a screen can do without. */
export const dataOrUndefined = <Data>(asked: Promise<Envelope<Data>>): Promise<Data | undefined> =>
  asked.then(
    (answer) => answer?.data ?? undefined,
    () => undefined,
  )

/** What was asked for may not be there, as the rows of a list: then an answer without data says that there is none. */
export const withDefaultData = async <Data>(
  asked: Promise<Envelope<Data>>,
  none: Data,
): Promise<Envelope<Data>> => ({
  data: (await asked).data || none,
})

/** A function that reads: its argument becomes the query. */
// @__NO_SIDE_EFFECTS__
export const get =
  <Data = unknown, Query extends object = object>(url: string) =>
  (query?: Query) =>
    request<Envelope<Data>>({ url, params: query })

/** As `read`, where the server does something when it is asked. */
// @__NO_SIDE_EFFECTS__
export const getWithEffect =
  <Query extends object>(url: string) =>
  (query: Query) =>
    request<Envelope<unknown>>({ url, params: query }, true)

/** A function that writes: its argument becomes the JSON body. */
// @__NO_SIDE_EFFECTS__
export const post =
  <Data = unknown, Body extends object = object>(url: string) =>
  (body?: Body) =>
    request<Envelope<Data>>({ url, method: 'post', data: body })

/** As `write`, with the argument as form fields. */
// @__NO_SIDE_EFFECTS__
export const postForm =
  <Fields extends Record<string, string>>(url: string) =>
  (fields: Fields) =>
    request<Envelope<unknown>>({ url, method: 'post', data: new URLSearchParams(fields) })
