import type { Parts } from '../../../engine';
import { across, onPaper } from '../../../ui/kit/look';
import { equipReplaceSkin } from '../equipReplaceSkin';

/** Above the list stands what suits the hero best. */
export const PotentialSelectViewSkin = equipReplaceSkin({
  grpRec: {
    is: 'Card', ...across, top: 84, height: 190, parts: {
      grpTui: {
        is: 'Group', left: 18, top: 12, row: { gap: 6 }, parts: {
          labHero: { is: 'Label', ...onPaper.strong }, labDesc: { is: 'Label', ...onPaper.note },
        },
      },
      recList: { is: 'List', rowClass: 'BasePropItemWithName', midX: 0, top: 50, reuse: false, row: { gap: 96 } },
    },
  },
} satisfies Parts, 204);
