/*
 * Lays out the first page of the hero window: equipment above, a paper with levels and buttons
 * below, small controls at the side. gradePaper and effectPlace bring parts shared with
 * HeroGradePane, which finds them by name; HeroStateView fills and shows the page's own.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';
import { BAR, effectPlace, gradePaper, round, ROUNDS } from './gradeSkin';

/** Beside the hero, and below them what belongs to all of them. */
const side = { is: 'IconButton', scale: 0.8 } as const;

/**
 * labHint at 462 lies within the strip of grp_oneKey, 453 to 517, so HeroStateView shows one of
 * them at a time. bottomGroup rests at BAR, the same value to which playTween returns it.
 * btnChange starts hidden and out of the layout until showHeroLink decides.
 */
export const HeroStateSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  equipList: { is: 'HeroStateEquipListCom', midX: 0, bottom: 800 },
  btnFavor: { is: 'Button', left: ROUNDS.left + 148, top: ROUNDS.top, skin: round('hero_round_favor_png') },
  effect: effectPlace,
  grpSide: {
    is: 'Group', right: 14, top: 111, row: { gap: 4 }, parts: {
      btnChange: { ...side, icon: 'icon/funcicons/refresh.png', label: '换阵营', visible: false, inLayout: false },
    },
  },
  bottomGroup: {
    is: 'Group', left: 0, right: 0, bottom: BAR, height: 528, parts: {
      paper: {
        is: 'Paper', left: 12, right: 12, top: 0, bottom: 6, parts: {
          ...gradePaper,
          onePOBtn: { is: 'PaperButton', left: 24, top: 370, width: 162, height: 64, label: '一键穿戴' },
          btnReset: { is: 'PaperButton', right: 24, top: 370, width: 162, height: 64, label: '重 置' },
          labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 462 },
          grp_oneKey: {
            is: 'Group', midX: 0, top: 453, width: 230, height: 64, visible: false, parts: {
              btn_onekey: { is: 'BlueButton', width: 230, height: 64 },
            },
          },
          grpHideRed: {
            is: 'Group', left: 24, top: 446, row: { gap: 8, alignY: 'middle' }, visible: false, parts: {
              ckBox: { is: 'Check', label: '隐藏红点' }, hideRedHelp: { is: 'HelpButton' },
            },
          },
        },
      },
      scoreTitle: { is: 'HeroScoreTitle', midX: 0, top: -44 },
    },
  },
} satisfies Parts;
