/*
 * Lays out the one window that LifeRuneUpGradeView uses for upgrades and exchanges alike. The
 * state set there switches the heading, the note and the label of the button.
 */
import type { Parts } from '../../engine';
import { onPaper } from '../../ui/kit/look';

/**
 * The cards are 268 wide with their middles 176 off centre, which leaves 84 between them for the
 * picture. The view reaches the parts by these names.
 */
export const LifeRuneUpExchangeViewSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 690, height: 830, parts: {
      btnTips: { is: 'HelpButton', left: 22, top: 16 },
      item0: { is: 'LifeRuneItem', midX: -176, top: 92 },
      imgBecomes: { is: 'Picture', midX: 0, top: 254, source: 'kit/becomes', scale: 1.3 },
      item1: { is: 'LifeRuneItem', midX: 176, top: 92 },
      labCost: { is: 'Heading', midX: 0, top: 486, text: '升级材料', in: { exchange: { text: '切换消耗' } } },
      listMeterial: { is: 'List', rowClass: 'PotentialCoMeterialItem', midX: 0, top: 536, reuse: false, row: { gap: 28 } },
      labKeep: { is: 'Label', ...onPaper.note, midX: 0, bottom: 118, text: '切换后等级不变', visible: false, in: { exchange: { visible: true } } },
      btnDo: { is: 'GoldButton', midX: 0, bottom: 32, in: { upGrade: { label: '升 级' }, exchange: { label: '切 换' } } },
    },
  },
} satisfies Parts<'upGrade' | 'exchange'>;
