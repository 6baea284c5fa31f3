/*
 * Lays out the soul disk page: the disk with its buttons above, and a panel with element levels,
 * ring bonuses and the score below. ShenPoView reaches the parts by the names given here, so a
 * renamed part has to be renamed there too.
 */
import type { Parts } from '../../engine';
import { BAR } from '../../hero/state/gradeSkin';
import { full, onInk, onPicture } from '../../ui/kit/look';

/**
 * Height of the lower panel. The disk stands 48 above its upper edge, so a higher panel also
 * pushes the disk up.
 */
const PANEL = 346;
/** Between the rings there is room for what belongs to the disk. */
const beside = { is: 'IconButton', midY: -6, scale: 0.86 } as const;
/**
 * Two columns start at 28 and 362. A width of 312 ends the left one at 340, which leaves 22
 * between them.
 */
const bonus = { is: 'Label', ...onInk.body, size: 22, width: 312 } as const;

/**
 * The bonus labels are looked up as att_ and the number of the ring, so they have to run from
 * att_1 to att_4. The group of the disk measures 596 by 576, the same as SoulDisk itself.
 */
export const ShenPoViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  moneyBar: { is: 'CommonMoneyBar', right: 118, top: 60 },
  destiny: { is: 'DestinyEnter', right: 10, top: 72, scale: 0.9 },
  grpDisk: {
    is: 'Group', midX: 0, bottom: BAR + PANEL + 48, width: 596, height: 576, parts: {
      disk: { is: 'SoulDisk' },
      btnxy: { ...beside, left: 68, icon: 'icon/funcicons/explore.png', label: '星域' },
      btnhp: { ...beside, right: 68, icon: 'icon/funcicons/bag.png', label: '神魄' },
      btnxz: { is: 'IconButton', midX: 0, bottom: 52, scale: 0.86, icon: 'icon/funcicons/refresh.png', label: '旋转' },
    },
  },
  bottomGroup: {
    is: 'Group', left: 0, right: 0, bottom: BAR, height: PANEL, parts: {
      ink: {
        is: 'Ink', left: 12, right: 12, top: 0, bottom: 6, parts: {
          labelAtt: { is: 'Label', ...onInk.strong, midX: 0, top: 42 },
          listLevel: { is: 'List', rowClass: 'ShenPoLevelItem', midX: 0, top: 76, row: { gap: 10 }, childrenTouchable: false },
          att_1: { ...bonus, left: 28, top: 160 },
          att_2: { ...bonus, left: 362, top: 160 },
          att_3: { ...bonus, left: 28, top: 194 },
          att_4: { ...bonus, left: 362, top: 194 },
          btncz: { is: 'InkButton', midX: -130, bottom: 18, width: 200, height: 70, label: '重 生' },
          btnsj: { is: 'GoldButton', midX: 116, bottom: 16, label: '精 炼' },
        },
      },
      scoreTitle: {
        is: 'Group', midX: 0, top: -44, width: 380, height: 78, parts: {
          imgScore: { is: 'Picture', ...full, source: 'kit/head' },
          grpScore: {
            is: 'Group', midX: 0, midY: -2, row: { gap: 12, alignY: 'middle' }, parts: {
              labTitle: { is: 'Label', ...onInk.strong, colour: onInk.title.colour, text: '战力' },
              labScore: { is: 'Label', ...onPicture.title },
            },
          },
        },
      },
    },
  },
} satisfies Parts;
