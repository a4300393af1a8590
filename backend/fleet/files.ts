import { byId } from '../answers.ts'
import { timeHoursAgo } from '../dates.ts'
import { inLanguage } from '../words.ts'
import { sampleFiles } from './sampleFiles.ts'

export interface Appendix {
  appendixName: string
  appendixPath: string
  appendixSize: string
  /** The client's id for the file before it is saved. */
  uid?: string
}
type SavedAppendix = Appendix & { appendixId: string; createDate: string; compId: string }

/** The contents of all files by their paths, and the attachments, whose ids are in the records. */
export function newFiles(compId: string) {
  const contents = new Map<string, Uint8Array<ArrayBuffer>>()
  let saved: SavedAppendix[] = []
  let count = 0

  const files = {
    /** Returns the content. Leading slashes of the path are ignored. */
    read: (path: string) => contents.get(path.replace(/^\/+/, '')),
    write(path: string, bytes: Uint8Array) {
      contents.set(path.replace(/^\/+/, ''), new Uint8Array(bytes))
    },
    /** Stores an uploaded file under a unique path that ends in its name. */
    store(appendixName: string, bytes: Uint8Array): Appendix {
      const appendixPath = `files/${++count}/${inLanguage('zh', appendixName).replace(/[\\/]/g, '_')}`
      files.write(appendixPath, bytes)
      return { appendixName, appendixPath, appendixSize: `${(bytes.length / 1024).toFixed(2)}KB` }
    },
    /** Saves an attachment and returns its id. It is the same id when the client repeats a request. */
    save({ appendixName, appendixPath, appendixSize, uid }: Appendix) {
      const existing = saved.find((file) => uid && file.uid === uid && file.appendixPath === appendixPath)
      if (existing) return existing.appendixId
      const appendixId = `appendix-${++count}`
      saved.push({
        appendixId,
        appendixName,
        appendixPath,
        appendixSize,
        uid,
        createDate: timeHoursAgo(),
        compId,
      })
      return appendixId
    },
    remove(ids: string[]) {
      saved = saved.filter((file) => !ids.includes(file.appendixId))
    },
    /** Returns the attachments of a comma-separated list of ids, in its order. */
    withIds: (ids: string) =>
      ids.split(',').flatMap((id) => saved.find((file) => file.appendixId === id) ?? []),
    byId: (id: unknown) => byId(saved, id, 'appendixId'),

    /** Stores a file, saves it as an attachment and returns its id. */
    add: (name: string, bytes: Uint8Array) => files.save(files.store(name, bytes)),
    /** Adds a sample file for each name, by its extension. Returns the ids for the record, separated by commas. */
    addSamples: (...names: string[]) =>
      names
        .map((name) => files.add(name, sampleFiles[inLanguage('zh', name).split('.').at(-1) ?? '']))
        .join(),
  }
  return files
}
