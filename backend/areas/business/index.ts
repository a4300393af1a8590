import type { Area } from '../../area.ts'

export const business: Area[] = []
