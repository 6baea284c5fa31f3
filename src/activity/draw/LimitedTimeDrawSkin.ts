/*
 * Lays out the summon page that LimitedTimeDrawView drives. The draw buttons, their costs and the
 * clock are not spelled out here: they come with the shared drawPanel and drawTime. The skill tile
 * and the dark cover start hidden; the view shows the first when there is a skill and hands the
 * second to Drawing.
 */
import type { Parts } from '../../engine';
import { drawPanel, drawTime } from '../../ui/draw/drawSkin';
import { full } from '../../ui/kit/look';

/**
 * Shared by the light groups listed before and after the figure; grpFore raises the alpha from 0.5
 * to 1. Neither takes touches, so they do not block the buttons.
 */
const light = { is: 'Group', midX: 0, bottom: 700, alpha: 0.5, touchable: false, childrenTouchable: false } as const;

export const LimitedTimeDrawSkin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/summon_hall.jpg' },
  grpBack: light,
  figure: { is: 'HeartFigure', midX: 0, bottom: 452 },
  grpFore: { ...light, alpha: 1 },
  grpTime: drawTime,
  held: { is: 'MoneySlot', right: 20, top: 14 },
  btnHelp: { is: 'IconButton', left: 10, top: 76, icon: 'icon/funcicons/book.png', label: '概率' },
  btnCheck: { is: 'IconButton', left: 10, top: 196, icon: 'icon/funcicons/search.png', label: '详情' },
  imgAdd: { is: 'HeartSlot', right: 24, top: 90 },
  grpSkill: {
    is: 'Ink', right: 16, top: 256, width: 132, height: 136, visible: false, parts: { gpSkill: { is: 'SkillTile', midX: 0, midY: 0 } },
  },
  shown: {
    is: 'Ink', left: 14, right: 14, bottom: 334, height: 112, parts: {
      list: { is: 'List', midX: 0, midY: 0, rowClass: 'BasePropItem', scale: 0.92, row: { gap: 18 } },
    },
  },
  comReward: { is: 'SummonGoals', midX: 0, bottom: 176 },
  panel: drawPanel,
  grpTouch: { is: 'Plate', ...full, colour: 0, alpha: 0.7, visible: false },
  grpEffect: { is: 'Group', midX: 0, midY: 0, touchable: false, childrenTouchable: false },
} satisfies Parts;
