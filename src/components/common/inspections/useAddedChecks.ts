import type { InspectionReport } from '../../../api/maintenance'
import { rowsOf } from '../../../api/request'
import type { LoadedRecord } from '../documents/useRecord'
import { useSharedRecord } from '../documents/useSharedRecord'

/**
 * The checks that the user adds to a report. The server names them when it is saved, and may then no longer tell them
 * from the others: as long as the form is open they stay theirs to correct.
 */
export function useAddedChecks(
  record: LoadedRecord<InspectionReport>,
  follow: (id: string) => Promise<unknown>,
) {
  const groups = () => rowsOf(record.data?.detailInfoList)
  return {
    mergeServerChanges: useSharedRecord(record),
    areNew: () => groups().some((group) => rowsOf(group.detailList).some((check) => !check.id)),
    async follow(id: string) {
      const sent = groups()
      await follow(id)
      for (const [place, group] of groups().entries()) {
        const { isNewAdd, detailList } = sent[place] ?? {}
        const own = rowsOf(detailList).flatMap((check) => (check.isNewAdd ? check.checkContent : []))
        if (isNewAdd) group.isNewAdd = true
        for (const check of rowsOf(group.detailList))
          if (own.includes(check.checkContent)) check.isNewAdd = true
      }
    },
  }
}
