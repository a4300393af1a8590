import type { Area } from '../../area.ts'

export const cloudDisk: Area[] = []
