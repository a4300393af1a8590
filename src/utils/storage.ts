/** What the phone's storage doesn't take, because it is full or forbidden. It lasts for this run. */
const unkept = new Map<string, string>()

/** The text kept under a key. */
export function kept(key: string) {
  try {
    return unkept.get(key) ?? localStorage.getItem(key)
  } catch {
    return null
  }
}

export function forget(key: string) {
  unkept.delete(key)
  try {
    localStorage.removeItem(key)
  } catch {
    // Where nothing may be kept there is nothing to forget.
  }
}

/** Keeps a text. Where it finds no room, the former one must not come back in its place after a restart. */
export function keep(key: string, text: string) {
  unkept.delete(key)
  try {
    localStorage.setItem(key, text)
  } catch {
    forget(key)
    unkept.set(key, text)
  }
}

/** The value kept under a key. What is absent or can't be read is nothing. */
export function stored<Value>(key: string): Value | undefined {
  try {
    return JSON.parse(kept(key) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

export const store = (key: string, value: unknown) => keep(key, JSON.stringify(value))
