export { default as MaintainHome } from './MaintainHome.vue'
export { default as MaintainReport } from './MaintainReport.vue'
export { default as maintenanceAddReport } from './maintenanceAddReport.vue'
export { default as maintenanceReportList } from './maintenanceReportList.vue'
