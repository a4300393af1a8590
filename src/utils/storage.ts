/** What the phone's storage doesn't take, because it is full or forbidden. It lasts for this run. */
const inMemory = new Map<string, string>()

/** The text kept under a key. */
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
    // Where nothing may be kept there is nothing to forget.
  }
}

/** Keeps a text. Where it finds no room, the former one must not come back in its place after a restart. */
export function writeText(key: string, text: string) {
  inMemory.delete(key)
  try {
    localStorage.setItem(key, text)
  } catch {
    removeStored(key)
    inMemory.set(key, text)
  }
}

/** The value kept under a key. What is absent or can't be read is nothing. */
export function readJson<Value>(key: string): Value | undefined {
  try {
    return JSON.parse(readText(key) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

export const writeJson = (key: string, value: unknown) => writeText(key, JSON.stringify(value))
