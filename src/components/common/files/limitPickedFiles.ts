import type { UploaderFileListItem } from 'vant'
import { byLanguage } from '../../../i18n'
import { showAlert } from '../steps/dialogs'

/** The files that the user has picked, as many as there is room for. When that isn't all, they are told. */
export function limitPickedFiles(room: number, picked: UploaderFileListItem | UploaderFileListItem[]) {
  const files = [picked].flat().flatMap(({ file }) => file ?? [])
  if (files.length > room)
    showAlert(
      byLanguage(
        `选择了 ${files.length} 个文件，只添加了前 ${room} 个。`,
        `Of the ${files.length} files only the first ${room} were added.`,
      ),
    )
  return files.slice(0, room)
}
