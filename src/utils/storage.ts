/** The value kept under a key of the phone's storage. What is absent or can't be read is nothing. */
export function stored<Value>(key: string): Value | undefined {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null') ?? undefined
  } catch {
    return undefined
  }
}

export const store = (key: string, value: unknown) => localStorage.setItem(key, JSON.stringify(value))
