// @vitest-environment node
import type { Context } from 'hono'
import { expect, test } from 'vitest'
import { encodePath } from '../src/utils/files'
import { equals, type RequestFields } from './answers.ts'
import { createApp } from './app.ts'
import type { Handler } from './area.ts'
import { dateInDays } from './dates.ts'
import { newDocuments } from './documents.ts'
import { type Account, newFleet } from './fleet/index.ts'
import type { DocumentState } from './fleet/workflow.ts'
import { approvalStates } from './states.ts'
import { bilingual, inLanguage } from './words.ts'

test('assigns a document to one approver after the other, and sends a returned one back to the applicant', () => {
  const { workflow, histories, tasks, messages, person } = newFleet()
  const [first, second, applicant] = ['chenlixin', 'gaomingyuan', 'linguodong'].map(person)
  const states: DocumentState[] = []
  const application = {
    businessKey: 'purchase-sp-bill',
    businessCode: 'PURCHASE-SP-BILL',
    title: '备件结算单',
    content: () => '分油机备件一批',
    applicant: 'linguodong',
    approvers: ['chenlixin', 'gaomingyuan'],
    onStateChange: (state: DocumentState) => states.push(state),
  }
  const assignees = () =>
    tasks.withCode('PURCHASE-SP-BILL').map((task) => [task.username, task.noticeTaskStatus])
  const agreed = { approved: true, auditMind: '同意' }

  workflow.start(application)
  const taskId = workflow.taskFor('purchase-sp-bill', first)
  expect(workflow.taskFor('purchase-sp-bill', second)).toBe('')
  expect(() => workflow.decide(taskId, second, agreed)).toThrow()
  workflow.decide(taskId, first, agreed)
  expect(() => workflow.decide(taskId, first, agreed)).toThrow()
  expect(assignees()).toEqual([['gaomingyuan', 'NEED_HANDLE']])

  const returned = { approved: false, auditMind: '请补充发票' }
  workflow.decide(workflow.taskFor('purchase-sp-bill', second), second, returned)
  // The client can't edit settlements, so the applicant gets a message, but no task.
  expect(assignees()).toEqual([])
  expect(messages.forUser('linguodong')[0].messageContent).toMatch(/^分油机备件一批.*请补充发票$/s)
  expect(workflow.taskFor('purchase-sp-bill', applicant)).toBe('')

  workflow.start({ ...application, approvals: 2 })
  expect(assignees()).toEqual([])
  expect(states).toEqual(['waiting', 'waiting', 'returned', 'waiting', 'waiting', 'approved'])
  const opinions = histories.approvalsOf('purchase-sp-bill').map((row) => inLanguage('zh', row.auditMind))
  expect(opinions).toEqual(['同意', '同意', '请补充发票', '同意'])
})

test('stores, lists and serves attachments, and each server instance has its own logins', async () => {
  const app = createApp()
  const post = (path: string, body: FormData | string, headers = {}) =>
    app.request(`http://ship.example/pb${path}`, { method: 'POST', body, headers })
  const json = { 'Content-Type': 'application/json' }

  const login = JSON.stringify({ username: 'linguodong', password: 'navora2026' })
  const Cookie = (await post('/auth/api/loginEnhanced', login, json)).headers.get('Set-Cookie') ?? ''
  const form = new FormData()
  form.append('fileName', new File(['缸套磨损 0.42 毫米'], '测量 记录#1.txt'))
  const { data: stored } = await (await post('/appendix/api/uploadFiles', form, { Cookie })).json()
  const record = JSON.stringify({ newAppendixs: [stored], oldAppendixIds: '' })
  const { data: ids } = await (await post('/appendix/api/saveFiles', record, { ...json, Cookie })).json()

  const list = `http://ship.example/pb/appendix/query/getFileList?appendixIds=${ids}`
  const { data: files } = await (await app.request(list, { headers: { Cookie } })).json()
  expect(files).toMatchObject([{ appendixName: '测量 记录#1.txt', appendixSize: '0.02KB' }])
  const served = await app.request(`http://ship.example/${encodePath(files[0].appendixPath)}`)
  expect(await served.text()).toBe('缸套磨损 0.42 毫米')

  const otherServer = await createApp().request(list, { headers: { Cookie } })
  expect(otherServer.status).toBe(401)
  expect((await otherServer.json()).code).toBe(401)
})

