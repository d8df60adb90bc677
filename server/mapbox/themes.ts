/*
 * Holds the colours of the light and the dark map. The static images and the style document both
 * look up a theme by its name and hand it to the shared paints, so a colour changed here changes
 * in both. The imports are types only, which adds no dependency at run time.
 */
import type { RoadClass } from '../world/roads';
import type { HEIGHT_BANDS } from './layers';

/**
 * Colours end up unchanged in SVG attributes as well as in the style document, so a value must be
 * valid in both. Six-digit hex codes are.
 */
export interface Theme {
  /** The background until tiles have loaded: neither land nor sea. */
  readonly ground: string;
  /**
   * Fills the whole static image before anything else is drawn, and the sea layer of the tiles in
   * the style. Land is painted over it.
   */
  readonly sea: string;
  /** The colour of each height band. */
  readonly heights: Readonly<Record<(typeof HEIGHT_BANDS)[number], string>>;
  readonly fields: string;
  readonly forest: string;
  readonly shadow: string;
  readonly sun: string;
  readonly shade: number;
  readonly water: string;
  readonly shore: string;
  readonly built: string;
  readonly houses: string;
  readonly street: string;
  readonly streetEdge: string;
  /**
   * Keyed by the road's class, so a new class also needs a colour in each theme.
   */
  readonly roads: Readonly<Record<RoadClass, string>>;
  readonly roadEdge: string;
  /** The outline of a ride's route. */
  readonly rideEdge: string;
  readonly text: string;
  readonly quietText: string;
  readonly waterText: string;
  /**
   * Drawn as an outline beneath the letters of town names, so it has to contrast with the text
   * colour rather than with the map.
   */
  readonly halo: string;
  readonly marks: Readonly<{ pass: string; food: string; service: string; rest: string; sight: string }>;
}

/**
 * The name also appears in the title of the style document, as in "Brumo dark".
 */
export type ThemeName = 'light' | 'dark';

/**
 * The record type requires a complete theme for each name, so a new name does not compile until
 * its colours are here.
 */
export const themes: Readonly<Record<ThemeName, Theme>> = {
  light: {
    ground: '#e9ebe8',
    sea: '#a5cbdd',
    heights: {
      [-14]: '#b5d6e4',
      0: '#eef0dc',
      100: '#ebecd3',
      250: '#e8e6c9',
      500: '#e6dfc0',
      800: '#e2d7ba',
      1150: '#ded1ba',
      1500: '#e3dbcd',
      1850: '#f3f1ec',
    },
    fields: '#e6e7bd',
    forest: '#b9d3a0',
    shadow: '#3d4a5c',
    sun: '#fffbe6',
    shade: 0.13,
    water: '#98c4da',
    shore: '#7fb0c9',
    built: '#e3dcd3',
    houses: '#d3c8bb',
    street: '#ffffff',
    streetEdge: '#cfc6ba',
    roads: { main: '#f0913f', country: '#fbd56b', pass: '#e2574c', gravel: '#b08a5b' },
    roadEdge: '#8a6a45',
    rideEdge: '#4a3708',
    text: '#2c3640',
    quietText: '#5d5a4d',
    waterText: '#34708c',
    halo: '#fffef8',
    marks: { pass: '#c23b32', food: '#b5651d', service: '#3a5f94', rest: '#3d7d4b', sight: '#7a4f9a' },
  },
  dark: {
    ground: '#1c2528',
    sea: '#0d2130',
    heights: {
      [-14]: '#122b3d',
      0: '#28322f',
      100: '#2b3532',
      250: '#2f3834',
      500: '#343c37',
      800: '#3b423d',
      1150: '#444a45',
      1500: '#515654',
      1850: '#6b7070',
    },
    fields: '#313a30',
    forest: '#233f31',
    shadow: '#000508',
    sun: '#8fa6ad',
    shade: 0.15,
    water: '#173448',
    shore: '#24506b',
    built: '#3a454b',
    houses: '#48545c',
    street: '#66737c',
    streetEdge: '#2a343a',
    roads: { main: '#d98a45', country: '#a8945a', pass: '#d8564e', gravel: '#7d6a4f' },
    roadEdge: '#0f1619',
    rideEdge: '#10181c',
    text: '#eef2f2',
    quietText: '#b3bdb9',
    waterText: '#7fb2cf',
    halo: '#10181c',
    marks: { pass: '#ff7a6e', food: '#f0a95c', service: '#83aee8', rest: '#7fcb8e', sight: '#c59be6' },
  },
};
