/*
 * A layout table for the window in which a circle is fed: a wheel with the level, two arrows, the
 * experience, the attributes, and the materials with their buttons. It is data alone, and each
 * `in` entry replaces properties while that state holds. In `max` the frame shrinks from 1060 to
 * 620, experience and materials go, and a picture appears where the bars were. `satisfies` checks
 * the table against both states yet keeps its literal part names.
 */
import type { Parts } from '../../engine';
import { across, onPaper, onPicture, small } from '../../ui/kit/look';

/**
 * Spread into both arrows, so that they differ in side and picture alone. Without `as const` the
 * kind would widen to a plain string.
 */
const arrow = { is: 'Picture', top: 136, width: 60, height: 60, touchable: true } as const;
/**
 * proAddExp and proExp share this box and overlap, so their order in the table matters and a
 * change here moves both.
 */
const bar = { is: 'Bar', left: 0, right: 0, top: 34, height: 28 } as const;

/**
 * The sections stand at fixed tops, so a changed height must be carried on by hand: grpAttr runs
 * from 350 to 600, just above grpBottom at 608, and in `max` from 360 to 590, inside the smaller
 * frame.
 */
export const MYZLUpGradeViewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 680, height: 1060, in: { max: { height: 620 } }, parts: {
      grpCircle: {
        is: 'Ink', ...across, top: 78, height: 176, touchable: false, parts: {
          grpWheel: { is: 'Group', left: 4, right: 4, top: 4, bottom: 4, clip: 'box', parts: {
            imgBg: { is: 'Picture', midX: 0, midY: 0, width: 380, height: 380 },
          } },
          labLv: { is: 'Label', ...onPicture.title, midX: 0, midY: 0 },
        },
      },
      btnLeft: { ...arrow, left: 40, source: 'kit/arrow-left' },
      btnRight: { ...arrow, right: 40, source: 'kit/arrow-right' },
      grpExp: {
        is: 'Group', ...across, top: 268, height: 66, in: { max: { visible: false } }, parts: {
          labCur: { is: 'Label', ...onPaper.strong, left: 0, top: 0 },
          labNext: { is: 'Label', ...onPaper.good, left: 116, top: 0 },
          labAddExp: { is: 'Label', ...onPaper.good, right: 0, top: 0 },
          proAddExp: { ...bar, colour: 'gold', showText: false },
          proExp: { ...bar },
        },
      },
      imgMax: { is: 'Picture', midX: 0, top: 274, source: 'img_bowuzhi_ydmj_ysz_png', visible: false, in: { max: { visible: true } } },
      grpAttr: {
        is: 'Group', ...across, top: 350, height: 250, in: { max: { top: 360, height: 230 } }, parts: {
          labTitle1: { is: 'Heading', midX: 0, top: 0 },
          scrollAttr: { is: 'ListBox', left: 0, right: 0, top: 46, bottom: 0, parts: {
            attrList: { is: 'List', left: 0, right: 0, rowClass: 'AttrAddRednerCom', reuse: false, visible: false, column: { gap: 8 } },
          } },
        },
      },
      grpBottom: {
        is: 'Group', ...across, top: 608, bottom: 30, in: { max: { visible: false } }, parts: {
          labTitle2: { is: 'Heading', midX: 0, top: 0 },
          scroll: {
            is: 'ListBox', left: 0, right: 0, top: 44, height: 256, parts: {
              itemList: { is: 'List', rowClass: 'MYZLUpGradeItemRenderer', grid: { columns: 6, gap: 10, gapY: 8, pad: { left: 6, top: 6 } } },
            },
          },
          moneyItem: { is: 'CommonMoneyBarItem', midX: 0, bottom: 72 },
          btnSetting: { is: 'PaperButton', ...small, left: 0, bottom: 0, label: '设 置' },
          btnQuickSelect: { is: 'BlueButton', ...small, width: 200, midX: -26, bottom: 0 },
          btnUpGrade: { is: 'GoldButton', right: 0, bottom: 0, width: 200, height: 64, in: { plain: { right: NaN, midX: 0 } } },
        },
      },
    },
  },
} satisfies Parts<'max' | 'plain'>;
