const images = ['png', 'jpg', 'jpeg', 'bmp', 'gif']

/** The part after the last dot; the whole name if it has no dot. */
export const extensionOf = (name: string) => name.slice(name.lastIndexOf('.') + 1)

export const isImage = (name: unknown) => typeof name === 'string' && images.includes(extensionOf(name))

/**
 * Encodes a stored path for a URL. File names such as "1#主机 50%.png" or "why?.png" are common: a "?" followed by a file
 * extension belongs to the name. Paths in the object store ("saas/…") are encoded already.
 */
export function encodePath(path: string) {
  const normalized = path.replaceAll('\\', '/')
  return /^\/?saas\//.test(normalized)
    ? normalized
    : normalized.replace(/[%# ]|\?(?![\w-]+=)|\?(?=.*\.\w*[a-z]\w*$)/gi, encodeURIComponent)
}

/** The decoded file name in a URL. */
export function fileNameInUrl(url: string) {
  const name = url.slice(url.lastIndexOf('/') + 1).split('?')[0]
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

const units = ['B', 'KB', 'MB', 'GB', 'TB']

/** Converts a text such as "12.50KB". */
export function sizeTextToBytes(text: string) {
  if (text.length <= 1) return 0
  const power = units.indexOf(text.slice(-2))
  return power > 0 ? Number(text.slice(0, -2)) * 1024 ** power : Number(text.slice(0, -1))
}

export const uuid = () =>
  '10000000-1000-4000-8000-100000000000'.replace(/[018]/g, (digit) =>
    // `crypto.randomUUID` needs HTTPS, which a ship's own server may not have.
    (Number(digit) ^ (crypto.getRandomValues(new Uint8Array(1))[0] & (15 >> (Number(digit) / 4)))).toString(
      16,
    ),
  )

/** The server may send a single id as a number. */
export const countCommaSeparated = (ids?: string | number | null) => (ids ? String(ids).split(',').length : 0)
