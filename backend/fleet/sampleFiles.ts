import { crc32, deflateSync } from 'node:zlib'

// Small valid files of the usual types, generated so that the repository contains no binary files.

const uint32 = (value: number) => {
  const bytes = Buffer.alloc(4)
  bytes.writeUInt32BE(value)
  return bytes
}

/** The colour of a pixel in a picture of a ship at dusk. The coordinates are between 0 and 1. */
function dusk(x: number, y: number) {
  const hull = y > 0.55 && y < 0.67 && x > 0.1 + y * 0.2 && x < 1 - y * 0.3
  const bridge = y > 0.4 && y <= 0.55 && x > 0.24 && x < 0.32
  if (hull || bridge) return [31, 45, 71]
  return y < 0.63 ? [170 + 120 * y, 140 + 80 * y, 200 - 60 * y] : [40, 120 - 60 * y, 160 - 40 * y]
}

/** Creates a PNG file. */
export function picture(width: number, height: number) {
  const line = 1 + 3 * width
  const pixels = Buffer.alloc(line * height)
  for (let y = 0; y < height; y++)
    for (let x = 0; x < width; x++) pixels.set(dusk(x / width, y / height), line * y + 1 + 3 * x)

  const chunk = (type: string, data: Buffer) => {
    const body = Buffer.concat([Buffer.from(type), data])
    return Buffer.concat([uint32(data.length), body, uint32(crc32(body))])
  }
  const eightBitColours = [8, 2, 0, 0, 0]
  return Buffer.concat([
    Buffer.from('\x89PNG\r\n\x1a\n', 'latin1'),
    chunk('IHDR', Buffer.concat([uint32(width), uint32(height), Buffer.from(eightBitColours)])),
    chunk('IDAT', deflateSync(pixels)),
    chunk('IEND', Buffer.alloc(0)),
  ])
}

/** Creates a PDF file with a line of text on each page. */
export function pdf(...pages: string[]) {
  const pageAt = (index: number) => 4 + 2 * index
  const kids = pages.map((_page, index) => `${pageAt(index)} 0 R`).join(' ')
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${kids}] /MediaBox [0 0 595 842] >>`,
    '<< /Type /Font /Subtype /Type1 /BaseFont /Helvetica >>',
    ...pages.flatMap((words, index) => {
      const content = `BT /F1 24 Tf 72 740 Td (${words}) Tj ET`
      const resources = `/Resources << /Font << /F1 3 0 R >> >> /Contents ${pageAt(index) + 1} 0 R`
      return [
        `<< /Type /Page /Parent 2 0 R ${resources} >>`,
        `<< /Length ${content.length} >>\nstream\n${content}\nendstream`,
      ]
    }),
  ]
  let file = '%PDF-1.4\n'
  const offsets = objects.map((object, index) => {
    const offset = String(file.length).padStart(10, '0')
    file += `${index + 1} 0 obj\n${object}\nendobj\n`
    return `${offset} 00000 n \n`
  })
  const size = objects.length + 1
  const index = `xref\n0 ${size}\n0000000000 65535 f \n${offsets.join('')}`
  return Buffer.from(
    `${file}${index}trailer\n<< /Size ${size} /Root 1 0 R >>\nstartxref\n${file.length}\n%%EOF\n`,
  )
}

/** An HTML table. Word and Excel open it as a `.doc` or `.xls` file. */
const table = Buffer.from(
  `<meta charset="utf-8"><h1>测量记录</h1><table border="1">
<tr><th>气缸</th><th>缸套内径 (mm)</th><th>磨损 (mm)</th></tr>
<tr><td>1</td><td>500.42</td><td>0.42</td></tr>
<tr><td>2</td><td>500.38</td><td>0.38</td></tr>
</table>`,
)

export const sampleFiles: { [extension: string]: Buffer } = {
  png: picture(480, 320),
  pdf: pdf('Inspection record, page 1', 'Inspection record, page 2'),
  txt: Buffer.from('现场情况说明：设备运转正常，无异常声响。\n'),
  doc: table,
  xls: table,
}
