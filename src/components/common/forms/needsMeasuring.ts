/** Boxes grow with their text. Where the style sheet can't do that the kit measures each of them, which takes long. */
export const needsMeasuring = !globalThis.CSS?.supports?.('field-sizing', 'content')
