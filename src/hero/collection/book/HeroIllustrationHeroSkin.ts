/*
 * Lays out the hero page: scenery and painting behind, his signs on the left, buttons in the upper
 * right corner, and a paper below for attributes, skills, a note and the exclusive item. Distances
 * from the bottom are built on `GROUND` and `BAR`, so the figures move with the ground and the
 * paper with the bar.
 */
import type { Parts } from '../../../engine';
import { full, onPaper } from '../../../ui/kit/look';
import { GROUND } from '../../frame/HeroFrameSkin';
import { BAR, ROUNDS } from '../../state/gradeSkin';

const button = { is: 'IconButton', scale: 0.86 } as const;

/**
 * Rows on the paper are placed by fixed numbers. It is 498 - 6 = 492 high, so `grpExclusive`
 * begins at 492 - 18 - 96 = 378, and `labInfo`, which begins at 338, has 40 before it reaches that
 * group. Moving one row means checking its neighbours.
 */
export const HeroIllustrationHeroSkin = {
  self: { is: 'Self', ...full },
  bgImg: { is: 'Scenery', bottom: 0 },
  air: { is: 'HeroAir', left: 0, right: 0, top: 0, bottom: GROUND - 40 },
  effect: { is: 'HeroPainting', midX: 0, bottom: GROUND, touchable: false },
  head: { is: 'HeroIllustrationHead', left: ROUNDS.left - 5, top: 130 },
  Qmodel: { is: 'HeroQModelPanel', left: 0, bottom: GROUND + 60 },
  grpBtns: {
    is: 'Group', right: 14, top: 14, row: { gap: 4 }, parts: {
      btnPlay: { ...button, icon: 'icon/funcicons/play.png', label: '试玩' },
      btnSkill: { ...button, icon: 'icon/funcicons/magic.png', label: '神技' },
      btnDiscuss: { ...button, icon: 'icon/funcicons/chat.png', label: '评论' },
    },
  },
  bottomGroup: {
    is: 'Group', left: 0, right: 0, bottom: BAR, height: 498, parts: {
      paper: {
        is: 'Paper', left: 12, right: 12, top: 0, bottom: 6, parts: {
          heroAttr: { is: 'HeroAttrCom', midX: 0, top: 44 },
          grpSkills: {
            is: 'Group', midX: 0, top: 182, row: { gap: 14 }, parts: {
              skillList: { is: 'List', rowClass: 'OthersHeroDetailSkillItem', reuse: false, row: { gap: 14 } }, skillGroup: { is: 'Group' },
            },
          },
          line: { is: 'Divider', left: 30, right: 30, top: 318 },
          labInfo: { is: 'Label', ...onPaper.note, midX: 0, top: 338, maxWidth: 620 },
          exclusive: { is: 'BasePropItem', left: 34, bottom: 18 },
          grpExclusive: {
            is: 'Group', left: 148, bottom: 18, width: 510, height: 96, parts: {
              labExclusive: { is: 'Label', ...onPaper.strong, left: 0, top: 8 },
              labEffect: { is: 'Label', ...onPaper.note, left: 0, top: 42, maxWidth: 510 },
            },
          },
        },
      },
      scoreTitle: { is: 'HeroScoreTitle', midX: 0, top: -44 },
    },
  },
} satisfies Parts;
