import { readJson, removeStored, writeJson } from '../../utils/storage'

const key = 'cert-detail-active'

/** The next certificate that is opened shows the tab with its surveys first. */
export const showSurveysNext = () => writeJson(key, 1)

/** Returns the index of the tab to show first, and forgets it. */
export function takeNextTab() {
  const index = readJson<number>(key)
  removeStored(key)
  return index
}