test('creates sample documents in every state, with matching lists, details and steps', async () => {
  const fleet = newFleet()
  const documents = newDocuments(fleet, {
    businessCode: 'WASTE-MATERIALS-APPLY',
    title: bilingual('废旧物资申请', 'Waste materials application'),
    count: 12,
    idField: 'applyId',
    createSample: ({ index }) => ({ subject: `${index}`, details: [{ price: null as number | null }] }),
    summary: ({ subject }) => subject,
    stateFields: (state) => approvalStates[state],
  })
  const [first, second, engineer] = ['chenlixin', 'gaomingyuan', 'linguodong'].map(fleet.person)
  const ask = (answer: Handler, request: RequestFields, account: Account) =>
    answer(request, account, {} as Context)
  const list = documents.list('queryType', { statusFlag: equals('statusFlag') })
  const listed = (request: RequestFields, account: Account) =>
    (ask(list, request, account) as { records: { applyId: string }[] }).records.map((row) => row.applyId)

  for (const { statusFlag } of Object.values(approvalStates))
    expect(listed({ statusFlag }, first)).not.toHaveLength(0)
  const waiting = ['waste-materials-apply', 'waste-materials-apply-1']
  expect(listed({ queryType: '1' }, first)).toEqual(waiting)
  expect(listed({ queryType: '2', pageSize: 20 }, first)).toHaveLength(10)

  // While a document waits for approval, only the current approver can change it.
  const priced = { info: { applyId: waiting[0] }, details: [{ price: 12.5 }] }
  expect(() => ask(documents.save, priced, second)).toThrow()
  ask(documents.save, priced, first)
  const parts = ask(documents.infoAndDetails('id'), { id: waiting[0] }, first)
  expect(parts).toMatchObject({ info: { statusFlag: '2' }, details: [{ price: 12.5 }] })

  const { taskId } = parts as { taskId: string }
  fleet.workflow.decide(taskId, first, { approved: false, auditMind: '' })
  expect(listed({ queryType: '1' }, engineer)).toContain(waiting[0])
  // The client can't edit these documents after a return, so a request from an outdated screen fails.
  for (const account of [first, engineer]) expect(() => ask(documents.save, priced, account)).toThrow()
  documents.submitToOffice(documents.find(waiting[0]), engineer)
  expect(listed({ queryType: '1' }, first)).toEqual(waiting)
})

test('responds in the language of the client, and finds keywords in both languages', async () => {
  const app = createApp()
  const login = await app.request('/pb/auth/api/loginEnhanced', {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ username: 'chenlixin', password: 'navora2026' }),
  })
  const session = login.headers.get('Set-Cookie')?.split(';')[0]
  const ask = async (keyword: string, device: string, cookie = '') => {
    const query = `currentPage=1&pageSize=1&searchKeyword=${encodeURIComponent(keyword)}`
    const headers = { Cookie: `${session}${cookie}`, 'Accept-Language': device }
    const answer = await app.request(`/pb/sparepartApplInfo/query/selectPage?${query}`, { headers })
    return (await answer.json()).data.records[0].title
  }
  expect(await ask('发电机', 'zh-CN,zh;q=0.9,en;q=0.8')).toBe('发电机调压板')
  expect(await ask('发电机', 'en-US')).toBe('Voltage regulator of the generator')
  expect(await ask('regulator', 'en-US', '; language=zh')).toBe('发电机调压板')
})

test('keeps the Chinese texts of a document that was confirmed in English, and rejects a second confirmation', async () => {
  const app = createApp()
  const ask = async (language: string, path: string, body?: object, session = '') => {
    const answer = await app.request(`/pb${path}`, {
      method: body ? 'POST' : 'GET',
      headers: { 'Content-Type': 'application/json', Cookie: `${session}; language=${language}` },
      body: body && JSON.stringify(body),
    })
    return { session: answer.headers.get('Set-Cookie')?.split(';')[0], ...(await answer.json()) }
  }
  const captain = { username: 'zhouhaitao', password: 'navora2026' }
  const { session } = await ask('en', '/auth/api/loginEnhanced', captain)
  const detail = '/sparepartApplInfo/query/getOneById?id=sparepart-appl-confirm'

  const { data: form } = await ask('en', detail, undefined, session)
  expect(form.info.title).toBe('Two exhaust valves of the main engine')
  form.info.remark = 'Before sailing'
  form.details[0].details[0].applQuantity = 1
  const confirm = '/sparepartApplInfo/api/confirm'
  expect((await ask('en', confirm, form, session)).code).toBe('200')
  expect((await ask('en', confirm, form, session)).code).toBe('WORKFLOW_001')

  const { data: confirmed } = await ask('zh', detail, undefined, session)
  expect(confirmed).toMatchObject({
    info: { vesselName: '澜沧 7', title: '主机排气阀 2 只', status: '7', remark: 'Before sailing' },
    details: [{ deviceName: '主机', details: [{ spName: '排气阀', verifyQuantity: 1 }, {}] }, {}],
  })

  // Texts of option lists come back in other fields, and a role and a name in a single one.
  const units = '/customDropDown/query/customDropDown?constCode=NAVAGATION_METER'
  const { data: offered } = await ask('en', units, undefined, session)
  const item = { projectName: 'New valves', unitValue: offered[0].constValue }
  const applyUser = 'Chief Engineer  Lin Guodong'
  const repair = { info: { vesselId: 'lancang7', applyUser }, details: [{ children: [item] }] }
  const { data: id } = await ask('en', '/repairSelfApplyInfo/api/saveAdd', repair, session)
  const { data: read } = await ask(
    'zh',
    `/repairSelfApplyInfo/query/getInfoById?id=${id}`,
    undefined,
    session,
  )
  expect(read.info.applyUser).toBe('轮机长  林国栋')
  expect(read.details[0].children[0]).toMatchObject({ projectName: 'New valves', unitValue: '张' })
})

