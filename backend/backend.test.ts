// @vitest-environment node
import { expect, test } from 'vitest'
import { createApp } from './app.ts'
import { newFleet } from './fleet/index.ts'
import type { Standing } from './fleet/workflow.ts'
import { inLanguage } from './words.ts'

test('a document goes from one approver to the next, and back to who applied when it is returned', () => {
  const { workflow, histories, tasks, person } = newFleet()
  const [first, second, applicant] = ['chenlixin', 'gaomingyuan', 'linguodong'].map(person)
  const standings: Standing[] = []
  const application = {
    businessKey: 'purchase-sp-bill',
    businessCode: 'PURCHASE-SP-BILL',
    title: '备件结算单',
    content: '分油机备件一批',
    by: 'linguodong',
    steps: ['chenlixin', 'gaomingyuan'],
    moved: (standing: Standing) => standings.push(standing),
  }
  const holders = () => tasks.of('PURCHASE-SP-BILL').map((task) => [task.username, task.noticeTaskStatus])
  const agreed = { approved: true, auditMind: '同意', needReapply: true }

  workflow.start(application)
  const taskId = workflow.taskFor('purchase-sp-bill', first)
  expect(workflow.taskFor('purchase-sp-bill', second)).toBe('')
  expect(() => workflow.decide(taskId, second, agreed)).toThrow()
  workflow.decide(taskId, first, agreed)
  expect(() => workflow.decide(taskId, first, agreed)).toThrow()
  expect(holders()).toEqual([['gaomingyuan', 'NEED_HANDLE']])

  const returned = { approved: false, auditMind: '请补充发票', needReapply: true }
  workflow.decide(workflow.taskFor('purchase-sp-bill', second), second, returned)
  expect(holders()).toEqual([['linguodong', 'RETURN']])
  expect(workflow.taskFor('purchase-sp-bill', applicant)).toBe('')

  workflow.start({ ...application, approvals: 2 })
  expect(holders()).toEqual([])
  expect(standings).toEqual(['waiting', 'waiting', 'returned', 'waiting', 'waiting', 'approved'])
  const opinions = histories.approvalsOf('purchase-sp-bill').map((row) => inLanguage('zh', row.auditMind))
  expect(opinions).toEqual(['同意', '同意', '请补充发票', '同意'])
})

test('an attachment is stored, listed and served to who is logged in, by one server alone', async () => {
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
  const served = await app.request(`http://ship.example/${files[0].appendixPath}`)
  expect(await served.text()).toBe('缸套磨损 0.42 毫米')

  const elsewhere = await createApp().request(list, { headers: { Cookie } })
  expect(elsewhere.status).toBe(401)
  expect((await elsewhere.json()).code).toBe(401)
})
