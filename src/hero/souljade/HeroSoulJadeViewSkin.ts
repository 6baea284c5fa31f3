/*
 * Lays out the page of the soul jades: the jades above, and below them a group with the list of
 * suits, the buttons and the score. HeroSoulJadeView moves only the group and turns img_bg_1,
 * whose anchor in the middle makes it spin in place, cut off by the box around it.
 */
import type { Parts } from '../../engine';
import { onPicture } from '../../ui/kit/look';
import { BAR } from '../state/gradeSkin';

/** The group comes up from below; what it holds ends above the bar with the tabs. */
export const REST = 97;
/**
 * The group rests at REST, so the ink inside ends at REST + FOOT, which is BAR + 6. The same FOOT
 * is added to the height of the group, which keeps the ink 522 high.
 */
const FOOT = BAR - REST + 6;

export const HeroSoulJadeViewSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grp_eff: { is: 'Group', midX: 0, bottom: 730, alpha: 0.6 },
  lab_heroName: { is: 'Label', ...onPicture.title, left: 30, top: 28 },
  soulJadeCom: { is: 'SoulJadeCom', midX: 0, bottom: 790 },
  grp_eff_1: { is: 'Group', midX: 0, bottom: 930 },
  bottomGroup: {
    is: 'Group', left: 0, right: 0, bottom: REST, height: 522 + FOOT, parts: {
      ink: {
        is: 'Ink', left: 12, right: 12, top: 0, bottom: FOOT, parts: {
          centerAni: {
            is: 'Group', left: 4, right: 4, top: 4, bottom: 4, clip: 'box', touchable: false, parts: {
              img_bg_1: { is: 'Picture', midX: 0, midY: 0, anchorX: 0.5, anchorY: 0.5, source: 'star_chart_png', alpha: 0.3 },
              shade: { is: 'Plate', left: 16, right: 16, top: 40, bottom: 100, corner: 14, colour: 0x0c0a20, alpha: 0.5 },
            },
          },
          scroll: {
            is: 'ListBox', left: 36, right: 36, top: 52, bottom: 104, parts: {
              listSuit: { is: 'List', rowClass: 'SoulJadeSuitAttrItem', reuse: false, column: { gap: 18 } },
            },
          },
          btnManage: { is: 'GoldButton', midX: 0, bottom: 18, label: '熔炼重置' },
          potentialHelpBtn: { is: 'HelpButton', right: 24, bottom: 24 },
        },
      },
      scoreTitle: { is: 'HeroScoreTitle', midX: 0, top: -44 },
    },
  },
} satisfies Parts;
