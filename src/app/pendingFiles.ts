import { type AppendixRecord, appendix } from '../api/files'
import { store, stored } from './storage'

/**
 * What is left of a record's attachments after the user has deleted some on the attachment page. It waits there for
 * the record that opened the page, and for no other; nothing left is an answer too.
 */
export const leaveFiles = (owner: string, files: AppendixRecord[]) => store('upFile', { owner, files })

/** Saves what was left for a record as its own and gives the new ids; nothing when nothing was deleted. */
export async function takeFiles(
  owner: string,
  own: Pick<AppendixRecord, 'appendixType' | 'fromTableName' | 'vesselId'>,
) {
  const left = stored<{ owner?: string; files?: AppendixRecord[] }>('upFile')
  if (!left?.files || left.owner !== owner) return
  const newAppendixs = left.files.map((file) => ({ ...file, ...own }))
  const ids = newAppendixs.length ? ((await appendix.saveFiles({ newAppendixs })).data ?? []) : []
  store('upFile', [])
  return ids.join()
}
