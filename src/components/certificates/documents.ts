import { screenOf } from '../common/frames/screenOf'
import CertificateDetail from './CertificateDetail.vue'
import { companyCertificate, shipCertificate } from './details'

export const CertDetail = screenOf(CertificateDetail, { kind: shipCertificate })
export const CorporationCharterDetail = screenOf(CertificateDetail, { kind: companyCertificate })
