import type { Map as GlMap, IControl } from 'maplibre-gl';
import type { MapCorner } from './types';

/** The map's copyright notice. It is open at first and collapses to an icon when the rider moves the map. */
export class Attribution {
  private control?: IControl;
  private corner?: MapCorner;

  constructor(
    private readonly library: typeof import('./maplibre'),
    private readonly map: GlMap,
  ) {}

  place(corner: MapCorner = { bottom: 8, right: 8 }): void {
    if (JSON.stringify(corner) === JSON.stringify(this.corner)) return;
    this.corner = corner;
    if (this.control) this.map.removeControl(this.control);

    const control = new this.library.AttributionControl({ compact: true });
    this.control = {
      onAdd: (map) => {
        const element = control.onAdd(map);
        element.style.margin = (['top', 'right', 'bottom', 'left'] as const)
          .map((edge) => `${(corner as Partial<Record<typeof edge, number>>)[edge] ?? 0}px`)
          .join(' ');
        return element;
      },
      onRemove: () => control.onRemove(),
    };
    const vertical = 'top' in corner ? 'top' : 'bottom';
    this.map.addControl(this.control, `${vertical}-${'left' in corner ? 'left' : 'right'}`);
  }
}
