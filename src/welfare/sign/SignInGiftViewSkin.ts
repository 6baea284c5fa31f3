/*
 * Describes a gift window as data alone: a clipped scene with a hero, a frame and captions over
 * it, and a panel with gifts, days and a button. The button, the time label and the taken badge
 * share the bottom middle of the panel. Nothing here says which of them shows, so that is for the
 * code that uses the skin.
 */
import type { Parts } from '../../engine';
import { onInk, onPicture } from '../../ui/kit/look';

/**
 * The scene box spans 35 to 735, and its picture starts at -420, so heights 420 to 1120 of the
 * 1560 are seen. The frame stands out by 5 on each side: move or resize both together.
 */
export const SignInGiftViewSkin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1190, touchable: false, parts: {
      grpScene: {
        is: 'Group', left: 37, right: 37, top: 35, height: 700, clip: 'box', touchable: false, childrenTouchable: false, parts: {
          imgScene: { is: 'Picture', midX: 0, top: -420, width: 720, height: 1560 },
          grpHero: { is: 'HeroPainting', midX: 0, top: 524 },
        },
      },
      imgFrame: { is: 'Picture', left: 32, right: 32, top: 30, height: 710, source: 'kit/card-frame', touchable: false },
      labTitle: { is: 'Label', ...onPicture.title, size: 52, midX: 0, top: 58, text: '登录有礼' },
      labWords: { is: 'Label', ...onPicture.note, midX: 0, top: 126, text: '连续八日，天天有英雄携礼来访' },
      imgPlate: { is: 'Picture', midX: 0, top: 574, width: 460, height: 60, source: 'kit/name-plate', touchable: false },
      labHero: { is: 'Label', ...onPicture.heading, size: 32, midX: 0, top: 584 },
      panel: {
        is: 'Ink', left: 16, right: 16, top: 648, height: 520, parts: {
          labGift: { is: 'Label', ...onInk.strong, left: 26, top: 52, width: 220 },
          listGift: { is: 'List', rowClass: 'BasePropItem', midX: 0, top: 20, row: { gap: 16 } },
          listDay: { is: 'List', rowClass: 'SignInGiftDayItem', midX: 0, top: 136, grid: { columns: 4, gap: 10, gapY: 12 } },
          btnTake: { is: 'GoldButton', midX: 0, bottom: 32, width: 280, label: '领 取' },
          labTime: { is: 'Label', ...onInk.good, size: 28, midX: 0, bottom: 54 },
          imgTaken: { is: 'Badge', midX: 0, bottom: 50, text: '已领取', colour: 'green' },
        },
      },
      btnClose: { is: 'CloseButton', right: 12, top: 8 },
    },
  },
} satisfies Parts;
