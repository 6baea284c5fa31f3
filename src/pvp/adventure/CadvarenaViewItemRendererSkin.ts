/*
 * Lays out one place in the arena's list: a stand with a hero figure on it, the rank, and a strip
 * at the bottom behind name and power. It is plain data, which `satisfies Parts` checks while
 * keeping the exact part names.
 */
import type { Parts } from '../../engine';
import { colours, onInk, onPicture } from '../../ui/kit/look';

/**
 * The figure's x of 110 is half the width of 220, which puts it on the middle line of the parts
 * with midX 0; another width needs another x.
 */
export const CadvarenaViewItemRendererSkin = {
  self: { is: 'Self', width: 220, height: 366 },
  imgStand: { is: 'Picture', midX: 0, top: 186, width: 204, height: 104, source: 'cadv_isle_png' },
  figure: { is: 'HeroFigure', x: 110, y: 218 },
  grpPlace: {
    is: 'Group', midX: 0, top: 250, parts: { labRank: { is: 'Label', ...onPicture.heading, colour: colours.wood, midX: 0 }, noRank: { is: 'Label', ...onPicture.strong, midX: 0 } },
  },
  imgName: { is: 'Ink', left: 4, right: 4, bottom: 0, height: 72, alpha: 0.86 },
  labName: { is: 'Label', ...onInk.note, size: 20, midX: 0, alignX: 'middle', bottom: 40 },
  grpPower: {
    is: 'Group', midX: 0, bottom: 8, row: { gap: 4, alignY: 'middle' }, parts: {
      imgPower: { is: 'Picture', width: 26, height: 26, source: 'icon/funcicons/power.png' },
      labPower: { is: 'Label', ...onInk.strong, size: 22 },
    },
  },
} satisfies Parts;
