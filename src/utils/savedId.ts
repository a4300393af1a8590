/** The id that the answer to a save names, by itself or in the record. Some servers only say that it went well. */
export function savedId(saved: unknown) {
  const id = typeof saved === 'object' && saved && 'id' in saved ? saved.id : saved
  return /^(?=.*\d)[\w-]{2,}$/.test(String(id)) ? String(id) : undefined
}
