/** Replaces `localStorage` until the client is closed, if that is full or blocked. */
const inMemory = new Map<string, string>()

export function readText(key: string) {
  try {
    return inMemory.get(key) ?? localStorage.getItem(key)
  } catch {
    return null
  }
}

export function removeStored(key: string) {
  inMemory.delete(key)
  try {
    localStorage.removeItem(key)
  } catch {
    // A blocked storage contains nothing.
  }
}

/** If there is no space, the old text is removed, so that it doesn't come back after a restart. */
export function writeText(key: string, text: string) {
  inMemory.delete(key)
  try {
    localStorage.setItem(key, text)
  } catch {
    removeStored(key)
    inMemory.set(key, text)
  }
}

/** Returns undefined if the value is missing or isn't JSON. */
export function readJson<Value>(key: string): Value | undefined {
  try {
    return JSON.parse(readText(key) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

export const writeJson = (key: string, value: unknown) => writeText(key, JSON.stringify(value))
