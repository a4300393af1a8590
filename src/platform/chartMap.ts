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

/** The global object that the chart map's script defines. */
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

const loadLibrary = memoizeAsync(
  () =>
    new Promise<void>((resolve, reject) => {
      const script = document.createElement('script')
      script.src = settings.mapScript
      script.onload = () => resolve()
      script.onerror = () => reject(new Error('the chart map failed to load'))
      document.head.append(script)
    }),
)

/** A sea chart with ships and the track of one. Call `init` first: the other methods throw without it. */
export class ShipChartMap {
  map?: SeaChart
  centerLatlng = [30, 120]
  shipMarker?: Marker
  traceLayer?: Layer

  /** Loads the script and draws the chart into the element `mapXY`, in place of an earlier one. */
  async init() {
    await loadLibrary()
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
    this.currentMap.setMapType(type)
  }
  /** Adds a ship; those shown before stay. */
  displayShipLocation(ship: object, options?: object) {
    this.shipMarker = window.seaChart.shipMarker(ship, options)
    this.shipMarker.addTo(this.currentMap)
  }
  /** Removes the ship that was added last. */
  displayShipLocationRemove() {
    this.shipMarker?.remove()
    this.shipMarker = undefined
  }
  /** Shows the track of a ship between two timestamps in seconds, in place of an earlier track. */
  displayShipTrace(mmsi: string, start: number, end: number, options?: object) {
    if (this.traceLayer) this.currentMap.removeLayer(this.traceLayer)
    this.traceLayer = window.seaChart.shipTrack(mmsi, start, end, options)
    this.traceLayer.addTo(this.currentMap)
  }
  remove() {
    this.map?.remove()
    this.map = undefined
  }

  private get currentMap() {
    if (!this.map) throw new Error('the chart has not been drawn yet')
    return this.map
  }
}

let chart: ShipChartMap | undefined
/** Returns the same instance every time. */
export function shipChartMap() {
  chart ??= new ShipChartMap()
  return chart
}
