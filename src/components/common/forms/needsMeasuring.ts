/**
 * Whether Vant has to measure each text box to fit it to its text. That is slow, so it is only done in browsers without
 * `field-sizing`.
 */
export const needsMeasuring = !globalThis.CSS?.supports?.('field-sizing', 'content')
