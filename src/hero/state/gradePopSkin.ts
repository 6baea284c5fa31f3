import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';
import { amount, cost, icon } from './gradeSkin';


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

export const popAttrs = { is: 'List', rowClass: 'HeroAttributeItem', reuse: false, ...across, height: 232, column: {} } as const;

/** What it costs, and the choice. */
export const popFoot = {
  currencyGroup: {
    is: 'Group', midX: 0, bottom: 138, row: { gap: 28, alignY: 'middle' }, parts: {
      grpCash: { is: 'Group', ...cost, parts: { imgGold: icon, goldLab: amount } },
      grpExp: { is: 'Group', ...cost, parts: { imgHeroExp: { ...icon, source: 'icon/currency/currency_100003.png' }, heroMetLab: amount } },
      meteralGroup: { is: 'Group', ...cost, parts: { heroMaterialImg: icon, sparlab: amount } },
    },
  },
  noBtn: { is: 'BlueButton', midX: -140, bottom: 36, label: '取 消' },
  okBtn: { is: 'GoldButton', midX: 140, bottom: 36, label: '确 定' },
} satisfies Parts;
