import type { AxiosError, AxiosInstance, AxiosRequestConfig } from 'axios'
import { ref } from 'vue'
import { memoizeAsync, withTimeout } from '../async'
import { t } from '../i18n'
import { isNativeApp, serializeForm } from '../platform/nativeApp'
import { settings } from '../settings'
import { type ListField, normalizeLists } from './listFields'
import { type SizedRequestConfig, sendWithStallTimeout, timeoutForSize } from './stallTimeout'

/**
 * A record as the server sends it: any field may be missing or null. A field with an array of records must be in
 * `listFields`, otherwise its type is `never`.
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

/** The rows without nulls; an empty array if the server sent something else. */
export const rowsOf = <Row>(rows?: readonly Row[] | null) =>
  Array.isArray(rows) ? (rows as Row[]).filter((row): row is NonNullable<Row> => row != null) : []

/** The server's answer. It is an error if `code` is neither "200" nor empty. */
export interface Envelope<Data> {
  code?: string
  data?: Data | null
  message?: string
}

/** A request without a usable answer. The user has already seen its message. */
export class TransportError extends Error {
  /** Set if the login had expired. Resolves at the next login, to true if the same user is back. */
  pendingLogin?: Promise<boolean>
  constructor(
    message: string,
    readonly status?: number,
    readonly body?: unknown,
    /** Whether the request was to change data. */
    readonly isWrite = false,
  ) {
    super(message)
  }
}

/** Whether the server may have carried out the failed request, because only its answer was lost. */
export const mayHaveArrived = (failure: unknown) =>
  failure instanceof TransportError && failure.isWrite && !(failure.status && failure.status < 500)

let client: AxiosInstance | undefined
/** Axios is loaded while the first screen renders, which sends no request yet. */
const loadAxios = memoizeAsync(async () => {
  const { default: axios } = await import('axios')
  client = axios.create({
    baseURL: settings.server,
    withCredentials: true,
    headers: { 'X-Requested-With': 'XMLHttpRequest' },
    // The server has no XSRF token, and looking for its cookie delays every request until the screen is rendered.
    withXSRFToken: false,
  })
  return client
})
loadAxios().catch(() => {})

/** The number of pending requests: the loading indicator is visible while there are any. */
export const pendingRequests = ref(0)
let pendingCount = 0
/** Never reads the ref: an effect that starts a request would depend on it and run again at every request. */
export const changePendingRequests = (change: 1 | -1) => {
  pendingCount += change
  pendingRequests.value = pendingCount
}

/** Counts the logins, so that a late 401 of an earlier one doesn't end the current one. */
let currentLogin = 0
/** The current user's first login. Earlier requests belong to another user. */
let firstLoginOfUser = 0
export function startNewLogin(isSameUser = false) {
  currentLogin++
  if (isSameUser) return
  firstLoginOfUser = currentLogin
  unauthorizedRequests.clear()
}
/**
 * The URLs that were answered with 401 or 403, with their query. An expired login and a missing right look the same: if
 * a URL fails again while the login is valid, the right is missing.
 */
const unauthorizedRequests = new Map<string, string>()
/** Repeats a request that worked at the login. */
const isLoginValid = () =>
  sendWithStallTimeout({ url: '/roleMenu/query/getListByUserId' }, async (config) =>
    (await loadAxios()).request(config),
  ).then(
    () => true,
    ({ response }: AxiosError) => !isUnauthorizedCode(codeOf(response?.data)),
  )
/**
 * True if another user has logged in, in another tab, while this tab was sending something. Its next requests would be
 * sent in that user's name, so all requests fail until the sending has ended.
 */
export const isHalted = ref(false)

interface Relogin {
  /** Resolves at the login, to true if the same user is back. */
  pendingLogin: Promise<boolean>
  /** Whether the request can wait for the login and be repeated. While something is being sent it fails instead. */
  canWait: boolean
}
/** Opens the login form, unless the user has logged in again since the request was sent. */
let askForLogin = (_hasLoggedInAgain = false): Relogin | undefined => undefined
export function onLoginExpired(handler: typeof askForLogin) {
  askForLogin = handler
}
let showError = (_message: string): unknown => undefined
/** Returns a function that tells whether the screen that made the request still exists. */
let createAliveCheck = () => () => true
export function onRequestError(handler: typeof showError, aliveCheck = createAliveCheck) {
  showError = handler
  createAliveCheck = aliveCheck
}
let isErrorDialogOff = false
type ReportError = (message: string) => unknown
/** Returns the function that tells the user if the request that starts now fails. */
function createErrorReporter(isWrite = true): ReportError {
  if (isErrorDialogOff) return () => {}
  const isScreenAlive = createAliveCheck()
  // A failed read doesn't matter any more after the user has left the screen.
  return (message) => (isWrite || isScreenAlive()) && showError(message)
}

