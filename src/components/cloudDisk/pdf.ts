import { GlobalWorkerOptions, getDocument } from 'pdfjs-dist/legacy/build/pdf.mjs'
import worker from 'pdfjs-dist/legacy/build/pdf.worker.mjs?worker&url'
import { onIphone } from '../../platform/container'

GlobalWorkerOptions.workerSrc = worker

/** Where the reader finds what only some files need: Chinese encodings, common fonts, decoders of scanned pages. */
const parts = new URL(import.meta.env.DEV ? '/node_modules/pdfjs-dist/' : 'pdf/', document.baseURI).href

/** Begins to read a PDF; of a large one only the pages that are drawn. */
export const readPdf = (url: string) =>
  getDocument({
    url,
    cMapUrl: `${parts}cmaps/`,
    standardFontDataUrl: `${parts}standard_fonts/`,
    wasmUrl: `${parts}wasm/`,
    iccUrl: `${parts}iccs/`,
    disableAutoFetch: true,
    disableStream: true,
    // An iPhone's container hands over the whole file, whatever part it is asked for.
    disableRange: onIphone,
    isEvalSupported: false,
  })
