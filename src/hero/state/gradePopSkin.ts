/*
 * Holds the parts that level windows have in common: the hero with his old and new level, the
 * attribute list, the costs and the two buttons. HeroUpGradePopView spreads them into its own
 * frame and fills the level labels by their names here, so renaming a part means changing that
 * code too.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';


/** Who rises, from which level to which: the head of both windows. */
export const popHead = {
  imgRays: { is: 'Picture', midX: 0, top: 10, width: 420, height: 420, source: 'kit/rays', alpha: 0.55, touchable: false },
  hero: { is: 'AvatarItemBigView', midX: 0, top: 84 },
  group_grade: {
    is: 'Group', midX: 0, top: 228, row: { gap: 20, alignY: 'middle' }, parts: {
      labCap: { is: 'Label', ...onPaper.body, text: '等级' },
      lab_CurGrade: { is: 'Label', ...onPaper.title, size: 40 },
      imgTo: { is: 'Picture', source: 'kit/becomes' },
      lblMaxGrade: { is: 'Label', ...onPaper.good, size: 40 },
    },
  },
} satisfies Parts;

/**
 * It has no top of its own: whoever spreads it has to give one.
 */
export const popAttrs = { is: 'List', rowClass: 'HeroAttributeItem', reuse: false, ...across, height: 232, column: {} } as const;

/** What it costs, and the choice. */
export const popFoot = {
  currencyGroup: { is: 'CostRows', midX: 0, bottom: 138 },
  noBtn: { is: 'BlueButton', midX: -140, bottom: 36, label: '取 消' },
  okBtn: { is: 'GoldButton', midX: 140, bottom: 36, label: '确 定' },
} satisfies Parts;
