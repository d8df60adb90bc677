import type { Map as GlMap, MapMouseEvent } from 'maplibre-gl';
import { toDemoIsland } from '../demoIsland';
import { lazyLoad } from '../lazyLoad';
import { Attribution } from './Attribution';
import { areBoundsEqual } from './areBoundsEqual';
import { BrowserPuck } from './BrowserPuck';
import { addPictures, drawSources, loadPictures, type MapPicture, pressSources } from './drawing';
import { withAccessToken } from './mapRequests';
import type { MapBounds, MapCamera, MapPosition, MapSource, MapViewHandle, MapViewProps } from './types';

type MapLibrary = typeof import('./maplibre');

const loadLibrary = lazyLoad(() => import('./maplibre'));

/** Connects a MapLibre map to React: applies changed props to the map. */
export class BrowserMap {
  private map?: GlMap;
  private ready = Promise.withResolvers<GlMap>();
  private attribution?: Attribution;
  private puck?: BrowserPuck;

  private styleUrl?: string;
  /** The sources on the current style; undefined while a style is loading. */
  private drawnSources?: readonly MapSource[];
  private images?: MapViewProps['images'];
  private pictures: readonly MapPicture[] = [];
  private wasMovedByRider = false;
  private reportedBounds?: MapBounds;

  readonly handle: MapViewHandle = {
    setCamera: ({ animationDuration = 0, ...camera }) =>
      this.whenReady((map) => map.easeTo({ ...cameraOptions(camera), duration: animationDuration })),
    getCoordinateFromView: async (point) => {
      const { lng, lat } = (await this.ready.promise).unproject(point);
      return [lng, lat];
    },
  };

  constructor(private props: MapViewProps) {
    // Prevents an unhandled rejection: failures are reported through `onError` and to the callers of
    // `handle`.
    this.ready.promise.catch(() => {});
  }

  /** Loads the library and creates the map in the element. Returns the function that removes it. */
  open(container: HTMLElement): () => void {
    let isClosed = false;
    const load = () =>
      loadLibrary()
        .then((library) => {
          if (!isClosed && !this.map) this.create(library, container);
        })
        .catch((error: Error) => {
          this.ready.reject(error);
          this.props.onError?.(error);
        });
    // Loads again, once the device is online, what failed while it was offline.
    const reload = () => {
      if (this.map && !this.drawnSources) this.map.setStyle(this.props.styleUrl, { diff: false });
      if (this.map) return;
      this.ready = Promise.withResolvers();
      this.ready.promise.catch(() => {});
      void load();
    };

    void load();
    addEventListener('online', reload);
    return () => {
      isClosed = true;
      removeEventListener('online', reload);
      this.puck?.remove();
      this.map?.remove();
      this.map = undefined;
    };
  }

  update(props: MapViewProps): void {
    this.props = props;
    if (!this.map) return;
    if (props.styleUrl !== this.styleUrl) {
      this.styleUrl = props.styleUrl;
      this.drawnSources = undefined;
      this.map.setStyle(props.styleUrl, { diff: false });
    }
    this.attribution?.place(props.attributionPosition);
    this.puck?.update(props.userPosition);
    this.draw();
  }

  private create(library: MapLibrary, container: HTMLElement): void {
    const { styleUrl, initialCamera } = this.props;
    const map = new library.Map({
      container,
      style: styleUrl,
      ...cameraOptions(initialCamera),
      attributionControl: false,
      // The rider can't change the pitch.
      pitchWithRotate: false,
      touchPitch: false,
      transformRequest: (url) => ({ url: withAccessToken(url) }),
    });
    map.keyboard.disableRotation();
    this.map = map;
    this.styleUrl = styleUrl;
    this.attribution = new Attribution(library, map);
    this.puck = new BrowserPuck(library, map);

    map.on('style.load', () => {
      this.drawnSources = [];
      addPictures(map, this.pictures);
      this.draw();
    });
    map.on('movestart', (event) => {
      if (!event.originalEvent) return;
      this.wasMovedByRider = true;
      this.props.onMoveStart?.();
    });
    map.on('moveend', () => this.reportRegion(map));
    map.on('click', (event) => this.handlePress(map, event));
    map.on('error', ({ error }) => this.props.onError?.(error));

    // Tests use it to find a coordinate on the screen.
    Object.assign(container, { map });
    this.ready.resolve(map);
    this.update(this.props);
    this.reportRegion(map);
  }

  private draw(): void {
    const { images, sources = [] } = this.props;
    if (images !== this.images) {
      this.images = images;
      void this.loadPictures(images);
    }
    if (!this.map || !this.drawnSources) return;
    drawSources(this.map, this.drawnSources, sources);
    this.drawnSources = sources;
  }

  private async loadPictures(images: MapViewProps['images']): Promise<void> {
    const pictures = await loadPictures(images ?? {}, this.props.onError);
    if (this.images !== images) return;
    this.pictures = pictures;
    if (this.map && this.drawnSources) addPictures(this.map, pictures);
  }

  private handlePress(map: GlMap, event: MapMouseEvent): void {
    const { sources = [], onPress } = this.props;
    if (!pressSources(map, sources, event)) onPress?.([event.lngLat.lng, event.lngLat.lat]);
  }

  private reportRegion(map: GlMap): void {
    // Behind another screen the map's size is 0. The library then assumes a default size and reports another
    // region.
    if (map.getContainer().clientHeight === 0) return;
    const bounds = boundsOf(map);
    if (areBoundsEqual(bounds, this.reportedBounds)) return;
    this.reportedBounds = bounds;

    const { lng, lat } = map.getCenter();
    const userGesture = this.wasMovedByRider;
    this.wasMovedByRider = false;
    this.props.onRegionDidChange?.({ center: [lng, lat], zoom: map.getZoom(), bounds, userGesture });
  }

  private whenReady(run: (map: GlMap) => void): void {
    this.ready.promise.then(run, () => {});
  }
}

function boundsOf(map: GlMap): MapBounds {
  const bounds = map.getBounds();
  return [
    [bounds.getEast(), bounds.getNorth()],
    [bounds.getWest(), bounds.getSouth()],
  ];
}

/**
 * The demo map is mostly sea, so the camera is moved to its island, for instance from the default position of
 * riders without a location.
 */
function toIslandPosition([longitude, latitude]: MapPosition): MapPosition {
  const position = toDemoIsland({ longitude, latitude });
  return [position.longitude, position.latitude];
}

/** Leaves out undefined options, which the library would read as numbers. */
function cameraOptions({ centerCoordinate, zoomLevel, pitch, heading }: MapCamera) {
  return {
    ...(centerCoordinate && { center: toIslandPosition(centerCoordinate) }),
    ...(zoomLevel !== undefined && { zoom: zoomLevel }),
    ...(pitch !== undefined && { pitch }),
    ...(heading !== undefined && { bearing: heading }),
  };
}