test('rejects a return by the captain when the document was already submitted to the office', async () => {
  const app = createApp()
  const sessions: Record<string, string> = {}
  const ask = async (username: string, path: string, body: object) => {
    const answer = await app.request(`/pb${path}`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json', Cookie: `${sessions[username]}; language=en` },
      body: JSON.stringify(body),
    })
    sessions[username] ??= answer.headers.get('Set-Cookie')?.split(';')[0] ?? ''
    return (await answer.json()).code
  }
  for (const username of ['zhouhaitao', 'chenlixin'])
    await ask(username, '/auth/api/loginEnhanced', { username, password: 'navora2026' })

  const order = { id: 'maintain-workorder-submit', statusFlag: '15' }
  const orders = '/maintainWorkOrderReport/api'
  expect(await ask('zhouhaitao', `${orders}/saveSubmit`, { workOrders: [order] })).toBe('200')
  expect(await ask('zhouhaitao', `${orders}/workFlowReturn`, order)).toBe('WORKFLOW_001')
  expect(await ask('chenlixin', `${orders}/workFlowReturn`, { ...order, statusFlag: '20' })).toBe('200')

  const inspection = { id: 'maintain-checkreport-submit' }
  const inspections = '/maintainCheckedReport/api'
  expect(await ask('zhouhaitao', `${inspections}/submitReportToLand`, inspection)).toBe('200')
  expect(await ask('zhouhaitao', `${inspections}/returnReport`, inspection)).toBe('WORKFLOW_001')
  expect(await ask('chenlixin', `${inspections}/returnReport`, inspection)).toBe('200')
})

/** Returns a function that sends requests as any user. It logs in before a user's first request. */
function newClient(app = createApp()) {
  const sessions: Record<string, string> = {}
  return async function ask(username: string, path: string, body?: object) {
    const send = (path: string, body?: object) =>
      app.request(`/pb${path}`, {
        method: body ? 'POST' : 'GET',
        headers: { 'Content-Type': 'application/json', Cookie: `${sessions[username]}; language=en` },
        body: body && JSON.stringify(body),
      })
    if (!sessions[username]) {
      const login = await send('/auth/api/loginEnhanced', { username, password: 'navora2026' })
      sessions[username] = login.headers.get('Set-Cookie')?.split(';')[0] ?? ''
    }
    const { code, data } = await (await send(path, body)).json()
    expect(code, path).toBe('200')
    return data
  }
}

test('updates the stock and its statistics after receipts, repairs and stock checks', async () => {
  const ask = newClient()
  const approve = async (detail: string) => {
    for (const username of ['chenlixin', 'gaomingyuan']) {
      const { taskId } = await ask(username, detail)
      await ask(username, '/workflow/api/handle', { taskId, approved: true })
    }
  }
  const figures = async (code: string) => {
    const path = '/sparepartStoreStatistics/query/getSparepartStoreStatistics'
    const { records } = await ask('linguodong', `${path}?searchKeyword=${code}`)
    const { beginQuantity, instoreQuantity, outstoreQuantity, endQuantity } = records[0]
    expect(beginQuantity + instoreQuantity - outstoreQuantity).toBe(endQuantity)
    return [instoreQuantity, outstoreQuantity, endQuantity]
  }
  const [pipe, valve] = ['HR32-0905', 'HR32-0318']
  const [[received, used, stored], [valvesReceived, valvesUsed, valves]] = [
    await figures(pipe),
    await figures(valve),
  ]

  const receipt = await ask(
    'linguodong',
    '/supplySparepartInStoreInfo/query/selectDetail?inStoreId=sparepart-in-store',
  )
  for (const { details } of receipt.details)
    for (const line of details) line.inStoreQuantity = line.notInStoreQuantity
  await ask('linguodong', '/supplySparepartInStoreInfo/api/inStore', receipt)
  expect(await figures(pipe)).toEqual([received + 2, used, stored + 2])

  await approve('/repairSelfAcceptanceInfo/query/getInfoById?id=repair-self-acceptance')
  expect(await figures(pipe)).toEqual([received + 2, used + 2, stored])

  const count = '/sparepartCheckStoreInfo/query/getOneById?id=sparepart-check-confirm'
  for (const step of ['confirm', 'submit'])
    await ask('zhouhaitao', `/sparepartCheckStoreInfo/api/${step}`, await ask('zhouhaitao', count))
  await approve(count)
  expect(await figures(valve)).toEqual([valvesReceived, valvesUsed + 1, valves - 1])
})

