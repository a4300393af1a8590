import { IconBooks, IconCamera, IconClipboardCheck, IconRefresh } from '@tabler/icons-vue'
import { txFileOperationInfo } from '../../api/system'
import { ownCompany } from '../../app/account'
import { defineScreen } from '../common/frames/defineScreen'
import SystemMenu, { type Entry, type PendingCount } from './SystemMenu.vue'

const systemMenu = (title: string, entries: Entry[]) => defineScreen(SystemMenu, { title, entries })

const pendingQuery = () => ({
  vesselId: '',
  deptId: '',
  statusFlag: '',
  createStartDate: '',
  createEndDate: '',
  fileTemplateType: '',
  pageSize: '',
  searchKeyword: '',
  currentPage: 0,
  searchType: '1',
  ...ownCompany(),
})
const changes: PendingCount = {
  right: 'IsmFileChangeLook',
  load: () => txFileOperationInfo.getFileOperationInfoWaitDealWithByPage(pendingQuery()),
}
const warnings = (query: () => object): PendingCount => ({
  right: 'IsmFileWarnLook',
  load: () => txFileOperationInfo.getFileOperationInfoWarnByPage(query()),
})
const circulating: PendingCount = {
  right: 'IsmFileFlowLook',
  load: () => txFileOperationInfo.selectFileOperationChangeInfoByPage({ searchType: '1' }),
}

export const systemHome = systemMenu('fun.funTXGL', [
  {
    title: 'systemModular.systenFile.file',
    icon: IconBooks,
    opens: 'systemFileHome',
    rights: [
      'IsmFileLook',
      'IsmFileChangeLook',
      'IsmFileChangeApprove',
      'IsmFileChangeDelete',
      'IsmFileChangeSend',
    ],
    pending: [changes],
  },
  {
    title: 'systemModular.systemFunction.function',
    icon: IconRefresh,
    opens: 'systemFunctionHome',
    pending: [warnings(pendingQuery), circulating],
  },
  {
    title: 'systemModular.systemSecurity.systemSecurity',
    icon: IconClipboardCheck,
    opens: 'systemSecurityHome',
    hiddenWithout: 'security',
  },
  {
    title: 'route.systemPhotoUpload',
    icon: IconCamera,
    opens: 'systemPhotoUploadList',
    hiddenWithout: 'followTheTape.review',
  },
])

export const systemFileHome = systemMenu('systemModular.systenFile.file', [
  { title: 'systemModular.systenFile.file', opens: 'systemList', rights: ['IsmFileLook'] },
  {
    title: 'systemModular.systenFile.fileChange',
    opens: 'fileChangeList',
    rights: ['IsmFileChangeLook'],
    pending: [changes],
  },
])

export const systemFunctionHome = systemMenu('systemModular.systemFunction.function', [
  { title: 'systemModular.systemFunction.myForm', opens: 'systemMyForm', rights: ['IsmMyFileLook'] },
  {
    title: 'systemModular.systemFunction.warn',
    opens: 'systemWran',
    rights: ['IsmFileWarnLook'],
    pending: [
      warnings(() => ({
        currentPage: 1,
        pageSize: '',
        orderColunm: '',
        order: '',
        searchKeyword: '',
        deptId: '',
        vesselId: '',
        createStartDate: '',
        createEndDate: '',
        ...ownCompany(),
      })),
    ],
  },
  {
    title: 'systemModular.systemFunction.roamForm',
    opens: 'systemCirculation',
    rights: ['IsmFileFlowLook'],
    pending: [circulating],
  },
  {
    title: 'systemModular.systemFunction.formFile',
    opens: 'reportArchiving',
    rights: ['IsmFileSavedLook'],
  },
])

export const systemSecurityHome = systemMenu('systemModular.systemSecurity.systemSecurity', [
  {
    title: 'systemModular.systemSecurity.onDutySelfInspection',
    opens: 'beOnDutySecurityList',
    hiddenWithout: 'selfInspection.review',
  },
  {
    title: 'systemModular.systemSecurity.shipSelfInspection',
    opens: 'shipSelfSecurityList',
    hiddenWithout: 'shipInspection.review',
  },
])
