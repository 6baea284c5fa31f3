/*
 * Describes the layout of the god equipment screen as plain data: the equipment list above, and
 * below it a paper with suit effects, three buttons and a hint.
 */
import type { Parts } from '../../../engine';
import { across, onPaper } from '../../../ui/kit/look';
import { BAR } from '../../state/gradeSkin';

/**
 * Shared by the two outer buttons. The suit list ends at 96 + 258 = 354, which leaves 16 above
 * them; a taller list would need the buttons moved down too.
 */
const side = { is: 'PaperButton', top: 370, width: 162, height: 64 } as const;

export const GodEquipSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  equipList: { is: 'GodEquipListCom', midX: 0, bottom: 800 },
  bottomGroup: {
    is: 'Group', left: 0, right: 0, bottom: BAR, height: 528, parts: {
      paper: {
        is: 'Paper', left: 12, right: 12, top: 0, bottom: 6, parts: {
          labSuit: { is: 'Heading', midX: 0, top: 44, text: '套装效果' },
          scroll: {
            is: 'ListBox', ...across, top: 96, height: 258, empty: '还没有圣装', parts: {
              list: { is: 'List', rowClass: 'EleGodEquipSuitAttrItem', reuse: false, column: { gap: 6 } },
            },
          },
          btnStreng: { ...side, left: 24, label: '强 化' },
          onePOBtn: { is: 'GoldButton', midX: 0, top: 364, width: 270, label: '一键穿戴' },
          btnResolve: { ...side, right: 24, label: '熔 炼' },
          labHint: { is: 'Label', ...onPaper.note, midX: 0, top: 462 },
        },
      },
      scoreTitle: { is: 'HeroScoreTitle', midX: 0, top: -44 },
    },
  },
} satisfies Parts;
