/** Returns the id from the answer to a save: either the id itself or a record. Some servers only answer "success". */
export function savedId(data: unknown) {
  const id = typeof data === 'object' && data && 'id' in data ? data.id : data
  return /^(?=.*\d)[\w-]{2,}$/.test(String(id)) ? String(id) : undefined
}
