/*
 * Lays out the result window for its two states, a victory and a defeat. `CmnCutOutView` picks the
 * state, fills the texts and the list, and sizes the scroller by its content. A defeat leaves out
 * the player's head, level and experience, so the list moves up from 196 to 100 and the panel is
 * 100 lower.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

/**
 * The view sets these same words as its state, so a change here must be made there too.
 */
type State = 'gamewin' | 'gamelose';

/**
 * The veil starts untouchable, and the view wakes it after a second. Its `ui` is typed by this
 * constant, so renaming a part means changing the view as well.
 */
export const CmnCutOutSkin = {
  backRect: { is: 'Veil', touchable: false },
  twContainer: {
    is: 'Group', ...full, parts: {
      gpMain: {
        is: 'Group', midX: 0, midY: 60, width: 720, height: 560, in: { gamewin: { height: 560 }, gamelose: { height: 460 } }, parts: {
          ground: { is: 'Picture', ...full, top: -120, source: 'kit/band', touchable: false },
          gpTitle: { is: 'Group', midX: 0, top: 24, parts: { lblFight: { is: 'Label', ...onPicture.heading, size: 26 } } },
          gpContent: {
            is: 'Group', midX: 0, top: 78, width: 520, height: 96, in: { gamelose: { absent: true } }, parts: {
              comHead: { is: 'BaseHeadCom', left: 0, midY: 0, scale: 0.9 },
              lblGrade: { is: 'Label', ...onInk.strong, left: 108, top: 10 },
              pgbExp: { is: 'Bar', left: 108, right: 0, bottom: 14, colour: 'blue' },
            },
          },
          scr: {
            is: 'Scroller', midX: 0, top: 196, in: { gamelose: { top: 100 } }, parts: { list: { is: 'List' } },
          },
          btnData: { is: 'InkButton', right: 44, top: 14, width: 112, height: 64, label: '战报' },
          buttons: {
            is: 'Group', midX: 0, bottom: 66, row: { gap: 24 }, parts: {
              btnBack: { is: 'BlueButton' },
              btnSure: { is: 'GoldButton' },
            },
          },
          labTips: { is: 'Label', ...onPicture.note, midX: 0, bottom: 22 },
        },
      },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -330, in: { gamelose: { midY: -280 } } },
} satisfies Parts<State>;
