import type { Parts } from '../../engine';
import { onPicture } from '../../ui/kit/look';

/** Three of them fit side by side. */
const below = { width: 206 } as const;

/** Laid out for the lowest screens; higher ones show more of the battle around it. */
export const FightResultSkin = {
  rcBg: { is: 'Veil' },
  board: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1280, parts: {
      mid: {
        is: 'Group', midY: 45, width: 720, height: 1280, childrenTouchable: false, parts: {
          // A beaten hero lies below where he stood.
          grpPaint: { is: 'HeroPainting', x: 360, y: 675, scale: 0.95, in: { lose: { x: 455, y: 606 } } },
          plate: { is: 'NamePlate', midX: 0, y: 682, visible: false },
        },
      },
      imgWin0: {
        is: 'Group', midX: 0, y: 136, width: 400, height: 160, childrenTouchable: false, parts: {
          imgTitle: {
            is: 'Picture', midX: 0, midY: 0, source: 'img_js_jiesuan_shengli_ysz_png',
            in: { lose: { source: 'img_js_jiesuan_shibai_ysz_png' } },
          },
        },
      },
      down: {
        is: 'Group', width: 720, height: 1280, parts: {
          imgBand: { is: 'Picture', y: 772, width: 720, height: 348, source: 'img_zdjs_diban_png', touchable: false },
          rewardGroup: { is: 'ResultRewards', midX: 0, y: 775 },
          downBtn: {
            is: 'Group', midX: 0, y: 1150, row: { gap: 18 }, parts: {
              btnAgain: { is: 'BlueButton', ...below, label: '再次挑战', visible: false, inLayout: false },
              strengBtn: { is: 'BlueButton', ...below, in: { win: { absent: true } } },
              okBtn: { is: 'GoldButton', ...below },
            },
          },
          resultViewLabel: { is: 'Label', ...onPicture.note, midX: 0, y: 1240 },
        },
      },
      lblFightName: { is: 'Label', ...onPicture.note, x: 24, y: 58, maxWidth: 520 },
      btnData: { is: 'InkButton', right: 24, y: 40, width: 120, height: 64, label: '数据' },
    },
  },
} satisfies Parts<'win' | 'lose'>;
