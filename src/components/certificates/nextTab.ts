import { readJson, removeStored, writeJson } from '../../utils/storage'

const key = 'cert-detail-active'

/** After a survey form the certificate that is opened next shows its surveys first. */
export const showSurveysNext = () => writeJson(key, 1)

/** The tab to show, as its place among the others; it is told once. */
export function takeNextTab() {
  const place = readJson<number>(key)
  removeStored(key)
  return place
}
