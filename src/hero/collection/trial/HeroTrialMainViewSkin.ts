/*
 * Lays out the trial window: a framed scene, the moving heroes over it, and a bottom strip with
 * the time and the button. Several pictures have no source here because the view fills them when
 * it shows a set. Titles, banner and name plates overlap in purpose: the view shows the plates for
 * several heroes and the title with the banner for one. The base view reaches its parts by name
 * through a cast, so a renamed part is not reported there by the type check.
 */
import type { Parts } from '../../../engine';
import { full, onInk, onPicture } from '../../../ui/kit/look';

const plate = { is: 'Picture', touchable: false } as const;
/**
 * The scene lies 5 inside this frame on each side: left 37 against 32, and its lower edge at 925
 * against 930.
 */
const card = { left: 32, right: 32, top: 30, height: 900 } as const;
/**
 * With its children untouchable, the whole 84 by 90 area answers a tap, not just the smaller sign.
 */
const arrow = { is: 'Group', top: 480, width: 84, height: 90, touchable: true, childrenTouchable: false } as const;
/**
 * Both arrows share this picture; the right one mirrors it.
 */
const sign = { is: 'Picture', midX: 0, midY: 0, width: 40, height: 44, source: 'kit/arrow-left' } as const;

export const HeroTrialMainViewSkin = {
  backRect: { is: 'Veil' },
  grpAll: {
    is: 'Group', midX: 0, midY: 0, width: 720, height: 1160, touchable: false, parts: {
      grpScene: {
        is: 'Group', left: 37, right: 37, top: 35, height: 890, clip: 'box', touchable: false, parts: {
          imgScene: { is: 'Picture', midX: 0, bottom: 0, width: 800, height: 1600, source: 'ui2/bg/garden.jpg' },
          imgBg: { is: 'Picture', ...full },
        },
      },
      imgFrame: { is: 'Picture', ...card, source: 'kit/card-frame', touchable: false },
      labTitle: { is: 'Label', ...onPicture.title, size: 52, midX: 0, top: 60, text: '英雄试玩' },
      labWords: { is: 'Label', ...onPicture.note, midX: 0, top: 130, text: '免费相助，与你并肩一战' },
      imgTitle: { is: 'Picture', midX: 0, top: 150, width: 420, height: 76, touchable: false },
      imgTitleLeft: { is: 'Picture', left: 40, top: 150, width: 420, height: 76, touchable: false },
      grpEffect: { is: 'Group', width: 720, height: 1160, touchable: false, childrenTouchable: false },
      imgBanner: { is: 'Picture', midX: 0, top: 800, width: 640, height: 120, touchable: false },
      btnPrev: { ...arrow, left: 30, parts: { imgPrev: sign } },
      btnNext: { ...arrow, right: 30, parts: { imgNext: { ...sign, mirrored: true } } },
      grpBottom: {
        is: 'Group', left: 32, right: 32, top: 900, height: 236, touchable: false, parts: {
          imgBack: { is: 'Picture', ...full, source: 'kit/ink', touchable: true },
          grpTwo: {
            is: 'Group', midX: 0, top: -38, row: { gap: 24 }, touchable: false, parts: { imgHero1: plate, imgHero2: plate },
          },
          grpTime: {
            is: 'Group', midX: 0, top: 60, row: { gap: 8, alignY: 'middle' }, touchable: false, parts: {
              labTime: { is: 'Label', ...onInk.note, text: '剩余时间' }, labCountDown: { is: 'Label', ...onInk.good },
            },
          },
          btnTrial: { is: 'GoldButton', midX: 0, bottom: 40, width: 280, label: '免费试玩' },
          btnTips: { is: 'HelpButton', right: 24, bottom: 48 },
        },
      },
      btnClose: { is: 'CloseButton', right: 12, top: 8 },
    },
  },
} satisfies Parts;
