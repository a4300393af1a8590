import type { UploaderFileListItem } from 'vant'
import { byLanguage } from '../../../i18n'
import { showAlert } from '../steps/dialogs'

/** Returns the first `limit` of the picked files, and tells the user if there were more. */
export function limitPickedFiles(limit: number, picked: UploaderFileListItem | UploaderFileListItem[]) {
  const files = [picked].flat().flatMap(({ file }) => file ?? [])
  if (files.length > limit)
    showAlert(
      byLanguage(
        `选择了 ${files.length} 个文件，只添加了前 ${limit} 个。`,
        `Of the ${files.length} files only the first ${limit} were added.`,
      ),
    )
  return files.slice(0, limit)
}
