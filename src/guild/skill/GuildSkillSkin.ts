/*
 * Lays out the view of the guild's skills: tabs for the careers on top, the wheel with its twelve
 * nodes in the middle, and below it a panel with attributes, heroes, costs and buttons. The nodes
 * are placed by calculation and not by hand, so a change of RADIUS moves all of them.
 */
import type { Parts } from '../../engine';
import { onPaper, onPicture } from '../../ui/kit/look';

/**
 * The square must hold the nodes: 208 from the centre plus half a node of 92 makes 254, just under
 * half of this side.
 */
const SIDE = 520;
/**
 * Counted from the centre of the wheel: node(0) stands at 0, -208, node(1) at 104, -180 and
 * node(3) at 208, 0, so they run clockwise from the top.
 */
const RADIUS = 208;

/** A place on the wheel, so many twelfths of a turn from the top. */
const node = (twelfth: number) =>
  ({
    is: 'GuildSkillNode',
    midX: Math.round(Math.sin((twelfth * Math.PI) / 6) * RADIUS),
    midY: Math.round(-Math.cos((twelfth * Math.PI) / 6) * RADIUS),
  }) as const;

/**
 * Some numbers here depend on each other. The panel reaches up to 118 + 384 = 502 from the bottom
 * and grpArea ends at 508, so a higher panel needs a higher grpArea too. grpMonery and lblMaxTip
 * lie in the same strip, so only one of them may show at a time.
 */
export const GuildSkillSkin = {
  imgBack: { is: 'Scenery', bottom: -80, source: 'ui2/bg/star_circles.jpg' },
  comTopView: { is: 'TopStrip', title: '帮派技能' },
  tabCarcerr: { is: 'TabBar', midX: 0, top: 100, rowClass: 'GuildSkillTab', reuse: false, row: { gap: 8 } },
  grpArea: {
    is: 'Group', left: 0, right: 0, top: 196, bottom: 508, parts: {
      grpWheel: {
        is: 'Group', midX: 0, midY: 0, width: SIDE, height: SIDE, parts: {
          imgRing: { is: 'Picture', midX: 0, midY: 0, width: SIDE, height: SIDE, source: 'img_guild_skill_ring_png', touchable: false },
          imgCareer: { is: 'Picture', midX: 0, midY: -38, width: 150, height: 150 },
          lblCareerSkill: { is: 'Label', ...onPicture.heading, midX: 0, midY: 62 },
          lblLevel: { is: 'Label', ...onPicture.body, midX: 0, midY: 98 },
          comSkillItem1: node(0), comSkillItem2: node(1), comSkillItem3: node(2), comSkillItem4: node(3), comSkillItem5: node(4),
          comSkillItem6: node(5), comSkillItem7: node(6), comSkillItem8: node(7), comSkillItem9: node(8), comSkillItem10: node(9),
          comSkillItem11: node(10), comSkillItem12: node(11),
        },
      },
    },
  },
  panel: {
    is: 'Paper', left: 14, right: 14, bottom: 118, height: 384, parts: {
      listAttr: { is: 'List', left: 30, right: 30, top: 22, height: 46, rowClass: 'GuildSkillAttrItem', row: { gap: 12 } },
      imgLine: { is: 'Divider', left: 20, right: 20, top: 80 },
      scrHero: {
        is: 'Scroller', left: 24, right: 24, top: 92, height: 124, scrollsY: false, parts: {
          listHero: { is: 'List', rowClass: 'GuildSkillHeroItem', row: { gap: 10 } },
        },
      },
      imgLine2: { is: 'Divider', left: 20, right: 20, top: 224 },
      grpMonery: { is: 'Group', midX: 0, top: 238, height: 40, parts: { costs: { is: 'CostRows', midX: 0, midY: 0 } } },
      lblMaxTip: { is: 'Label', ...onPaper.strong, midX: 0, top: 244, visible: false, text: '技能已修至圆满' },
      grpButtons: {
        is: 'Group', midX: 0, bottom: 18, row: { gap: 60 }, parts: {
          btnReset: { is: 'BlueButton', label: '重 置' },
          btnLight: { is: 'GoldButton', label: '激 活' },
        },
      },
    },
  },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
