import { computed } from 'vue'
import { appendix } from '../../../api/files'
import { dataOrUndefined, withoutErrorDialog } from '../../../api/request'
import { countCommaSeparated } from '../../../utils/files'
import { useLookup } from './useLookup'

/**
 * Counts the comma-separated attachment ids. If some files may have been deleted, the server is asked how many exist.
 */
export function useFileCount(props: { ids?: string | null; mayBeDeleted?: boolean }) {
  const query = computed(() => (props.mayBeDeleted && props.ids ? { appendixIds: props.ids } : undefined))
  const existing = useLookup(
    () => query.value,
    async (ids) => (await dataOrUndefined(withoutErrorDialog(() => appendix.getFileList(ids))))?.length,
  )
  return computed(() => existing.value ?? countCommaSeparated(props.ids))
}
