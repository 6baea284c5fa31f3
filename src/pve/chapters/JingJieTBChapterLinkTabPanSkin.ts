/*
 * Lays out the screen of one chapter as nested data: the linked sections with an arrow on either
 * side, below them the star chests beside the panel of a section, and a strip of buttons at the
 * foot. Nothing runs here. Fragments used more than once are spread into the parts that need them,
 * and the sizes that have to meet are worked out from the same constants, so a change to one of
 * those moves its neighbours too.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture, small } from '../../ui/kit/look';

/**
 * Both arrows keep 12 from the edge of the 720 wide group: the left one has x 12, and the right
 * one ends at 664 + 44 = 708. A new width needs a new x on the right.
 */
const arrow = { is: 'Picture', y: 126, width: 44, height: 48, touchable: true } as const;
/**
 * `as const` keeps `is` a literal, without which the spread parts would have a plain string there
 * and fail the check against `Parts`.
 */
const button = { is: 'IconButton', width: 76, height: 104 } as const;
/** How high the bar of the chests is. */
export const CHESTS = 452;
/** The room for the panels, over the foot. */
const panel = { is: 'Ink', bottom: 152, height: 578 } as const;

/**
 * The way ends 152 + 578 = 730 over the bottom, just where the panels begin. Sideways the panels
 * run from 12 to 136 and from 148 to 708, which leaves 12 between them and at both edges. The star
 * bar is turned by -90 degrees, so its width is its height on the screen: from y 86 + 452 = 538 it
 * rises to 86, the same span as the group of chests beside it. Change `CHESTS` and both follow.
 */
export const JingJieTBChapterLinkTabPanSkin = {
  self: { is: 'Self', ...full },
  grpAll: {
    is: 'Group', midX: 0, top: 0, bottom: 0, width: 720, parts: {
      grpWay: {
        is: 'Group', left: 0, right: 0, top: 0, bottom: panel.bottom + panel.height, parts: {
          grpChapter: {
            is: 'Group', midX: 0, midY: 0, column: { gap: 4, alignX: 'middle' }, parts: {
              grpLink: {
                is: 'Group', width: 720, height: 276, parts: {
                  comLink: { is: 'JingJieTBChapterLinkCom', midX: 0, y: 0, visible: false },
                  btnLeft: { ...arrow, x: 12, source: 'kit/arrow-left' },
                  btnRight: { ...arrow, x: 664, source: 'kit/arrow-right' },
                },
              },
              comTips: { is: 'JingJieTBChapterLinkTipsCom' },
            },
          },
        },
      },
      grpStars: {
        ...panel, x: 12, width: 124, parts: {
          labStarRew: { is: 'Label', ...onInk.note, size: 20, midX: 0, top: 14 },
          imgStar: { is: 'Picture', x: 10, top: 40, width: 32, height: 32, source: 'kit/star-on' },
          labStar: { is: 'Label', ...onInk.strong, x: 46, top: 42 },
          barStar: { is: 'Bar', x: 14, y: 86 + CHESTS, width: CHESTS, height: 20, rotation: -90, colour: 'gold', showText: false },
          grpBox: { is: 'Group', x: 34, y: 86, width: 84, height: CHESTS, parts: {
            box0: { is: 'JingJieTBStarBox' }, box1: { is: 'JingJieTBStarBox' }, box2: { is: 'JingJieTBStarBox' }, box3: { is: 'JingJieTBStarBox' },
          } },
        },
      },
      grpSection: {
        ...panel, x: 148, width: 560, parts: {
          labSection: { is: 'Label', ...onInk.title, left: 26, top: 22 },
          labPower: { is: 'Label', ...onInk.note, left: 26, top: 70 },
          btnRecord: { is: 'InkButton', ...small, right: 18, top: 22, width: 120, label: '战 绩' },
          line: { is: 'Picture', left: 20, right: 20, top: 106, source: 'kit/line-ink' },
          listRule: { is: 'List', rowClass: 'JingJieTBChapterRuleItem', left: 34, top: 132, column: { gap: 16 } },
          imgFull: {
            is: 'Group', midX: 0, top: 128, width: 300, height: 130, touchable: false, parts: {
              imgGlow: { is: 'Picture', midX: 0, midY: -14, width: 200, height: 150, source: 'kit/glow' },
              stars: { is: 'Stars', midX: 0, top: 14, size: 56, max: 3, value: 3 },
              labFull: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 14, text: '满星通关' },
            },
          },
          labPass: { is: 'Label', ...onInk.note, left: 34, top: 300, text: '通关奖励' },
          listReward: { is: 'List', rowClass: 'JingJieTBRewardItem', left: 34, top: 336, row: { gap: 14 } },
          btnSweep: { is: 'BlueButton', midX: -132, bottom: 28 },
          btnFight: { is: 'GoldButton', midX: 132, bottom: 28 },
        },
      },
    },
  },
  grpFoot: {
    is: 'BottomStrip', parts: {
      buttons: {
        is: 'Group', right: 22, midY: 0, row: { gap: 26 }, parts: {
          btnChapter: { ...button, icon: 'icon/funcicons/explore.png', label: '章节' },
          btnRank: { ...button, icon: 'icon/funcicons/rank.png', label: '排行' },
          btnShop: { ...button, icon: 'icon/funcicons/shop.png', label: '商店' },
        },
      },
    },
  },
} satisfies Parts;
