import { companyCertificates } from './companyCertificates.ts'
import { parameters } from './parameters.ts'
import { shipCertificates } from './shipCertificates.ts'

export const certificates = [parameters, shipCertificates, companyCertificates]
