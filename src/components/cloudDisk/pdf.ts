import { getDocument, PDFWorker } from 'pdfjs-dist/legacy/build/pdf.mjs'
import worker from 'pdfjs-dist/legacy/build/pdf.worker.mjs?worker&url'
import { withTimeout } from '../../async'
import { fetchChunkFile } from '../../chunks'
import { isIphone } from '../../platform/nativeApp'

/** Where the reader finds what only some files need: Chinese encodings, common fonts, decoders of scanned pages. */
const parts = new URL(import.meta.env.DEV ? '/node_modules/pdfjs-dist/' : 'pdf/', document.baseURI).href

/**
 * Begins to read a PDF; of a large one only the pages that are drawn. The reader lets itself be heard at each bit that
 * comes.
 */
export async function readPdf(url: string, heard: () => void) {
  const { href } = new URL(worker, document.baseURI)
  await fetchChunkFile(href)
  const thread = new Worker(href, { type: 'module' })
  thread.addEventListener('message', heard)
  const reading = getDocument({
    url,
    worker: PDFWorker.create({ port: thread }),
    cMapUrl: `${parts}cmaps/`,
    standardFontDataUrl: `${parts}standard_fonts/`,
    wasmUrl: `${parts}wasm/`,
    iccUrl: `${parts}iccs/`,
    disableAutoFetch: true,
    disableStream: true,
    // Before the first page it reads a bit around the record of each: a scan of fifty would be minutes on its way.
    rangeChunkSize: 2 ** 14,
    // An iPhone's container hands over the whole file, whatever part it is asked for.
    disableRange: isIphone,
    isEvalSupported: false,
  })
  const end = reading.destroy.bind(reading)
  // It would first wait for the parts that couldn't be fetched, with all that it holds.
  reading.destroy = () =>
    withTimeout(end(), 5000)
      .catch(() => {})
      .finally(() => thread.terminate())
  return reading
}
