import { getDocument, PDFWorker } from 'pdfjs-dist/legacy/build/pdf.mjs'
import workerUrl from 'pdfjs-dist/legacy/build/pdf.worker.mjs?worker&url'
import { withTimeout } from '../../async'
import { fetchChunkFile } from '../../chunks'
import { isIphone } from '../../platform/nativeApp'

/** The URL of files that PDF.js loads when a PDF needs them: Chinese encodings, standard fonts, image decoders. */
const assetsUrl = new URL(import.meta.env.DEV ? '/node_modules/pdfjs-dist/' : 'pdf/', document.baseURI).href

/**
 * Starts to load a PDF. Of a large file, only the parts for the rendered pages are requested. `onProgress` is called
 * whenever a part arrives.
 */
export async function loadPdf(url: string, onProgress: () => void) {
  const { href } = new URL(workerUrl, document.baseURI)
  await fetchChunkFile(href)
  const pdfWorker = new Worker(href, { type: 'module' })
  pdfWorker.addEventListener('message', onProgress)
  const loadingTask = getDocument({
    url,
    worker: PDFWorker.create({ port: pdfWorker }),
    cMapUrl: `${assetsUrl}cmaps/`,
    standardFontDataUrl: `${assetsUrl}standard_fonts/`,
    wasmUrl: `${assetsUrl}wasm/`,
    iccUrl: `${assetsUrl}iccs/`,
    disableAutoFetch: true,
    disableStream: true,
    // PDF.js first loads a chunk for each page. At the default size, a scan of 50 pages takes minutes on a slow link.
    rangeChunkSize: 2 ** 14,
    // The native iPhone app ignores range requests: it always returns the whole file.
    disableRange: isIphone,
    isEvalSupported: false,
  })
  const destroy = loadingTask.destroy.bind(loadingTask)
  // `destroy` waits for parts that may never arrive. Until the worker is terminated, it keeps its memory.
  loadingTask.destroy = () =>
    withTimeout(destroy(), 5000)
      .catch(() => {})
      .finally(() => pdfWorker.terminate())
  return loadingTask
}
