/*
 * Holds plain skins as mere data, which `planOf` reads once per object. Parts stand from back to
 * front, and controls and tests reach them by name, so renaming one breaks its users. `satisfies`
 * checks each skin but keeps its exact type, from which `Ui` and `States` are drawn.
 */
import type { Parts } from './skin';

/**
 * Spread before a part's own keys, so that these win: the button's face has `bottom: 4` and covers
 * 72 of 76, with the foot showing below. In `down` it moves 4 lower at the same height.
 */
const full = { left: 0, right: 0, top: 0, bottom: 0 };

/** What widgets wear when nobody gave them a skin. */
export const buttonSkin = {
  self: { is: 'Self', width: 230, height: 76 },
  foot: { is: 'Plate', ...full, colour: 0xa85a00, corner: 18 },
  face: {
    is: 'Plate',
    ...full,
    bottom: 4,
    colour: 0xf0b040,
    edge: 2,
    edgeColour: 0xffe492,
    corner: 18,
    in: { down: { top: 4, bottom: 0 }, off: { colour: 0xc7b08a, edgeColour: 0xd8c8a8 } },
  },
  icon: { is: 'Picture', midX: 0, midY: -2, in: { down: { midY: 2 } } },
  label: {
    is: 'Label',
    midX: 0,
    midY: -2,
    size: 28,
    bold: true,
    colour: 0x5a3410,
    in: { down: { midY: 2 } },
  },
} satisfies Parts<'down' | 'off'>;

/**
 * Without a `Self` it gives no size, so the widget keeps the one measured as a group. The mark
 * sits centred in the box: 10 + 24 + 10 = 44.
 */
export const checkBoxSkin = {
  box: { is: 'Plate', width: 44, height: 44, colour: 0xe0c99c, edge: 2, edgeColour: 0x8a5a2b, corner: 10 },
  mark: {
    is: 'Plate',
    x: 10,
    y: 10,
    width: 24,
    height: 24,
    colour: 0x1e7e03,
    corner: 6,
    visible: false,
    in: { selected: { visible: true } },
  },
  label: { is: 'Label', x: 56, midY: 0, size: 24, colour: 0x5a4534 },
} satisfies Parts<'selected'>;

/**
 * The corners are half the heights, 14 of 28 and 11 of 22, which makes the ends round.
 */
export const progressBarSkin = {
  self: { is: 'Self', width: 300, height: 28 },
  track: { is: 'Plate', ...full, colour: 0x3a2418, corner: 14 },
  bar: { is: 'Plate', left: 3, right: 3, top: 3, bottom: 3, colour: 0x6fb36b, corner: 11 },
  label: { is: 'Label', midX: 0, midY: 0, size: 20, bold: true, colour: 0xfff9ec, edge: 2, edgeColour: 0x21130c },
} satisfies Parts;

export const sliderSkin = {
  self: { is: 'Self', width: 400, height: 64 },
  track: { is: 'Plate', left: 0, right: 0, midY: 0, height: 16, colour: 0x3a2418, corner: 8 },
  bar: { is: 'Plate', left: 3, right: 3, midY: 0, height: 10, colour: 0xf0b040, corner: 5 },
  thumb: {
    is: 'Plate',
    midY: 0,
    width: 64,
    height: 64,
    colour: 0xf0b040,
    edge: 3,
    edgeColour: 0x8a5a2b,
    corner: 32,
  },
} satisfies Parts;

/**
 * `selected` changes colours only, so choosing a row leaves its size alone.
 */
export const rowSkin = {
  self: { is: 'Self', width: 160, height: 64 },
  plate: {
    is: 'Plate',
    ...full,
    colour: 0xe0c99c,
    edge: 2,
    edgeColour: 0xc7a56b,
    corner: 12,
    in: { selected: { colour: 0xfff4d8, edgeColour: 0xf0a030 } },
  },
  label: { is: 'Label', midX: 0, midY: 0, size: 24, colour: 0x5a4534 },
} satisfies Parts<'selected'>;
