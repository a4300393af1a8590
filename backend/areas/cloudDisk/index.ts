import { disk } from './disk.ts'

export const cloudDisk = [disk]
