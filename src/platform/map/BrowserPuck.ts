import type { Map as GlMap, Marker } from 'maplibre-gl';
import type { LocationFix } from '@/model/records';
import { watchPosition } from '../location';
import type { UserPositionPuck } from './types';

/** The blue dot at the rider's position in browsers. Watches the position while it is shown. */
export class BrowserPuck {
  private props?: UserPositionPuck;
  private stopWatching?: () => void;
  private fix?: LocationFix;
  private readonly marker: Marker;
  private readonly arrow: HTMLElement;

  constructor(
    library: typeof import('./maplibre'),
    private readonly map: GlMap,
  ) {
    const { dot, arrow } = drawDot();
    this.arrow = arrow;
    this.marker = new library.Marker({
      element: dot,
      rotationAlignment: 'map',
      pitchAlignment: 'map',
    });
    dot.addEventListener('click', (event) => {
      if (!this.props?.onPress) return;
      // Otherwise the map below would also get the press.
      event.stopPropagation();
      this.props.onPress();
    });
  }

  update(props: UserPositionPuck | undefined): void {
    const startsFollowing = props?.follow && !this.props?.follow;
    this.props = props;
    if (!props) {
      this.remove();
      return;
    }

    this.stopWatching ??= watchPosition(
      (fix) => this.moveTo(fix),
      // Without a permission or a fix, the dot isn't shown.
      () => {},
    );
    this.updateArrow();
    if (startsFollowing) this.moveCamera();
  }

  remove(): void {
    this.stopWatching?.();
    this.stopWatching = undefined;
    this.fix = undefined;
    this.marker.remove();
  }

  private moveTo(fix: LocationFix): void {
    const isFirst = !this.fix;
    this.fix = fix;
    this.marker.setLngLat([fix.coords.longitude, fix.coords.latitude]);
    if (isFirst) this.marker.addTo(this.map);
    this.updateArrow();
    // Doesn't interrupt a movement of the map by the rider.
    if (!this.map.isMoving()) this.moveCamera();
    this.props?.onUpdate?.(fix);
  }

  private updateArrow(): void {
    const course = courseOf(this.fix);
    this.arrow.hidden = !this.props?.showsHeading || course === undefined;
    if (course !== undefined) this.marker.setRotation(course);
  }

  private moveCamera(): void {
    const { follow } = this.props ?? {};
    if (!follow || !this.fix) return;
    const { longitude, latitude } = this.fix.coords;
    const course = follow.mode === 'course' ? courseOf(this.fix) : undefined;
    this.map.easeTo({
      center: [longitude, latitude],
      zoom: follow.zoomLevel,
      pitch: follow.pitch,
      ...(course !== undefined && { bearing: course }),
      duration: 500,
    });
  }
}

/** Undefined while the rider stands still. */
function courseOf(fix: LocationFix | undefined): number | undefined {
  const heading = fix?.coords.heading;
  return typeof heading === 'number' && !Number.isNaN(heading) ? heading : undefined;
}

function drawDot(): { dot: HTMLElement; arrow: HTMLElement } {
  const dot = document.createElement('div');
  dot.dataset.testid = 'user-position';
  // Hidden from screen readers, since the library would announce it as a button.
  dot.ariaHidden = 'true';
  Object.assign(dot.style, {
    width: '18px',
    height: '18px',
    boxSizing: 'border-box',
    borderRadius: '50%',
    border: '3px solid #fff',
    background: '#1F7AE0',
    boxShadow: '0 0 0 7px rgba(31, 122, 224, 0.2), 0 1px 4px rgba(0, 0, 0, 0.35)',
  });

  const arrow = document.createElement('div');
  Object.assign(arrow.style, {
    position: 'absolute',
    left: '1px',
    top: '-15px',
    borderStyle: 'solid',
    borderWidth: '0 5px 8px',
    borderColor: 'transparent transparent #1F7AE0',
  });
  dot.append(arrow);
  return { dot, arrow };
}