/** Sends requests without an error dialog. Only those that `send` starts before its first `await` are covered. */
export function withoutErrorDialog<Answer>(send: () => Promise<Answer>) {
  const wasOff = isErrorDialogOff
  isErrorDialogOff = true
  try {
    return send()
  } finally {
    isErrorDialogOff = wasOff
  }
}

const codeOf = (body: unknown): unknown => Object(body).code

/** Parses the JSON that the server may send in place of a file. */
const parseErrorBody = (body: unknown) =>
  body instanceof Blob && body.type.includes('json') ? new Response(body).json().catch(() => body) : body

/** Whether the code says that the login has expired or a right is missing. */
const isUnauthorizedCode = (code: unknown) => code === 401 || code === 403

/** The message for the user about a failed request. */
function errorMessageOf({ request: sentRequest, response }: Partial<AxiosError>) {
  if (!response) return t(sentRequest ? '服务器失去连接' : '请求出错')
  const key = `network.${response.status}`
  const text = t(key)
  return text && text !== key ? text : t('network.timeout')
}
/** Shows the error of a request that was sent without an error dialog. Stopped requests have no message. */
export const showRequestError = ({ message }: TransportError) => message && showError(message)

let lastAnswerAt = 0
/** Whether the server has answered a request in the last five seconds. */
export const hasJustAnswered = () => Date.now() - lastAnswerAt < 5000

/**
 * Sends a request and returns the body of the answer, unchecked. If the login has expired, the user logs in again and
 * reads are repeated. Any other failure is reported to the user and thrown.
 */
async function sendRequest<Body>(
  config: SizedRequestConfig,
  reportError: ReportError,
  isWrite = config.method === 'post',
): Promise<Body> {
  if (isHalted.value) throw new TransportError('')
  const loginAtStart = currentLogin
  const { url = '' } = config
  const query = JSON.stringify(config.params)
  const hasFailedBefore = unauthorizedRequests.has(url)
  let error: TransportError
  let canWait = false
  changePendingRequests(1)
  try {
    // No `await` once axios is loaded: the request leaves before the screen is rendered.
    const axios = client ?? (await loadAxios().catch(() => failWithMessage(reportError)))
    if (config.data instanceof FormData)
      await assertFilesReadable(config.data.values(), reportError, config.signal)
    const serialized = isNativeApp && config.data instanceof FormData ? await serializeForm(config.data) : {}
    const { data } = await sendWithStallTimeout({ ...config, ...serialized }, (timedConfig) =>
      axios.request<Body>(timedConfig),
    )
    lastAnswerAt = Date.now()
    // A successful write proves nothing: the user may have the right for this document only.
    if (!isWrite && unauthorizedRequests.get(url) === query) unauthorizedRequests.delete(url)
    return data
  } catch (failure) {
    if (failure instanceof TransportError) throw failure
    const { code, request: sentRequest, response } = failure as AxiosError
    error = new TransportError(
      errorMessageOf(failure as AxiosError),
      response?.status,
      response?.data,
      isWrite,
    )
    const isUnauthorizedAnswer = isUnauthorizedCode(codeOf(await parseErrorBody(response?.data)))
    const hasLoggedInAgain = () => loginAtStart < currentLogin
    // Checked twice because the user may log in while `isLoginValid` is waiting.
    const needsLogin =
      isUnauthorizedAnswer &&
      (hasLoggedInAgain() || !hasFailedBefore || !(await isLoginValid()) || hasLoggedInAgain())
    // Neither a late answer to the previous user nor a cancelled request concerns the current user.
    if ((response && loginAtStart < firstLoginOfUser) || code === 'ERR_CANCELED') throw error
    if (needsLogin) {
      unauthorizedRequests.set(url, query)
      const relogin = askForLogin(hasLoggedInAgain())
      error.pendingLogin = relogin?.pendingLogin
      canWait = !isWrite && Boolean(relogin?.canWait)
    } else {
      // Nothing was sent, because the request couldn't be prepared: the user starts again with a new login.
      if (!response && !sentRequest) askForLogin()
      reportError(error.message)
    }
  } finally {
    changePendingRequests(-1)
  }
  const canRepeat = canWait && (await error.pendingLogin)
  if (!canRepeat) throw error
  return sendRequest(config, reportError, isWrite)
}

function failWithMessage(reportError: ReportError, isWrite = false, message = t('服务器失去连接')): never {
  reportError(message)
  throw new TransportError(message, undefined, undefined, isWrite)
}

/**
 * Throws, after telling the user, if a picked file can't be read: it may have been moved or changed since. The phone
 * first downloads a file that is in a cloud, so the time limit depends on its size.
 */