test('updates the plan when a work order is completed, postponed or cancelled', async () => {
  const ask = newClient()
  const planOf = async (device: string) => {
    const path = '/maintainWorkOrderPlan/query/getPlanPageByCondition?vesselId=lancang7'
    const { records } = await ask('chenlixin', `${path}&searchKeyword=${encodeURIComponent(device)}`)
    return records[0]
  }
  const days = (from: string, to: string) => (Date.parse(to) - Date.parse(from)) / 86_400_000
  const complete = async (id: string) => {
    for (const [username, step] of [
      ['zhouhaitao', 'saveConfirm'],
      ['zhouhaitao', 'saveSubmit'],
      ['chenlixin', 'saveReply'],
    ])
      await ask(username, `/maintainWorkOrderReport/api/${step}`, { workOrders: [{ id }] })
    return ask('chenlixin', `/maintainWorkOrderReport/query/getDetailInfoById?id=${id}`)
  }
  const { records: orders } = await ask(
    'chenlixin',
    '/maintainWorkOrderReport/query/getReportPageByCondition?vesselId=lancang7',
  )
  const orderAt = (state: string) =>
    orders.find((order: { statusFlag: string }) => order.statusFlag === state)
  const [postponed, cancelled] = [orderAt('30'), orderAt('45')]

  for (const { deviceName, planDate, lastFinishDate } of [postponed, cancelled])
    expect(await planOf(deviceName)).toMatchObject({ planDate, lastFinishDate })
  const { planDate: newDate } = await complete(postponed.id)
  expect(days(postponed.planDate, newDate)).toBe(15)
  expect((await planOf(postponed.deviceName)).planDate).toBe(newDate)

  await complete(cancelled.id)
  const next = await planOf(cancelled.deviceName)
  expect(days(cancelled.planDate, next.planDate)).toBe(cancelled.maintainPeriod)
  expect(next.lastFinishDate).toBe(cancelled.lastFinishDate)

  const { deviceName } = orders[0]
  const yesterday = dateInDays(-1)
  await ask('linguodong', '/maintainWorkOrderReport/api/saveExecutionOrder', {
    ...orders[0],
    finishDate: yesterday,
    wetherSubmit: true,
  })
  await complete(orders[0].id)
  const done = await planOf(deviceName)
  // 8000 running hours, 18.5 per day.
  expect([done.lastFinishDate, days(done.lastFinishDate, done.planDate)]).toEqual([yesterday, 432])
})

test('lists only documents of its own ship for a ship account, and sends it the approved quantities', async () => {
  const app = createApp()
  const ask = newClient(app)
  const lists = app.routes
    .filter(({ method, path }) => method === 'GET' && /^\/pb\/.*(page|list)/i.test(path))
    .map(({ path }) => path.slice('/pb'.length))
    // Crew documents and meeting records belong to the whole company.
    .filter((path) => !/crew(?!SeafarerInfo|OnBoard)|meeting/i.test(path))
  const others = []
  for (const path of new Set(lists)) {
    const rows = (await ask('linguodong', `${path}?pageSize=500`))?.records ?? []
    if (rows.some(({ vesselId = '' }) => vesselId && vesselId !== 'lancang7')) others.push(path)
  }
  expect(others).toEqual([])

  const id = 'oil-apply-approve'
  const detail = `/oilApply/query/getOilApplyDetail?oilBunkeringApplyId=${id}`
  const application = await ask('chenlixin', detail)
  application.oilDetails[0].approvalNumber = 900
  await ask('chenlixin', '/oilApply/api/saveOilApply', application)
  for (const username of ['chenlixin', 'gaomingyuan']) {
    const { taskId } = await ask(username, detail)
    await ask(username, '/workflow/api/handle', { taskId, approved: true, auditMind: '' })
  }
  const { records } = await ask('linguodong', '/noticeNews/query/noticeNews')
  const contents = records.map((message: { messageContent: string }) => message.messageContent)
  expect(contents).toContain('Lancang 7: Very low sulphur fuel oil 900 t, Marine gas oil 80 t')
})
