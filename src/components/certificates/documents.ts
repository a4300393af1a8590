import { defineComponent, h } from 'vue'
import CertificateDetail from './CertificateDetail.vue'
import { type CertificateKind, companyCertificate, shipCertificate } from './details'

const detailOf = (kind: CertificateKind) =>
  defineComponent({
    needs: ['id', 'crtId'],
    props: { id: { type: String, required: true }, crtId: { type: String, required: true } },
    render() {
      return h(CertificateDetail, { kind, id: this.id, crtId: this.crtId })
    },
  })

export const CertDetail = detailOf(shipCertificate)
export const CorporationCharterDetail = detailOf(companyCertificate)
