import { Random } from './random';
import { bikeScene } from './scenes/bike';
import { campsiteScene } from './scenes/campsite';
import { clubScene } from './scenes/club';
import { coffeeScene } from './scenes/coffee';
import { detailScene } from './scenes/detail';
import { eventScene } from './scenes/event';
import { gearScene } from './scenes/gear';
import { landscapeScene } from './scenes/landscape';
import { manPortrait, portrait, womanPortrait } from './scenes/portrait';
import { roadScene } from './scenes/road';
import { workshopScene } from './scenes/workshop';
import { Canvas } from './svg';

const scenes = {
  landscape: landscapeScene,
  road: roadScene,
  bike: bikeScene,
  detail: detailScene,
  coffee: coffeeScene,
  campsite: campsiteScene,
  workshop: workshopScene,
  club: clubScene,
  event: eventScene,
  gear: gearScene,
  portrait,
  woman: womanPortrait,
  man: manPortrait,
};

export type PictureKind = keyof typeof scenes;

export const pictureKinds = Object.keys(scenes) as PictureKind[];

export const isPictureKind = (name: string): name is PictureKind => Object.hasOwn(scenes, name);

interface Size {
  readonly width: number;
  readonly height: number;
}

const PORTRAITS: ReadonlySet<PictureKind> = new Set(['portrait', 'woman', 'man']);

/** The default size of a picture. */
export const sizeOf = (kind: PictureKind): Size =>
  PORTRAITS.has(kind) ? { width: 600, height: 600 } : { width: 1200, height: 900 };

/** Alternative formats of the same scenes. */
export const shapes = {
  tall: { width: 900, height: 1200 },
  wide: { width: 1600, height: 900 },
};

/** Scenes are composed at this height, and then scaled to the requested size. */
const SCENE_HEIGHT = 750;

/**
 * Draws a picture as SVG. The same kind and seed give the same picture. A seed may end with the subject:
 * "evening@enduro-3" is an evening with that motorcycle.
 */
export function drawPicture(kind: PictureKind, seed: string, { width, height }: Size = sizeOf(kind)): string {
  const canvas = new Canvas((SCENE_HEIGHT * width) / height, SCENE_HEIGHT);
  const [chance, subject] = seed.split('@');
  scenes[kind](canvas, new Random(`${kind}/${chance}`), subject);
  return canvas.toSvg(width, height);
}
