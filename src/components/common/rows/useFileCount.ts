import { computed } from 'vue'
import { appendix } from '../../../api/files'
import { dataOrUndefined } from '../../../api/request'
import { countCommaSeparated } from '../../../utils/files'
import { useLookup } from './useLookup'

/** How many attachments the comma-separated ids stand for. Where some may be gone, the server is asked. */
export function useFileCount(cell: { ids?: string | null; mayBeDeleted?: boolean }) {
  const asked = computed(() => (cell.mayBeDeleted && cell.ids ? { appendixIds: cell.ids } : undefined))
  const there = useLookup(
    () => asked.value,
    async (ids) => (await dataOrUndefined(appendix.getFileList(ids)))?.length,
  )
  return computed(() => there.value ?? countCommaSeparated(cell.ids))
}
