import type { InspectionReport } from '../../../api/maintenance'
import { rowsOf } from '../../../api/request'
import type { LoadedRecord } from '../documents/useRecord'
import { useSharedRecord } from '../documents/useSharedRecord'

/**
 * Handles the checks that the user adds to a report. Once saved, they may come back from the server without `isNewAdd`.
 * It is restored after each reload, so that the user can still edit them while the form is open.
 */
export function useAddedChecks(
  record: LoadedRecord<InspectionReport>,
  reload: (id: string) => Promise<unknown>,
) {
  const groups = () => rowsOf(record.data?.detailInfoList)
  const sharedRecord = useSharedRecord(record)
  return {
    // A new report isn't on the server yet.
    sharedRecord: {
      ...sharedRecord,
      merge: async () => (record.data?.id ? sharedRecord.merge() : undefined),
    },
    hasNew: () => groups().some((group) => rowsOf(group.detailList).some((check) => !check.id)),
    async reload(id: string) {
      const sentGroups = groups()
      await reload(id)
      for (const [index, group] of groups().entries()) {
        const { isNewAdd, detailList } = sentGroups[index] ?? {}
        const addedContents = rowsOf(detailList).flatMap((check) =>
          check.isNewAdd ? check.checkContent : [],
        )
        if (isNewAdd) group.isNewAdd = true
        for (const check of rowsOf(group.detailList))
          if (addedContents.includes(check.checkContent)) check.isNewAdd = true
      }
    },
  }
}
