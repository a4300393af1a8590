export { default as PrivacyProtocol } from './PrivacyProtocol.vue'
export { default as UserProtocal } from './UserProtocal.vue'
