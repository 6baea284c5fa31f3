/*
 * Lays out the window for changing heroes: two slots with price and buttons above, the list of
 * heroes below, and a strip at the top and the bottom. HeroChangeView finds the parts by their
 * names here.
 */
import type { Parts } from '../../engine';
import { full } from '../../ui/kit/look';

/** The foot, and how high the heroes lie on it. */
const FOOT = 136;
/**
 * 136 + 408 = 544 from the bottom, where the stage ends. The paper starts at 142 and is 396 high,
 * so it ends at 538 and keeps a gap of 6 on both sides.
 */
const LIST = FOOT + 408;

/**
 * What must rest while the pond works belongs in grpBody, because the view blocks touches on that
 * group; the back button lies outside and keeps working. The slots are 202 wide: the left one
 * starts at 82 and the right one ends at 638 of 720, which leaves 82 on either side.
 */
export const HeroChangeSkin = {
  rect: { is: 'Plate', ...full, colour: 0x1b2047 },
  imgBack: { is: 'Picture', midX: 0, bottom: 0, width: 820, height: 1640, source: 'ui2/bg/wishing_pond.jpg' },
  imgShade: { is: 'Plate', ...full, colour: 0x1a1238, alpha: 0.25 },
  grpBody: {
    is: 'Group', ...full, parts: {
      grpStage: {
        is: 'Group', left: 0, right: 0, top: 84, bottom: LIST, parts: {
          grpMiddle: {
            is: 'Group', midX: 0, midY: 0, width: 720, height: 476, parts: {
              slotLeft: { is: 'HeroChangeSlot', x: 82, y: 0 },
              imgBecomes: { is: 'Picture', midX: 0, y: 122, scale: 1.5, source: 'kit/becomes' },
              slotRight: { is: 'HeroChangeSlot', x: 436, y: 0 },
              grpCost: {
                is: 'Group', midX: 0, y: 328, width: 320, height: 54, visible: false, parts: {
                  imgCost: { is: 'Picture', ...full, source: 'kit/name-plate' },
                  costs: { is: 'CostRows', midX: 0, midY: 0, isDark: true },
                },
              },
              grpButtons: {
                is: 'Group', midX: 0, y: 392, row: { gap: 40 }, parts: {
                  btnTransform: { is: 'GoldButton' }, btnAgain: { is: 'BlueButton' }, btnConfirm: { is: 'GoldButton' },
                },
              },
            },
          },
        },
      },
      paper: {
        is: 'Paper', left: 12, right: 12, bottom: FOOT + 6, height: LIST - FOOT - 12, parts: {
          scroller: {
            is: 'ListBox', left: 16, right: 16, top: 18, height: 358, scrollsX: true, scrollsY: false, foot: 'kit/slot', parts: {
              list: { is: 'List', rowClass: 'HeroChangeRenderer', grid: { rows: 3, gap: 6, gapY: 14, pad: { left: 4, right: 4, top: 4, bottom: 4 } } },
            },
          },
          noItem: { is: 'CommonNoMsgBar', midX: 0, midY: 0, visible: false },
        },
      },
    },
  },
  comTopView: { is: 'TopStrip', title: '英雄转化' },
  foot: {
    is: 'BottomStrip', parts: {
      backBtn: { is: 'BackButton', left: 20, midY: 0 },
      campTab: { is: 'ComCampCarRarTab', right: 20, midY: 0 },
    },
  },
} satisfies Parts;
