/** In pixels. */
export interface Dimensions {
  readonly width: number;
  readonly height: number;
}

export interface ImageEdit {
  /** The part to keep; all of the picture when absent. */
  readonly crop?: Dimensions & { readonly x: number; readonly y: number };
  /** What that part is scaled to. */
  readonly scaleTo?: Dimensions;
}
