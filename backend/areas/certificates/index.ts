import { parameters } from './parameters.ts'

export const certificates = [parameters]
