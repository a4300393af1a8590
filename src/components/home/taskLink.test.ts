import { beforeEach, expect, it, vi } from 'vitest'
import type { Component } from 'vue'
import { type RouteName, routes } from '../../routes'
import { businessCodeRoutes, taskLink } from './taskLink'

const open = vi.hoisted(() => vi.fn())
vi.mock('../../app/visits', async (original) => ({ ...(await original<object>()), open }))
const notify = vi.hoisted(() => vi.fn())
vi.mock('vant', async (original) => ({ ...(await original<object>()), showNotify: notify }))
beforeEach(() => {
  vi.clearAllMocks()
})

const areas = import.meta.glob<Record<string, Component & { props?: object }>>('../*/index.ts')
const statuses = ['NEED_HANDLE', 'RETURN']

it.each(Object.keys(businessCodeRoutes))(
  '%s opens a screen that takes its document',
  async (businessCode) => {
    for (const noticeTaskStatus of statuses) {
      taskLink({ businessCode, businessId: 'document', noticeTaskStatus })
      const [name, args] = open.mock.lastCall as [RouteName, Record<string, unknown>]
      expect(routes).toHaveProperty(name)
      const screen = (await areas[`../${routes[name][1]}/index.ts`]?.())?.[name]
      // A screen that isn't built yet takes nothing.
      if (screen) expect(Object.keys(screen.props ?? {})).toEqual(expect.arrayContaining(Object.keys(args)))
    }
  },
)

it.each([
  ['PURCHASE-MA-PURCHAS', 'NEED_HANDLE', ['materialPurchaseDetail', { purchaseId: '7' }]],
  ['CERTIFICATE-SURVEYDELAY', 'NEED_HANDLE', ['CertCheckComplete', { surveyId: '7' }]],
  ['REPAIR-VOYAGE-APPL', 'NEED_HANDLE', ['applyForm', { parentsType: 'hx', id: '7' }]],
  ['MAINTAIN-CHECKREPORT', 'TO_BE_MORE', ['MaintainCheckEdit', { id: '7' }]],
  ['SPAREPART-SP-APPL', 'RETURN', ['SparesApplyEdit', { id: '7' }]],
  ['SPAREPART-SP-APPL', 'NEED_HANDLE', ['SparesApplyDetail', { id: '7' }]],
  ['ISM_FOLLOWTHETAPE', 'NEED_HANDLE', ['systemPhotoUploadList', {}]],
])('%s with status %s opens %j', (businessCode, noticeTaskStatus, opened) => {
  taskLink({ businessCode, businessId: '7', noticeTaskStatus })
  expect(open.mock.calls).toEqual([opened])
})

it('opens nothing for unknown codes, and sends feedback on spare parts to the computer', () => {
  for (const businessCode of [null, '', 'constructor', 'NEWER-THAN-THIS-CLIENT']) taskLink({ businessCode })
  expect(notify).not.toHaveBeenCalled()
  taskLink({ businessCode: 'SPAREPART-FB-ADD', businessId: '7' })
  expect(notify).toHaveBeenCalledTimes(1)
  expect(open).not.toHaveBeenCalled()
})
