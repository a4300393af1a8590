export const waitForIdle = () => new Promise((resolve) => (window.requestIdleCallback ?? setTimeout)(resolve))

export const waitForPaint = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)))