export async function assertFilesReadable(
  files: Iterable<unknown>,
  reportError: ReportError = showError,
  signal?: SizedRequestConfig['signal'],
) {
  const aborted = new Promise<never>((_, reject) => signal?.addEventListener?.('abort', reject))
  aborted.catch(() => {})
  for (const file of files) {
    if (!(file instanceof File)) continue
    const lastByte = Promise.race([aborted, file.slice(-1).arrayBuffer()])
    await withTimeout(lastByte, timeoutForSize(file.size)).catch((failure) => {
      if (signal?.aborted) throw new TransportError('')
      const isMissing = failure instanceof DOMException
      failWithMessage(reportError, false, t(isMissing ? '文件已被移动或更改，请重新选择' : 'network.timeout'))
    })
  }
}

/** Anything else comes from another server, such as the login page of a harbour's wifi. */
const isEnvelope = (body: unknown) => 'code' in Object(body) || 'data' in Object(body)

/**
 * Returns the server's answer. If its code is an error, the answer is thrown and the caller tells the user. Without a
 * usable answer the user is told here, and a `TransportError` is thrown.
 */
export async function request<Body>(
  config: AxiosRequestConfig,
  isWrite = config.method === 'post',
): Promise<Body> {
  const reportError = createErrorReporter(isWrite)
  const answer = await sendRequest<Body>(config, reportError, isWrite)
  if (!isEnvelope(answer)) failWithMessage(reportError, isWrite)
  const code = codeOf(answer)
  if (code && code !== '200') throw answer
  normalizeLists(answer)
  return answer
}

/** Whether an HTML page has arrived in place of the file with this name. */
export const isUnexpectedPage = (file: Blob, name: string) =>
  file.type.includes('html') && !/html?$/i.test(name)

const envelopeFields = ['code', 'data', 'message']

/** Like `request`, for a file. By its name we know whether JSON or HTML is the file itself or an error. */
export async function requestFile(config: SizedRequestConfig, name = '') {
  const reportError = createErrorReporter()
  let expectedSize = 0
  const onDownloadProgress: typeof config.onDownloadProgress = (progress) => {
    expectedSize = progress.total ?? 0
    config.onDownloadProgress?.(progress)
  }
  const file = await sendRequest<Blob>({ ...config, responseType: 'blob', onDownloadProgress }, reportError)
  const body = await parseErrorBody(file)
  const canBeError =
    !/\.json$/i.test(name) || Object.keys(Object(body)).every((field) => envelopeFields.includes(field))
  if (codeOf(body) !== undefined && canBeError) throw body
  if (isUnexpectedPage(file, name) || (expectedSize && expectedSize !== file.size))
    failWithMessage(reportError)
  return file
}

/** Whether the server rejected a request with code 401 or 403, whatever the HTTP status. */
export const isUnauthorized = (failure: unknown) =>
  isUnauthorizedCode(Number(codeOf(failure instanceof TransportError ? failure.body : failure)))

/** The error code of the server's answer, such as "AUTH_001"; undefined if there was no usable answer. */
export const errorCodeOf = (failure: unknown) => (failure instanceof Error ? undefined : codeOf(failure))

/** The data of an answer; undefined if the request fails. For data that a screen can do without. */
export const dataOrUndefined = <Data>(pending: Promise<Envelope<Data>>): Promise<Data | undefined> =>
  pending.then(
    (answer) => answer?.data ?? undefined,
    () => undefined,
  )

/** Replaces missing data, for endpoints that answer without data if there are no records. */
export const withDefaultData = async <Data>(
  pending: Promise<Envelope<Data>>,
  defaultData: Data,
): Promise<Envelope<Data>> => ({
  data: (await pending).data || defaultData,
})

/** Defines a GET endpoint. The argument of the returned function is the query. */
// @__NO_SIDE_EFFECTS__
export const get =
  <Data = unknown, Query extends object = object>(url: string) =>
  (query?: Query) =>
    request<Envelope<Data>>({ url, params: query })

/** Like `get`, for an endpoint that changes data: the request counts as a write, so it is never repeated. */
// @__NO_SIDE_EFFECTS__
export const getWithEffect =
  <Query extends object>(url: string) =>
  (query: Query) =>
    request<Envelope<unknown>>({ url, params: query }, true)

/** Defines a POST endpoint. The argument of the returned function is the JSON body. */
// @__NO_SIDE_EFFECTS__
export const post =
  <Data = unknown, Body extends object = object>(url: string) =>
  (body?: Body) =>
    request<Envelope<Data>>({ url, method: 'post', data: body })

/** Like `post`, with the argument as form fields. */
// @__NO_SIDE_EFFECTS__
export const postForm =
  <Fields extends Record<string, string>>(url: string) =>
  (fields: Fields) =>
    request<Envelope<unknown>>({ url, method: 'post', data: new URLSearchParams(fields) })
