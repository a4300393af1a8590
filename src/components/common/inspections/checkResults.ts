/** The answers to a check, each with its word and its colour. */
export const checkResults = [
  { value: '1', text: 'common.yes', state: 'is-done' },
  { value: '0', text: 'common.no', state: 'is-open' },
  { value: '2', text: 'wb.inspection.notApplicable', state: '' },
]
