/*
 * Describes the layout of the hero screen as plain data: a background, the standing team, a sheet
 * of paper with tabs and page, and two groups of buttons at the top. HeroView reaches the parts by
 * their names, however deep they are nested, so a renamed part must be renamed there too.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

/** The chosen tab hangs from the edge of the paper: no line has to show it. */
const tabBar = {
  self: { is: 'Self', height: 62 },
  grpLine: { is: 'Group', width: 158 },
  tabList: { is: 'List', reuse: false, row: { gap: 4 } },
} satisfies Parts;

/**
 * Spread into each side button, which then adds its own icon and label.
 */
const way = { is: 'IconButton', scale: 0.8 } as const;

/**
 * The room counter lies over the foot of the page: it takes 16 to 80 above the paper's lower edge,
 * while the hero list ends at 10 + 78 = 88, which leaves 8 between them.
 */
export const HeroViewSkin = {
  imgBack: { is: 'Picture', midX: 0, top: 0, width: 720, height: 1560, source: 'hero_campground_jpg' },
  team: { is: 'HeroTeam', left: 0, top: 306 },
  paper: {
    is: 'Paper', left: 12, right: 12, top: 318, bottom: 144, parts: {
      tabBar: { is: 'CommonTabBar', midX: 0, top: 0, skin: tabBar },
      viewGroup: { is: 'Group', left: 14, right: 14, top: 74, bottom: 10 },
      addGroup: {
        is: 'Group', left: 16, bottom: 16, width: 210, height: 64, row: { gap: 8, alignX: 'middle', alignY: 'middle' }, parts: {
          imgHeroes: { is: 'Picture', source: 'icon/funcicons/hero.png', width: 40, height: 40 },
          numLab: { is: 'Label', ...onPaper.strong, touchable: true }, addBtn: { is: 'PlusButton' },
        },
      },
    },
  },
  grpWays: {
    is: 'Group', right: 12, top: 118, column: { gap: 0 }, parts: {
      btnLineUp: { ...way, icon: 'ui2/uiPanel/lineup.png', label: '阵容' },
      btnReferrer: { ...way, icon: 'ui2/uiPanel/strength.png', label: '变强' },
    },
  },
  grpWays2: {
    is: 'Group', left: 12, top: 118, row: { gap: 0 }, parts: {
      grpOuter: { is: 'Group', column: { gap: 0 }, parts: {
        btnFavor: { ...way, icon: 'ui2/uiPanel/heart.png', label: '好感' },
        btnFashionBook: { ...way, icon: 'ui2/uiPanel/skins.png', label: '时装' },
        btnQueen: { ...way, icon: 'ui2/uiPanel/magic.png', label: '法宝' },
      } },
      grpInner: { is: 'Group', column: { gap: 0 }, parts: {
        btnHeroTrial: { ...way, icon: 'ui2/uiPanel/friends.png', label: '助战' },
      } },
    },
  },
} satisfies Parts;
