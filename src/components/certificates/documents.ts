import { defineScreen } from '../common/frames/defineScreen'
import CertificateDetail from './CertificateDetail.vue'
import { companyCertificate, shipCertificate } from './details'

export const CertDetail = defineScreen(CertificateDetail, { kind: shipCertificate })
export const CorporationCharterDetail = defineScreen(CertificateDetail, { kind: companyCertificate })
