import { memoizeAsync } from '../async'
import { settings } from '../settings'

interface SeaChart {
  setMapType(type: string): void
  removeLayer(layer: Layer): void
  remove(): void
}
interface Layer {
  addTo(map: SeaChart): void
}
interface Marker extends Layer {
  remove(): void
}

/** What the script of the chart map defines on the page. */
interface ChartMapLibrary {
  map(element: string, options: object): SeaChart
  shipMarker(ship: object, options?: object): Marker
  shipTrack(mmsi: string, start: number, end: number, options?: object): Layer
}
declare global {
  interface Window {
    seaChart: ChartMapLibrary
    marlyxSDK: () => ShipChartMap
  }
}

const library = memoizeAsync(
  () =>
    new Promise<void>((loaded, refuse) => {
      const script = document.createElement('script')
      script.src = settings.mapScript
      script.onload = () => loaded()
      script.onerror = () => refuse(new Error('the chart map was not reached'))
      document.head.append(script)
    }),
)

/** A sea chart with a ship and its track. Everything but `init` needs the map that this has made. */
export class ShipChartMap {
  map?: SeaChart
  centerLatlng = [30, 120]
  shipMarker?: Marker
  traceLayer?: Layer

  /** Draws the chart into the screen of the fleet map, in place of a former one. Its script is fetched first. */
  async init() {
    await library()
    this.remove()
    this.map = window.seaChart.map('mapXY', {
      center: this.centerLatlng,
      zoom: 5,
      mapType: 'chart',
      zoomControl: true,
      key: settings.mapKey,
      maxBounds: [
        [-85, -180],
        [85, 180],
      ],
      attributionControl: false,
    })
  }
  switchMap(type: string) {
    this.drawn.setMapType(type)
  }
  /** Shows a ship beside those that are shown already. */
  displayShipLocation(ship: object, options?: object) {
    this.shipMarker = window.seaChart.shipMarker(ship, options)
    this.shipMarker.addTo(this.drawn)
  }
  /** Removes the ship that was shown last. */
  displayShipLocationRemove() {
    this.shipMarker?.remove()
    this.shipMarker = undefined
  }
  /** Shows where a ship has sailed between two times, in seconds, in place of a former track. */
  displayShipTrace(mmsi: string, start: number, end: number, options?: object) {
    if (this.traceLayer) this.drawn.removeLayer(this.traceLayer)
    this.traceLayer = window.seaChart.shipTrack(mmsi, start, end, options)
    this.traceLayer.addTo(this.drawn)
  }
  remove() {
    this.map?.remove()
    this.map = undefined
  }

  private get drawn() {
    if (!this.map) throw new Error('the chart has not been drawn yet')
    return this.map
  }
}

let chart: ShipChartMap | undefined
/** The one chart of this run. */
export function shipChartMap() {
  chart ??= new ShipChartMap()
  return chart
}
