import type { Context, Hono } from 'hono'
import { cors } from 'hono/cors'
import { getMimeType } from 'hono/utils/mime'
import { ApiError, rowsIn, text } from '../../answers.ts'
import type { Endpoints } from '../../area.ts'
import type { Appendix } from '../../fleet/files.ts'
import type { Fleet } from '../../fleet/index.ts'

const inlineTypes = /^image\/(png|jpeg|gif|bmp|webp)$|^application\/pdf$/

const originOf = (context: Context) => new URL(context.req.url).origin
const pathOf = (context: Context) => decodeURIComponent(new URL(context.req.url).pathname)

/**
 * Attachments, the file server and the object store. The URL of a file is the server's root and the path in its record.
 */
export function serveFiles(app: Hono, endpoints: Endpoints, { files }: Fleet) {
  endpoints.post('/appendix/api/uploadFiles', async ({ fileName }) => {
    if (!(fileName instanceof File)) throw new ApiError('FILE_001', '没有收到文件')
    return files.store(fileName.name, new Uint8Array(await fileName.arrayBuffer()))
  })
  endpoints.post('/appendix/api/saveFiles', ({ newAppendixs, oldAppendixIds }) => {
    files.remove(text(oldAppendixIds).split(','))
    return rowsIn<Appendix>(newAppendixs).map(files.save)
  })
  endpoints.get('/appendix/query/getFileList', ({ appendixIds }) => files.withIds(text(appendixIds)))

  const fileResponse = (path: string) => {
    const bytes = files.read(path)
    const type = getMimeType(path) ?? 'application/octet-stream'
    // Only images and PDFs open in the browser. Other files, such as SVG drawings, may contain scripts.
    const disposition = inlineTypes.test(type) ? 'inline' : 'attachment'
    const headers = {
      'Content-Type': type,
      'Content-Disposition': disposition,
      'X-Content-Type-Options': 'nosniff',
    }
    return bytes && new Response(bytes, { headers })
  }
  endpoints.get('/appendix/api/singleDownLoadFile', ({ appendixId }) =>
    fileResponse(files.byId(appendixId).appendixPath),
  )

  endpoints.get('/system/query/getComanyMgrUrl', (_query, _account, context) => ({
    pcUrl: originOf(context),
  }))
  endpoints.get('/file/query/accessConfig', (_query, _account, context) => ({
    bucket: 'navora',
    endpoint: originOf(context),
  }))
  endpoints.get('/file/query/interimCredentials', () => ({
    accessKeyId: 'sample',
    accessKeySecret: 'sample',
    securityToken: 'sample',
  }))

  // The object store's library puts the name of the bucket before the host name.
  app.use('/saas/*', cors())
  app.put('/saas/*', async (context) => {
    files.write(pathOf(context), new Uint8Array(await context.req.arrayBuffer()))
    return context.body(null)
  })
  // The client requests portraits below the URL of the API.
  app.get(
    '*',
    async (context, next) => fileResponse(pathOf(context).replace(/^\/pb(?=\/files\/)/, '')) ?? next(),
  )
}
