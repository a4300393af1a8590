import type { Context, Hono } from 'hono'
import { cors } from 'hono/cors'
import { getMimeType } from 'hono/utils/mime'
import { ApiError, rowsIn, text } from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import type { Appendix } from '../../fleet/files.ts'
import type { Fleet } from '../../fleet/index.ts'

const shown = /^image\/(png|jpeg|gif|bmp|webp)$|^application\/pdf$/

const originOf = (context: Context) => new URL(context.req.url).origin
const pathOf = (context: Context) => decodeURIComponent(new URL(context.req.url).pathname)

/**
 * Attachments, the file server and the object store. A file stands at the server's root under the path that its record
 * names, and so does what was put into the store.
 */
export function serveFiles(app: Hono, endpoints: Endpoints, { files }: Fleet) {
  endpoints.post('/appendix/api/uploadFiles', async ({ fileName }) => {
    if (!(fileName instanceof File)) throw new ApiError('FILE_001', '没有收到文件')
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
    // Pictures and papers are shown where they are asked for. Anything else, such as a drawing, may hold scripts.
    const use = shown.test(type) ? 'inline' : 'attachment'
    const headers = {
      'Content-Type': type,
      'Content-Disposition': use,
      'X-Content-Type-Options': 'nosniff',
    }
    return bytes && new Response(bytes, { headers })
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
