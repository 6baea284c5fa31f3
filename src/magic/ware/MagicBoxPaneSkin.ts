/*
 * Lays out the pane in two parts: the picture with the three places and the halo above, and a
 * sheet of paper with attributes and buttons below. MagicBoxPane reaches the parts by their names,
 * so a renamed part has to be renamed there too.
 */
import type { Parts } from '../../engine';
import { across, onPaper, onPicture } from '../../ui/kit/look';

/**
 * Both parts hang on this height. The box ends 460 above the bottom, and the paper, 444 high and
 * raised by 4, ends at 448, which leaves a gap of 12.
 */
const PAPER = 452;

export const MagicBoxPaneSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  grpBox: {
    is: 'Group', left: 0, right: 0, top: 0, bottom: PAPER + 8, parts: {
      grpPlaces: {
        is: 'Group', midX: 0, midY: -10, width: 660, height: 480, parts: {
          item1: { is: 'MagicWareAdjustItem', midX: 0, top: 0 },
          item2: { is: 'MagicWareAdjustItem', left: 0, bottom: 0 },
          item3: { is: 'MagicWareAdjustItem', right: 0, bottom: 0 },
        },
      },
      btnHalo: { is: 'MagicHaloButton', right: 46, top: 36 },
      labHalo: { is: 'Label', ...onPicture.strong, size: 22, right: 66, top: 132, text: '光环' },
    },
  },
  paper: {
    is: 'Paper', left: 12, right: 12, bottom: 4, height: PAPER - 8, parts: {
      labTitle: { is: 'Heading', midX: 0, top: 20, text: '法宝技属性' },
      attrs: { is: 'List', midX: 0, top: 78, rowClass: 'ComAtrrRender', grid: { columns: 2, gap: 12, gapY: 10 } },
      labNote: { is: 'Label', ...onPaper.note, ...across, bottom: 118, text: '主战位释放法宝技，协战位触发协战技' },
      btnAll: { is: 'BlueButton', midX: -130, bottom: 26, label: '属性总览' },
      btnAdjust: { is: 'GoldButton', midX: 130, bottom: 26, label: '布 阵' },
    },
  },
} satisfies Parts;
