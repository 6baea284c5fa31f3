/*
 * Gives the scenes their palettes: one set of colours per time of day or landscape, which drawing
 * code takes by name and passes on to the shared pieces. `satisfies` checks each entry against
 * `Air` but keeps the literal keys, so `AirName` is the exact union of the names and a mistyped
 * name fails to compile.
 */
import type { Air } from './pieces';

export const AIRS = {
  evening: {
    sky: ['#22224f', '#3d3d86', '#7a5c98', '#d9897a', '#f2c08c'], haze: '#b98aa6', cloud: '#f3c9b4', green: '#5fa36e',
    rock: '#7b6488', lamp: '#ffefc4', stars: true,
  },
  dawn: {
    sky: ['#4a6cb8', '#8fb0dc', '#f4c8b8', '#ffe6b8'], haze: '#c9c0dc', cloud: '#fff0e2', green: '#78b560',
    rock: '#8a7a98', lamp: '#fff4c8',
  },
  day: {
    sky: ['#3f8fd8', '#7fc0ec', '#c8e8f4', '#f4f6dc'], haze: '#b4d4ea', cloud: '#ffffff', green: '#74b84e',
    rock: '#8d8294', lamp: '#fffbe0',
  },
  night: {
    sky: ['#10122e', '#232a5e', '#3f4a8c', '#5f6cac'], haze: '#5a66a4', cloud: '#8c98cc', green: '#3f7a74',
    rock: '#4c4a78', lamp: '#f4f2ff', stars: true,
  },
  fire: {
    sky: ['#2a1228', '#6a2234', '#c0482e', '#f4a04a'], haze: '#a04838', cloud: '#c86a50', green: '#8a5a3a',
    rock: '#5c3440', lamp: '#ffd08a',
  },
  ice: {
    sky: ['#2c4a8a', '#6a9cd4', '#b8dcf2', '#eef8ff'], haze: '#a8cae8', cloud: '#f4fbff', green: '#cfe6f4',
    rock: '#7a94bc', lamp: '#ffffff', stars: true,
  },
  forest: {
    sky: ['#2f6a78', '#66a88e', '#b8d89a', '#f0ecb4'], haze: '#8fbf9c', cloud: '#e4f2d4', green: '#4f9a50',
    rock: '#6f7a6c', lamp: '#fff6c0',
  },
  violet: {
    sky: ['#1a1238', '#41286e', '#8448a0', '#e08ab8'], haze: '#8a5aa4', cloud: '#c890cc', green: '#5a7a9a',
    rock: '#5c4480', lamp: '#ffdcf4', stars: true,
  },
  desert: {
    sky: ['#5a5aa0', '#c08a9a', '#f2b87c', '#ffe2a0'], haze: '#e0ae88', cloud: '#ffe6c4', green: '#d8a85a',
    rock: '#b07a58', lamp: '#fff0c0',
  },
} satisfies Record<string, Air>;

export type AirName = keyof typeof AIRS;
/**
 * `Object.keys` is typed as `string[]`, hence the cast. The names come in the order they are
 * written above, so moving an entry changes its index here.
 */
export const airNames = Object.keys(AIRS) as AirName[];
