import type { Area } from '../../area.ts'

export const waste: Area[] = []
