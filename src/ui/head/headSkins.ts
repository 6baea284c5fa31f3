import type { Parts } from '../../engine';
import { colours, full, onPicture } from '../kit/look';

/** Levels on heads, one set of letters for all. */
export const levelFont = { size: 20, bold: true, colour: colours.ink.word, edge: 3, edgeColour: colours.line } as const;
/** Levels on cards; one that is only kept for a hero is blue. */
export const cardFont = { ...levelFont, size: 22 } as const;
export const keptFont = { ...cardFont, colour: 0x8fe0ff } as const;

/** A hero in a frame of its rank. What stands still is one bitmap; the animation of high ranks plays over it. */
const head = (side: number, star: number) =>
  ({
    self: { is: 'Self', width: side, height: side },
    grpItem: {
      is: 'Group', width: side, height: side, frozen: true, parts: {
        rarityBgImg: { is: 'Picture', ...full, placeholder: true },
        imageIcon: { is: 'Picture', x: side / 12, y: side / 12, width: (side * 5) / 6, height: (side * 5) / 6 },
        grpCamp: { is: 'Group', left: 1, top: 1, parts: { campImg: { is: 'Picture', width: side * 0.3, height: side * 0.3 } } },
        rareStar: { is: 'Picture', midX: 0, bottom: 2, width: star, height: (star * 34) / 150 },
        heroLvLab: { is: 'BitmapLabel', font: levelFont, right: 7, top: 3 },
      },
    },
    gpEff: { is: 'Group', midX: 0, midY: 0 },
    imgRed: { is: 'RedDot' },
  }) satisfies Parts;

export const AvatarItemViewSkin = head(96, 126);
export const AvatarItemBigViewSkin = head(120, 116);

const bar = { is: 'Bar', left: 4, right: 4, height: 12, showText: false, glideMs: 0, touchable: false } as const;

/** A head with what battles have left of him below: hit points and rage. */
export const headWithBars = {
  ...AvatarItemViewSkin,
  self: { is: 'Self', width: 96, height: 121 },
  gpEff: { is: 'Group', midX: 0, y: 48 },
  barHp: { ...bar, top: 98 },
  barRage: { ...bar, top: 109, colour: 'gold' },
} satisfies Parts;
export const MOST_RAGE = 1000;

export const AvatarItemCircleViewSKin = head(96, 110);

export const AvatarItemView1Skin = {
  self: { is: 'Self', width: 150, height: 210 },
  grpItem: {
    is: 'Group', midX: 0, midY: 0, width: 150, height: 210, anchorX: 75, anchorY: 105, frozen: true, parts: {
      rarityBgImg: { is: 'Picture', ...full, placeholder: true },
      imageIcon: { is: 'Picture', left: 8, right: 8, top: 6, height: 187 },
      imgName: { is: 'Picture', left: 7, right: 7, bottom: 7, height: 32, source: 'kit/notice', alpha: 0.8 },
      grpCamp: { is: 'Group', left: 4, top: 4, parts: { campImg: { is: 'Picture', width: 38, height: 38 } } },
      heroLvLab: { is: 'BitmapLabel', font: cardFont, right: 12, top: 8 },
      nameLabel: { is: 'Label', ...onPicture.note, midX: 0, bottom: 8 },
      rareStar: { is: 'Picture', midX: 0, midY: 62, width: 140, height: 32 },
      inFightArr: { is: 'Badge', left: -2, top: 46, height: 30, text: '上阵', colour: 'green', visible: false },
    },
  },
  gpEff: { is: 'Group', midX: 0, midY: 0 },
  imgRed: { is: 'RedDot' },
} satisfies Parts;
