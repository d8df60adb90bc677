declare module 'vt-pbf' {
  interface TileFeature {
    /** 1 for points, 2 for lines, 3 for areas. */
    readonly type: 1 | 2 | 3;
    /** Points, or lines of points. */
    readonly geometry: readonly unknown[];
    readonly tags: Readonly<Record<string, string | number>>;
  }

  export function fromGeojsonVt(
    layers: Readonly<Record<string, { readonly features: readonly TileFeature[] }>>,
    options: { readonly version: 2; readonly extent: number },
  ): Uint8Array;
}
