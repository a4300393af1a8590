/** Resolves when the browser has nothing better to do. */
export const waitForIdle = () => new Promise((go) => (window.requestIdleCallback ?? setTimeout)(go))

/** Resolves when what stands now has been drawn. */
export const waitForPaint = () => new Promise((go) => requestAnimationFrame(() => setTimeout(go)))
