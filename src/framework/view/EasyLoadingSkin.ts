/*
 * A dimming plate beneath a reel picture and a text line; the picture stays hidden until
 * `EasyLoading.showContent` picks it over the animation.
 */
import type { Parts } from '../../engine';

export const EasyLoadingSkin = {
  black: { is: 'Plate', left: 0, right: 0, top: 0, bottom: 0, colour: 0x000000, alpha: 0.5 },
  imgReel: { is: 'Picture', source: 'com_load_reel_png', midX: 0, midY: 0, anchorX: 47.5, anchorY: 47.5, visible: false },
  labDesc: { is: 'Label', midX: 0, midY: 60, size: 22, colour: 0xfff9ec, edge: 2, edgeColour: 0x000000 },
} satisfies Parts;
