/** The possible results of a check. `state` is the CSS class for the colour. */
export const checkResults = [
  { value: '1', text: 'common.yes', state: 'is-done' },
  { value: '0', text: 'common.no', state: 'is-open' },
  { value: '2', text: 'wb.inspection.notApplicable', state: '' },
]
