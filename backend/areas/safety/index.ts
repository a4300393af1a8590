import type { Area } from '../../area.ts'

export const safety: Area[] = []
