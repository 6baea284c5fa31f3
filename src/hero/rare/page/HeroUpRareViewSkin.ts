/*
 * Lays out the star rank page as data: the light behind a god, the paper with the steps of a rank,
 * the places of the canon above it, and the panel that takes the room of the paper while a place
 * is chosen. Heights from below are counted from BAR. The bottoms of bottomGroup and grpItem are
 * starting values: HeroUpRareView sets both from its floor, which lies higher by STRIP when the
 * pages of a god are shown.
 */
import type { Parts } from '../../../engine';
import { full, onPaper } from '../../../ui/kit/look';
import { BAR, ROUNDS } from '../../state/gradeSkin';

/** How far above the bar the places of the canon begin. */
export const CANON = 590;

/**
 * The state 'god' changes nothing but imgGod; the view itself switches the other parts that start
 * hidden. imgSelect has to stay in one group with the places, since the view gives it their x and
 * y, less 4 and 7.
 */
export const HeroUpRareViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  btnOnkeyRare: { is: 'IconButton', right: 14, top: 124, icon: 'icon/funcicons/trials.png', label: '一键直升', scale: 0.86, visible: false },
  voiceTag: { is: 'HeroVoiceTag', left: ROUNDS.left + 148, top: ROUNDS.top },
  imgGod: {
    is: 'Picture', midX: 0, bottom: BAR + 300, width: 720, height: 720, source: 'kit/rays', alpha: 0.45, touchable: false, visible: false,
    in: { default: { visible: false }, god: { visible: true } },
  },
  bottomGroup: {
    is: 'Group', left: 0, right: 0, bottom: BAR, height: 528, parts: {
      paper: {
        is: 'Paper', left: 12, right: 12, top: 0, bottom: 6, parts: {
          steps: { is: 'List', rowClass: 'HeroUpRareSkillItem', left: 30, right: 30, top: 46, reuse: false, column: {} },
          grpMax: {
            is: 'Group', left: 0, right: 0, top: 60, height: 400, visible: false, childrenTouchable: false, parts: {
              imgRays: { is: 'Picture', midX: 0, midY: -40, width: 420, height: 420, source: 'kit/glow' },
              headMax: { is: 'AvatarItemBigView', midX: 0, midY: -40, scale: 1.3 },
              labMax: { is: 'Label', ...onPaper.title, midX: 0, bottom: 30 },
            },
          },
          upRareCom: { is: 'HeroUpRareCom', midX: 0, bottom: 10, scale: 0.98 },
        },
      },
      scoreTitle: { is: 'HeroScoreTitle', midX: 0, top: -44 },
    },
  },
  grpItem: {
    is: 'Group', left: 0, right: 0, bottom: BAR + CANON, height: 214, visible: false, parts: {
      imgSelect: { is: 'Picture', width: 118, height: 118, source: 'kit/chosen', visible: false, touchable: false },
      comItem1: { is: 'MagicCanonPlace', left: 18, top: 0 },
      comItem2: { is: 'MagicCanonPlace', left: 118, top: 74 },
      comItem3: { is: 'MagicCanonPlace', right: 118, top: 74 },
      comItem4: { is: 'MagicCanonPlace', right: 18, top: 0 },
    },
  },
  comCanon: { is: 'MagicCanonCom', midX: 0, bottom: BAR + 8, visible: false },
  btnGod: { is: 'GoldButton', midX: 0, bottom: BAR + 590, width: 250, label: '觉醒神形', red: true, visible: false },
  tabGroup: { is: 'Group', ...full, visible: false },
} satisfies Parts<'default' | 'god'>;
