import type { SeafarerRecord } from '../../api/account'
import { appendix } from '../../api/files'
import { dataOrUndefined, withoutErrorDialog } from '../../api/request'
import { encodePath } from '../../utils/files'
import { GLOBAL } from '../../utils/global'
import { useLookup } from '../common/rows/useLookup'

/** Loads the URL of a person's photo. */
export const usePhoto = (person: () => SeafarerRecord | undefined) =>
  useLookup(person, async ({ seafarerHeadimgAddress }) => {
    if (!seafarerHeadimgAddress) return
    const files = await dataOrUndefined(
      withoutErrorDialog(() => appendix.getFileList({ appendixIds: seafarerHeadimgAddress })),
    )
    const path = files?.[0]?.appendixPath
    return path ? GLOBAL.imageLinkUrl + encodePath(path) : undefined
  })
