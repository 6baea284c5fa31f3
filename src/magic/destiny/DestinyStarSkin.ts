/*
 * Lays out the star tab: skills at the right, and below them a paper with attributes, materials
 * and the button. The paper reaches 6 + 566 = 572 from the bottom, so the skills, starting at 600,
 * stay 28 clear of it.
 */
import type { Parts } from '../../engine';
import { across, onPaper } from '../../ui/kit/look';

export const DestinyStarSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  listSkill: { is: 'List', rowClass: 'DestinySkill', right: 18, bottom: 600, column: { gap: 12 } },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 6, height: 566, parts: {
      inset: {
        is: 'Inset', ...across, top: 24, height: 252, parts: {
          scroll: { is: 'ListBox', left: 8, right: 8, top: 8, bottom: 8, parts: { attrs: { is: 'AttrSteps', left: 0, right: 0 } } },
        },
      },
      listMaterial: { is: 'List', rowClass: 'DestinyStarMaterial', midX: 0, top: 294, reuse: false, row: { gap: 40 } },
      labMax: { is: 'Label', ...onPaper.good, size: 28, midX: 0, top: 380, text: '已达最高星级' },
      btn: { is: 'GoldButton', midX: 0, bottom: 28, label: '升 星' },
    },
  },
} satisfies Parts;
