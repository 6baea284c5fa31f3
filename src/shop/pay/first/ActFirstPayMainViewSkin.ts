/*
 * Lays out the first-payment window as plain data: a veil, then a centred 720 by 1280 group with
 * the scene, the tabs and a paper panel. The paper holds two bodies in the same place, scroll and
 * grpCollect, and both start hidden. State style_1 shows the first and style_2 the second, so with
 * neither state set no rewards are seen. Rows are tied to their renderers by class name in
 * rowClass, so renaming one of those classes means changing the string here too.
 */
import type { Parts } from '../../../engine';
import { full, onPaper, onPicture } from '../../../ui/kit/look';

/**
 * Shared by btnPrev and btnNext, which add only their side and their picture. The "as const" keeps
 * 'Group' a literal type, which the check against Parts at the end relies on.
 */
const arrow = { is: 'Group', top: 92, width: 52, height: 76, touchable: true, childrenTouchable: false } as const;
/**
 * Used as it is for btnPrev; btnNext spreads it and adds mirrored, so one picture serves both
 * directions.
 */
const sign = { is: 'Picture', midX: 0, midY: 0, width: 34, height: 38, source: 'kit/arrow-left' } as const;
/**
 * Background, mask and frame share this box so that they lie exactly on each other. Across, 20 +
 * 680 leaves 20 of the 720 on the right; down, it ends at 92 + 800 = 892, which is 62 below the
 * top of the paper at 830.
 */
const scene = { left: 20, top: 92, width: 680, height: 800 } as const;

/**
 * The widths hang together: the paper is 720 - 10 - 10 = 700 wide and scroll 700 - 48 - 48 = 604,
 * just enough for two reward cards of 296 with the gap of 12.
 */
export const ActFirstPayMainViewSkin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1280, touchable: false, parts: {
      imgBg: { is: 'Picture', ...scene, source: 'img_shouchong_beijing_png', touchable: true },
      grpEffect: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
      imgMask: { is: 'Picture', ...scene },
      grpMiddle: { is: 'HeroPainting', left: 360, top: 868, touchable: false, childrenTouchable: false },
      imgFrame: { is: 'Picture', ...scene, source: 'kit/card-frame', touchable: false },
      tabs: { is: 'TabBar', midX: 0, top: 34, rowClass: 'ActFirstPayTabItem', row: { gap: 8 } },
      imgWords: { is: 'Picture', left: 52, top: 124, touchable: false },
      imgWords2: { is: 'Picture', left: 56, top: 204, source: 'img_shouchong_fubiaoti_png', touchable: false },
      grpName: {
        is: 'Group', left: 40, top: 766, height: 44, touchable: false, parts: {
          imgName: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/name-plate' },
          grpWords: {
            is: 'Group', left: 26, right: 26, midY: 0, row: {}, parts: {
              labRank: { is: 'Label', ...onPicture.heading, size: 24 }, labName: { is: 'Label', ...onPicture.heading, size: 24 },
            },
          },
        },
      },
      btnTry: { is: 'IconButton', right: 36, top: 706, icon: 'icon/funcicons/eye.png', label: '英雄详情' },
      paper: {
        is: 'Paper', left: 10, right: 10, top: 830, height: 384, parts: {
          scroll: {
            is: 'Scroller', left: 48, right: 48, top: 26, height: 210, scrollsY: false, visible: false, in: { style_1: { visible: true } }, parts: {
              list: { is: 'List', rowClass: 'ActFirstPayRewardItem', row: { gap: 12 } },
            },
          },
          btnPrev: { ...arrow, left: 2, parts: { imgPrev: sign } },
          btnNext: { ...arrow, right: 2, parts: { imgNext: { ...sign, mirrored: true } } },
          grpCollect: {
            is: 'Group', left: 30, right: 30, top: 26, height: 210, visible: false, in: { style_2: { visible: true } }, parts: {
              listCollect: { is: 'List', rowClass: 'ActFirstPayRewardItem2', midX: 0, top: 6, row: { gap: 18 } },
              btnGet: { is: 'GreenButton', midX: 0, top: 130 },
              imgGot: { is: 'Badge', midX: 0, top: 148, scale: 1.4, colour: 'green' },
              labHint: { is: 'Label', ...onPaper.strong, midX: 0, top: 152 },
            },
          },
          grpPaid: {
            is: 'Group', left: 40, bottom: 50, row: { gap: 8, alignY: 'middle' }, parts: {
              labPaidWords: { is: 'Label', ...onPaper.body, text: '已充值' }, labPaid: { is: 'Label', ...onPaper.good, size: 28 },
            },
          },
          btnCharge: { is: 'GoldButton', right: 36, bottom: 28, width: 312, height: 88, label: '前往充值' },
        },
      },
      btnClose: { is: 'CloseButton', right: 14, top: 104 },
    },
  },
} satisfies Parts<'style_1' | 'style_2'>;
