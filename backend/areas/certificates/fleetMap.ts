import type { Hono } from 'hono'

/** The positions of the ships, in percent of the map from its upper left corner. */
const places = [
  [62, 58],
  [70, 41],
  [57, 30],
  [74, 66],
  [44, 78],
  [73, 24],
]

/**
 * Stands in for the external fleet map. It shows the ships that the client sends with `postMessage`, from any origin.
 */
const page = `<!doctype html>
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<style>
  html, body { height: 100%; margin: 0; background: #dbe9f4; font: 14px sans-serif; color: #12233d; }
  svg { position: fixed; width: 100%; height: 100%; }
  b { position: absolute; transform: translate(-6px, -50%); font-weight: 600; white-space: nowrap; }
  b::before { content: ""; display: inline-block; width: 12px; height: 12px; margin-right: 6px; border-radius: 50%; background: #0f59cf; vertical-align: -1px; }
</style>
<svg viewBox="0 0 100 100" preserveAspectRatio="none"><path fill="#f1ecdf" stroke="#b9ad8d" stroke-width=".3"
  d="M0 0H38L45 9 39 18 47 27 42 36 50 44 45 55 36 63 33 75 20 84 14 100H0Z"/></svg>
<main></main>
<script>
  const places = ${JSON.stringify(places)}
  addEventListener('message', ({ data }) => {
    if (data?.type !== 'all') return
    document.querySelector('main').replaceChildren(...data.shipList.map(({ name }, index) => {
      const ship = document.createElement('b')
      const [left, top] = places[index % places.length]
      ship.textContent = name
      ship.style.left = left + '%'
      ship.style.top = top + '%'
      return ship
    }))
  })
</script>`

export function serveFleetMap(app: Hono) {
  app.get('/fleetMap/', (context) => context.html(page))
}
