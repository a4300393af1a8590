import type { Area } from '../../area.ts'

export const certificates: Area[] = []
