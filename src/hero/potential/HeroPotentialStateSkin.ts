/*
 * Lays out the page of arts: the art places and the rune button around the hero, and a paper with
 * the level controls and four further buttons below. Positions count up from `BAR`, so the whole
 * page moves with it. The rune button starts hidden until the view has checked the hero.
 */
import type { Parts } from '../../engine';
import { BAR, effectPlace, gradePaper, ROUNDS } from '../state/gradeSkin';

const way = { is: 'PaperButton', width: 162, height: 64 } as const;
/** At the feet of the hero. */
const own = { is: 'IconButton', bottom: BAR + 588, scale: 0.86, visible: false } as const;

/**
 * `own` stands at `BAR` + 588, which is 60 above the top edge of the 528 high `bottomGroup`.
 */
export const HeroPotentialStateSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  poList: { is: 'PotentialListCom', midX: 0, bottom: 800, visible: false },
  voiceTag: { is: 'HeroVoiceTag', left: ROUNDS.left + 148, top: ROUNDS.top },
  effect: effectPlace,
  lifeRuneItem: { ...own, left: 314, icon: 'icon/funcicons/runes.png', label: '本命神通' },
  bottomGroup: {
    is: 'Group', left: 0, right: 0, bottom: BAR, height: 528, parts: {
      paper: {
        is: 'Paper', left: 12, right: 12, top: 0, bottom: 6, parts: {
          ...gradePaper,
          btnResolve: { ...way, left: 24, top: 370, label: '神通分解' },
          potShopBtn: { ...way, right: 24, top: 370, label: '神通商店' },
          potIllBtn: { ...way, left: 24, top: 444, label: '神通图鉴' },
          potentialHelpBtn: { is: 'HelpButton', right: 24, top: 450 },
        },
      },
      scoreTitle: { is: 'HeroScoreTitle', midX: 0, top: -44 },
    },
  },
} satisfies Parts;
