const images = ['png', 'jpg', 'jpeg', 'bmp', 'gif']

/** What stands after the last point of a name; the whole name when it has none. */
export const extensionOf = (name: string) => name.slice(name.lastIndexOf('.') + 1)

export const isImage = (name: unknown) => typeof name === 'string' && images.includes(extensionOf(name))

/**
 * A stored path as part of an address. Names such as "1#主机 50%.png" or "why?.png" are usual aboard: a "?" with an ending
 * behind it belongs to the name. Only what stands in the object store has an address for its path already.
 */
export function pathInAddress(path: string) {
  const way = path.replaceAll('\\', '/')
  return /^\/?saas\//.test(way)
    ? way
    : way.replace(/[%# ]|\?(?![\w-]+=)|\?(?=.*\.\w*[a-z]\w*$)/gi, encodeURIComponent)
}

/** The name of the file that stands at an address. */
export function nameInAddress(address: string) {
  const name = address.slice(address.lastIndexOf('/') + 1).split('?')[0]
  try {
    return decodeURIComponent(name)
  } catch {
    return name
  }
}

const units = ['B', 'KB', 'MB', 'GB', 'TB']

/** The bytes that a text such as "12.50KB" stands for. */
export function sizeTextToBytes(text: string) {
  if (text.length <= 1) return 0
  const power = units.indexOf(text.slice(-2))
  return power > 0 ? Number(text.slice(0, -2)) * 1024 ** power : Number(text.slice(0, -1))
}

export const uuid = () =>
  '10000000-1000-4000-8000-100000000000'.replace(/[018]/g, (place) =>
    // crypto.randomUUID needs a secure page, which a ship's own server may not offer.
    (Number(place) ^ (crypto.getRandomValues(new Uint8Array(1))[0] & (15 >> (Number(place) / 4)))).toString(
      16,
    ),
  )

/** How many ids a comma-separated text holds. A single one may come as a number. */
export const countCommaSeparated = (ids?: string | number | null) => (ids ? String(ids).split(',').length : 0)
