/** Resolves when the browser has nothing better to do. */
export const idle = () => new Promise((go) => (window.requestIdleCallback ?? setTimeout)(go))
