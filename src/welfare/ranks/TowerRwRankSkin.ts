/*
 * Lays out the page of a ranking: a picture behind, the player's standing and the ways at the top,
 * the scrolling list in the middle, the step rewards below it and the tabs at the foot. In the
 * state "over" the step panel disappears and the list grows down into its room.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

const way = { is: 'IconButton', scale: 0.8 } as const;
/**
 * The step panel starts at 178 and is 162 high, so it ends at 340, and 350 leaves a gap of 10. A
 * change to the panel's place or height has to be followed here.
 */
const WITH_STEPS = 350;
/**
 * Without the panel only the tabs lie below: 8 from the edge and 150 high, they end at 158, which
 * leaves 12.
 */
const WITHOUT = 170;

export const TowerRwRankSkin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Picture', midX: 0, midY: 0, width: 820, height: 1640 },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.3 },
  labName: { is: 'Label', ...onPicture.title, size: 40, left: 30, top: 24 },
  labTime: { is: 'Label', ...onPicture.body, left: 30, top: 80 },
  grpOwn: {
    is: 'Ink', left: 30, top: 122, width: 420, height: 52, parts: {
      labScore: { is: 'Label', ...onInk.body, size: 22, left: 16, midY: 0 }, labRank: { is: 'Label', ...onInk.body, size: 22, right: 16, midY: 0 },
    },
  },
  grpWays: {
    is: 'Group', right: 24, top: 70, row: { gap: 10 }, parts: {
      btnShow: { ...way, icon: 'icon/funcicons/firework.png', label: '活动' },
      btnRank: { ...way, icon: 'icon/funcicons/ranking.png', label: '榜单' },
      btnRule: { ...way, icon: 'icon/funcicons/book.png', label: '规则' },
    },
  },
  scroll: {
    is: 'ListBox', left: 24, right: 24, top: 190, bottom: WITH_STEPS, in: { over: { bottom: WITHOUT } }, parts: {
      list: { is: 'List', rowClass: 'towerRwRankItemRender', column: { gap: 10 } },
    },
  },
  grpStep: {
    is: 'Ink', left: 24, right: 24, bottom: 178, height: 162, in: { over: { visible: false } }, parts: {
      labStep: { is: 'Label', ...onInk.heading, left: 20, top: 12 },
      listStep: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 12, scale: 0.86, row: { gap: 14 } },
      btnGet: { is: 'GreenButton', right: 20, bottom: 26, width: 190 },
      imgAll: { is: 'Badge', right: 30, bottom: 50, text: '已全部领取', colour: 'green' },
    },
  },
  tabs: { is: 'List', midX: 0, bottom: 8, rowClass: 'TowerRwRankTabItem', row: { gap: 8 } },
} satisfies Parts<'over'>;
