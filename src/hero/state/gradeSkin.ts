import type { Parts } from '../../engine';
import { full, onPaper } from '../../ui/kit/look';

/** Where the bar with the tabs begins, from the lower edge of the window. */
export const BAR = 128;

/** Where the round buttons under the name of the hero begin. */
export const ROUNDS = { left: 18, top: 136 } as const;
export const round = (off: string, on = off) =>
  ({
    self: { is: 'Self', width: 64, height: 64 }, imgFace: { is: 'Picture', ...full, source: off, in: { selected: { source: on } } },
  }) satisfies Parts<'selected'>;

/** What every page has that can raise a hero: his attributes, his skills, the cost and the button. */
export const gradePaper = {
  heroAttr: { is: 'HeroAttrCom', midX: 0, top: 44 },
  grpSkills: {
    is: 'Group', midX: 0, top: 176, row: { gap: 14 }, parts: {
      skillList: { is: 'List', rowClass: 'HeroDetailSkillItem', reuse: false, row: { gap: 14 } }, skillGroup: { is: 'Group' },
    },
  },
  currencyGroup: { is: 'CostRows', midX: 0, top: 306 },
  desLab: { is: 'Label', ...onPaper.body, midX: 0, top: 314 },
  gradeBtn: { is: 'GoldButton', midX: 0, top: 364, width: 270, label: '升 级' },
} satisfies Parts;

/** The middle of the hero: effects made for a screen of 1440 lie at (400, 820). */
export const effectPlace = { is: 'Group', left: -40, bottom: 1690 } as const;
