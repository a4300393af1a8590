import type { CertificateRecord } from '../../api/certificates'

/** The server sends the flag as a number or as text. */
export const neverExpires = ({ usefulLife }: CertificateRecord) => String(usefulLife) === '1'
