import type { Context, Hono } from 'hono'
import { cors } from 'hono/cors'
import { getMimeType } from 'hono/utils/mime'
import type { Endpoints } from './answers.ts'
import { byId, Refusal, rowsIn, text } from './answers.ts'
import { time } from './dates.ts'
import type { Fleet } from './fleet.ts'
import { sampleFiles } from './sampleFiles.ts'

interface Appendix {
  appendixName: string
  appendixPath: string
  appendixSize: string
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
      const appendixPath = `files/${++count}/${appendixName.replace(/[^\p{L}\p{N}._-]/gu, '_')}`
      files.write(appendixPath, bytes)
      return { appendixName, appendixPath, appendixSize: `${(bytes.length / 1024).toFixed(2)}KB` }
    },
    save({ appendixName, appendixPath, appendixSize }: Appendix) {
      const appendixId = `appendix-${++count}`
      saved.push({ appendixId, appendixName, appendixPath, appendixSize, createDate: time(), compId })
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
      names.map((name) => files.add(name, sampleFiles[name.slice(name.lastIndexOf('.') + 1)])).join(),
  }
  return files
}

const originOf = (context: Context) => new URL(context.req.url).origin
const pathOf = (context: Context) => decodeURIComponent(new URL(context.req.url).pathname)

/**
 * Attachments, the file server and the object store. A file stands at the server's root under the path that its record
 * names, and so does what was put into the store.
 */
export function serveFiles(app: Hono, endpoints: Endpoints, { files }: Fleet) {
  endpoints.post('/appendix/api/uploadFiles', async ({ fileName }) => {
    if (!(fileName instanceof File)) throw new Refusal('FILE_001', '没有收到文件')
    return files.store(fileName.name, new Uint8Array(await fileName.arrayBuffer()))
  })
  endpoints.post('/appendix/api/saveFiles', ({ newAppendixs, oldAppendixIds }) => {
    files.forget(text(oldAppendixIds).split(','))
    return rowsIn<Appendix>(newAppendixs).map(files.save)
  })
  endpoints.get('/appendix/query/getFileList', ({ appendixIds }) => files.listed(text(appendixIds)))

  const contentOf = (path: string) => {
    const bytes = files.read(path)
    const type = getMimeType(path) ?? 'application/octet-stream'
    // Pictures are shown where they are asked for; anything else is there to be saved.
    const use = type.startsWith('image/') ? 'inline' : 'attachment'
    return bytes && new Response(bytes, { headers: { 'Content-Type': type, 'Content-Disposition': use } })
  }
  endpoints.get('/appendix/api/singleDownLoadFile', ({ appendixId }) =>
    contentOf(files.byId(appendixId).appendixPath),
  )

  endpoints.get('/system/query/getComanyMgrUrl', (_asked, _account, context) => ({
    pcUrl: originOf(context),
  }))
  endpoints.get('/file/query/accessConfig', (_asked, _account, context) => ({
    bucket: 'navora',
    endpoint: originOf(context),
  }))
  endpoints.get('/file/query/interimCredentials', () => ({
    accessKeyId: 'sample',
    accessKeySecret: 'sample',
    securityToken: 'sample',
  }))

  // The store's library puts the name of the bucket before that of the server.
  app.use('/saas/*', cors())
  app.put('/saas/*', async (context) => {
    files.write(pathOf(context), new Uint8Array(await context.req.arrayBuffer()))
    return context.body(null)
  })
  // Portraits are asked for below the address of the API.
  app.get(
    '*',
    async (context, next) => contentOf(pathOf(context).replace(/^\/pb(?=\/files\/)/, '')) ?? next(),
  )
}
