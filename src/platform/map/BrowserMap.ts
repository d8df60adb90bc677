import type { Map as GlMap, MapMouseEvent } from 'maplibre-gl';
import { toDemoIsland } from '../demoIsland';
import { lazyLoad } from '../lazyLoad';
import { Attribution } from './Attribution';
import { addPictures, drawSources, loadPictures, type MapPicture, pressSources } from './drawing';
import { isSamePlace } from './isSamePlace';
import { withAccessToken } from './mapRequests';
import type { MapBounds, MapCamera, MapPosition, MapSource, MapViewHandle, MapViewProps } from './types';
import { UserPuck } from './UserPuck';

type MapLibrary = typeof import('./maplibre');

const loadLibrary = lazyLoad(() => import('./maplibre'));

/** Connects a MapLibre map to React: applies changed props to the map. */
export class BrowserMap {
  private map?: GlMap;
  private opening = Promise.withResolvers<GlMap>();
  private attribution?: Attribution;
  private puck?: UserPuck;

  private styleUrl?: string;
  /** The sources on the current style; undefined while a style is loading. */
  private drawn?: readonly MapSource[];
  private images?: MapViewProps['images'];
  private pictures: readonly MapPicture[] = [];
  private movedByRider = false;
  private reported?: MapBounds;

  readonly handle: MapViewHandle = {
    setCamera: ({ animationDuration = 0, ...camera }) =>
      this.whenOpen((map) => map.easeTo({ ...cameraOptions(camera), duration: animationDuration })),
    fitBounds: ([northEast, southWest], { padding = 0, animationDuration = 0 } = {}) =>
      this.whenOpen((map) => map.fitBounds([southWest, northEast], { padding, duration: animationDuration })),
    getCoordinateFromView: async (point) => {
      const { lng, lat } = (await this.opening.promise).unproject(point);
      return [lng, lat];
    },
  };

  constructor(private props: MapViewProps) {
    // Prevents an unhandled rejection: failures are reported through `onError` and to the callers of
    // `handle`.
    this.opening.promise.catch(() => {});
  }

  /** Loads the library and creates the map in the element. Returns the function that removes it. */
  open(container: HTMLElement): () => void {
    let closed = false;
    const load = () =>
      loadLibrary()
        .then((library) => {
          if (!closed && !this.map) this.create(library, container);
        })
        .catch((error: Error) => {
          this.opening.reject(error);
          this.props.onError?.(error);
        });
    // Loads again, once the device is online, what failed while it was offline.
    const loadMissing = () => {
      if (this.map && !this.drawn) this.map.setStyle(this.props.styleUrl, { diff: false });
      if (this.map) return;
      this.opening = Promise.withResolvers();
      this.opening.promise.catch(() => {});
      void load();
    };

    void load();
    addEventListener('online', loadMissing);
    return () => {
      closed = true;
      removeEventListener('online', loadMissing);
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
      this.drawn = undefined;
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
    this.puck = new UserPuck(library, map);

    map.on('style.load', () => {
      this.drawn = [];
      addPictures(map, this.pictures);
      this.draw();
    });
    map.on('movestart', (event) => {
      this.movedByRider ||= Boolean(event.originalEvent);
    });
    map.on('moveend', () => this.reportRegion(map));
    map.on('click', (event) => this.press(map, event));
    map.on('error', ({ error }) => this.props.onError?.(error));

    // For tests, which ask the map where a coordinate is on the screen.
    Object.assign(container, { map });
    this.opening.resolve(map);
    this.update(this.props);
    this.reportRegion(map);
  }

  private draw(): void {
    const { images, sources = [] } = this.props;
    if (images !== this.images) {
      this.images = images;
      void this.loadPictures(images);
    }
    if (!this.map || !this.drawn) return;
    drawSources(this.map, this.drawn, sources);
    this.drawn = sources;
  }

  private async loadPictures(images: MapViewProps['images']): Promise<void> {
    const pictures = await loadPictures(images ?? {}, this.props.onError);
    if (this.images !== images) return;
    this.pictures = pictures;
    if (this.map && this.drawn) addPictures(this.map, pictures);
  }

  private press(map: GlMap, event: MapMouseEvent): void {
    const { sources = [], onPress } = this.props;
    if (!pressSources(map, sources, event)) onPress?.([event.lngLat.lng, event.lngLat.lat]);
  }

  private reportRegion(map: GlMap): void {
    // Behind another screen the map's size is 0. The library then assumes a default size and reports another
    // region.
    if (map.getContainer().clientHeight === 0) return;
    const bounds = boundsOf(map);
    if (isSamePlace(bounds, this.reported)) return;
    this.reported = bounds;

    const { lng, lat } = map.getCenter();
    const userGesture = this.movedByRider;
    this.movedByRider = false;
    this.props.onRegionDidChange?.({ center: [lng, lat], zoom: map.getZoom(), bounds, userGesture });
  }

  private whenOpen(act: (map: GlMap) => void): void {
    this.opening.promise.then(act, () => {});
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
function onLand([longitude, latitude]: MapPosition): MapPosition {
  const place = toDemoIsland({ longitude, latitude });
  return [place.longitude, place.latitude];
}

/** Leaves out undefined options, which the library would read as numbers. */
function cameraOptions({ centerCoordinate, zoomLevel, pitch, heading }: MapCamera) {
  return {
    ...(centerCoordinate && { center: onLand(centerCoordinate) }),
    ...(zoomLevel !== undefined && { zoom: zoomLevel }),
    ...(pitch !== undefined && { pitch }),
    ...(heading !== undefined && { bearing: heading }),
  };
}
