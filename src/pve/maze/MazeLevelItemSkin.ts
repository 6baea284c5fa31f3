/*
 * Lays out one cell of the maze in a box of 220 by 250, with its ground 200 down. The state names
 * at the end are the forms a cell can take; a part drops out of one through its `in` entry.
 * MazeLevelView subtracts half of CELL.width and CELL.foot from a point on the way, so that a cell
 * stands on that point with its foot.
 */
import type { Parts } from '../../engine';
import { onPicture } from '../../ui/kit/look';

/** The size of a cell, and where its ground lies. */
export const CELL = { width: 220, height: 250, foot: 200 } as const;
/**
 * This is 110. A picture 240 wide with anchorX 120 reaches from -10 to 230 there, 10 beyond the
 * cell on either side; with anchorY 250 at 214 its top lies at -36.
 */
const middle = CELL.width / 2;
const absent = { absent: true } as const;
/**
 * Spread over the four states other than `boss`, it leaves a part to the enemy alone. A new state
 * has to be added here too, or the enemy's parts show in it.
 */
const noEnemy = { item: absent, box: absent, buffBox: absent, next: absent } as const;

export const MazeLevelItemSkin = {
  self: { is: 'Self', width: CELL.width, height: CELL.height },
  grpGround: { is: 'Group', x: middle, y: CELL.foot, touchable: false, childrenTouchable: false },
  taijie1: { is: 'Picture', x: -62, y: 150, width: 90, height: 60, source: 'yjmg_taijie_1_png', visible: false, touchable: false },
  taijie2: { is: 'Picture', x: 192, y: 150, width: 90, height: 60, source: 'yjmg_taijie_2_png', visible: false, touchable: false },
  touchImg: { is: 'Picture', x: middle, y: CELL.foot + 14, width: 240, height: 250, anchorX: 120, anchorY: 250, touchable: false, visible: false },
  imgNext: { is: 'Picture', x: middle, y: CELL.foot + 14, width: 240, height: 250, anchorX: 120, anchorY: 250, touchable: false },
  grpDoor: { is: 'Group', x: middle, y: CELL.foot + 14, touchable: false, childrenTouchable: false },
  itemImg: { is: 'Picture', midX: 0, y: 60, width: 150, height: 150, touchable: false, in: { boss: absent } },
  mGroup: {
    is: 'Group', width: CELL.width, height: CELL.height, childrenTouchable: false, parts: {
      bossImg: { is: 'Group', x: middle, y: CELL.foot, scale: 0.82, in: noEnemy },
      sGroup: { is: 'Group', midX: 0, y: 40, row: { gap: -4 } },
      scoreImg: { is: 'Picture', midX: 0, y: 212, width: 150, height: 34, source: 'kit/notice', in: noEnemy },
      scoreGroup: { is: 'Group', midX: 0, y: 214, parts: { scoreLabel: { is: 'Label', ...onPicture.strong } } },
    },
  },
  grpItem: { is: 'Group', x: middle, y: CELL.foot, touchable: false, childrenTouchable: false },
  labelImg: { is: 'Picture', midX: 0, y: 208, scale: 0.6, touchable: false, visible: false },
  nextDiff: { is: 'Picture', midX: 0, y: 216, scale: 0.6, touchable: false, visible: false },
  arrowImg: { is: 'Picture', x: middle, y: 40, width: 44, height: 40, anchorX: 22, source: 'yjmg_jiantou_png', touchable: false, visible: false },
  touchGroup: { is: 'Group', x: 20, y: 50, width: CELL.width - 40, height: 190, touchable: true },
} satisfies Parts<'item' | 'boss' | 'box' | 'buffBox' | 'next'>;
