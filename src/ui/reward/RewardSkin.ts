import type { Parts } from '../../engine';
import { full, onPicture } from '../kit/look';

export const RewardSkin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      imgGround: { is: 'Picture', left: 0, right: 0, midY: 0, source: 'kit/band', touchable: false },
      grpBody: {
        is: 'Group', midX: 0, midY: 110, column: { gap: 18, alignX: 'middle' }, parts: {
          scroll: { is: 'ListBox', parts: { list: { is: 'List', rowClass: 'BasePropItemWithName' } } },
          lblTips: { is: 'Label', ...onPicture.body, maxWidth: 600, alignX: 'middle' },
          lblTips1: { is: 'Label', ...onPicture.body, maxWidth: 600, alignX: 'middle' },
          grpCost: {
            is: 'Group', height: 40, row: { gap: 8, alignY: 'middle' }, visible: false, inLayout: false, parts: {
              imgCost: { is: 'Picture', width: 40, height: 40 }, labCost: { is: 'Label', ...onPicture.strong },
            },
          },
          labClose: { is: 'Label', ...onPicture.note },
          btnAgain: { is: 'GoldButton' },
        },
      },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: 0 },
} satisfies Parts;
