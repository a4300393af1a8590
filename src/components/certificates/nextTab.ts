import { forget, store, stored } from '../../utils/storage'

const key = 'cert-detail-active'

/** After a survey form the certificate that is opened next shows its surveys first. */
export const showSurveysNext = () => store(key, 1)

/** The tab to show, as its place among the others; it is told once. */
export function takeTab() {
  const place = stored<number>(key)
  forget(key)
  return place
}
