import { byId } from '../answers.ts'
import { timeHoursAgo } from '../dates.ts'
import { inLanguage } from '../words.ts'
import { sampleFiles } from './sampleFiles.ts'

export interface Appendix {
  appendixName: string
  appendixPath: string
  appendixSize: string
  /** What the client knows it by before it is saved. */
  uid?: string
}
type SavedAppendix = Appendix & { appendixId: string; createDate: string; compId: string }

/** All files, and the attachments that records name by their ids. */
export function newFiles(compId: string) {
  const contents = new Map<string, Uint8Array<ArrayBuffer>>()
  let saved: SavedAppendix[] = []
  let count = 0

  const files = {
    /** The bytes under a path; slashes before it don't matter. */
    read: (path: string) => contents.get(path.replace(/^\/+/, '')),
    write(path: string, bytes: Uint8Array) {
      contents.set(path.replace(/^\/+/, ''), new Uint8Array(bytes))
    },
    /** Stores a file that was sent, under a path of its own that keeps its name. */
    store(appendixName: string, bytes: Uint8Array): Appendix {
      const appendixPath = `files/${++count}/${inLanguage('zh', appendixName).replace(/[\\/]/g, '_')}`
      files.write(appendixPath, bytes)
      return { appendixName, appendixPath, appendixSize: `${(bytes.length / 1024).toFixed(2)}KB` }
    },
    /** Saves an attachment; one that comes again, since its answer was lost, keeps its id. */
    save({ appendixName, appendixPath, appendixSize, uid }: Appendix) {
      const known = saved.find((one) => uid && one.uid === uid && one.appendixPath === appendixPath)
      if (known) return known.appendixId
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
    forget(ids: string[]) {
      saved = saved.filter((one) => !ids.includes(one.appendixId))
    },
    /** The attachments of a comma-separated list of ids, in its order. */
    listed: (ids: string) => ids.split(',').flatMap((id) => saved.find((one) => one.appendixId === id) ?? []),
    byId: (id: unknown) => byId(saved, id, 'appendixId'),

    /** Attaches a file: its id goes into the list of ids that a record holds. */
    add: (name: string, bytes: Uint8Array) => files.save(files.store(name, bytes)),
    /** Attaches a sample for each name, by its ending, and gives the list of ids that a record holds. */
    samples: (...names: string[]) =>
      names
        .map((name) => files.add(name, sampleFiles[inLanguage('zh', name).split('.').at(-1) ?? '']))
        .join(),
  }
  return files
}
