/*
 * Lays out the window of collected earnings: a card with the player's level and yields, the
 * rewards below it, the title above, and a box of tips over them. The tips' parts come from
 * `vipTips`, so their look is changed there.
 */
import type { Parts } from '../../engine';
import { full, onPaper, onPicture } from '../../ui/kit/look';
import { bonusLine, tipsBox, tipsWords, vipJump } from './vipTips';

/**
 * `HookRewardView.fit` sets the width of `scroll`, the heights of `grpRewards` and `imgGround`,
 * and the title's `midY` by the number of rewards. The first three are therefore missing here, and
 * the -310 of `comRewardView` holds only until then. `labNoReward` starts hidden and is shown when
 * there are no rewards.
 */
export const HookRewardSkin = {
  backRect: { is: 'Veil', dark: 0.8 },
  group: { is: 'Group', ...full, touchable: true },
  twContainer: {
    is: 'Group', ...full, parts: {
      // The window of the earnings lies behind it.
      imgGround: { is: 'Picture', left: 0, right: 0, midY: 57, source: 'kit/band', touchable: false },
      grpBody: {
        is: 'Group', midX: 0, midY: 90, column: { gap: 22, alignX: 'middle' }, parts: {
          card: {
            is: 'Paper', width: 640, height: 260, parts: {
              comHead: { is: 'BaseHeadView', left: 30, top: 28 },
              lblTime: { is: 'Label', ...onPaper.heading, left: 136, top: 30 },
              lblGrade: { is: 'Label', ...onPaper.heading, right: 30, top: 30 },
              pgbExp: { is: 'Bar', left: 136, right: 30, top: 80, height: 30 },
              line: { is: 'Divider', left: 30, right: 30, top: 130 },
              listEarn: { is: 'List', rowClass: 'HookEarnItem', midX: -20, top: 152, row: { gap: 26 } },
              lblTips: { ...bonusLine, midX: 0, bottom: 22 },
              btnTips: { is: 'HelpButton', right: 22, top: 146 },
            },
          },
          grpRewards: {
            is: 'Group', width: 720, parts: {
              scroll: { is: 'ListBox', midX: 0, top: 14, bottom: 14, parts: { list: { is: 'List', rowClass: 'BasePropItemWithName' } } },
              labNoReward: { is: 'Label', ...onPicture.body, midX: 0, midY: 0, text: '暂无挂机收益', visible: false },
            },
          },
          imgTipsClose: { is: 'Label', ...onPicture.note },
        },
      },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -310 },
  grpTips: { ...tipsBox, midX: 0, midY: 110, parts: { ...tipsWords, grpJump: vipJump } },
} satisfies Parts;
