export { default as returnReason } from './ApplicationDecision.vue'
export { default as AuditOpinion } from './AuditOpinion.vue'
export { default as FilePage } from './FilePage.vue'
export { default as ReturnReason } from './ReturnReason.vue'
