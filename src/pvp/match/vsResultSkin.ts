/*
 * Builds the window for a skipped battle: a veil, a band across the middle, and on it a column
 * with players, rewards, buttons and closing words.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';

/**
 * `VSResultView` reaches the parts by these names. The two right buttons and `labClose` have no
 * words here, since it sets them: one label depends on the outcome, the others come from the
 * language table.
 */
export const vsResultSkin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      ground: { is: 'Picture', left: 0, right: 0, midY: -6, height: 570, source: 'kit/band', touchable: false },
      grpBody: {
        is: 'Group', midX: 0, midY: 34, column: { gap: 22, alignX: 'middle' }, parts: {
          listPlayer: { is: 'List', rowClass: 'ArenaFightAwatarRenderer', row: { gap: 16 } },
          scroll: { is: 'ListBox', parts: { listAward: { is: 'List', rowClass: 'BasePropItemWithName' } } },
          grpButtons: {
            is: 'Group', row: { gap: 18 }, parts: {
              btnWatch: { is: 'InkButton', width: 180, label: '查看数据' },
              btnStreng: { is: 'BlueButton', width: 210 },
              btnOk: { is: 'GoldButton', width: 210 },
            },
          },
          labClose: { is: 'Label', ...onPicture.note },
        },
      },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -310 },
} satisfies Parts;
