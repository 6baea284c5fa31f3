/*
 * Describes the window of the hook: above, what has been earned and the button that collects it;
 * below, the fast hook, with room for the privilege. The box with the tips stands beside groupBg,
 * not in it, and so is placed by the window's middle and not by the frame. The lines and boxes
 * about the privilege come from vipTips.
 */
import type { Parts } from '../../engine';
import { across, onPaper, small } from '../../ui/kit/look';
import { bonusLine, tipsBox, tipsWords, vipJump } from './vipTips';

/**
 * Shared by the two numbers in the line of the tries, so that both keep one look.
 */
const number = { is: 'Label', ...onPaper.good } as const;

/**
 * btnFree, btnDiamond and btnGo lie on the same spot (right 30, top 656, width 210), so no more
 * than one of them may be visible at a time. The tests find parts by their names, such as
 * btnHookGet, lblAddNum and btnDiamond, so renaming one here breaks them. imgNoReward is a label
 * in spite of its name. The privilege group ends at 754 + 166 = 920 of 1040, which leaves 120 for
 * btnGoals and its margin.
 */
export const FastHookSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 10, height: 1040, title: '挂机收益', parts: {
      imgGlow: { is: 'Picture', midX: 0, top: 40, width: 220, height: 220, source: 'kit/glow', touchable: false },
      grpMiddle: { is: 'Group', midX: 0, top: 150, childrenTouchable: false },
      imgChest: { is: 'Picture', midX: 0, top: 84, width: 128, height: 128, source: 'kit/chest', touchable: false },
      btnRule: { is: 'HelpButton', right: 30, top: 84 },
      pgbHook: { is: 'Bar', ...across, top: 222, height: 34, colour: 'gold', glideMs: 0 },
      listEarn: { is: 'List', rowClass: 'HookEarnItem', midX: -22, top: 274, row: { gap: 24 } },
      lblTips: { ...bonusLine, midX: 0, top: 324 },
      btnTips: { is: 'PaperButton', right: 20, top: 262, width: 86, height: 50, label: '加成' },
      well: {
        is: 'Inset', ...across, top: 362, height: 142, parts: {
          scroll: { is: 'Scroller', left: 8, right: 8, top: 8, bottom: 8, scrollsY: false, parts: {
            listReward: { is: 'List', rowClass: 'BasePropItem', row: { gap: 14, pad: { left: 8, top: 15 } } },
          } },
          imgNoReward: { is: 'Label', ...onPaper.note, midX: 0, midY: 0, text: '收益正在累积' },
        },
      },
      lblUp: { is: 'Label', ...onPaper.note, left: 34, top: 532, text: '距离升级' },
      lblUpGrade: { is: 'Label', ...onPaper.strong, left: 130, top: 530 },
      btnHookGet: { is: 'GoldButton', right: 30, top: 514, width: 210, height: 68, label: '领取收益' },
      headFast: { is: 'Heading', ...across, top: 604, text: '快速挂机' },
      lblEarn: { is: 'Label', ...onPaper.body, left: 34, top: 656 },
      grpTimes: {
        is: 'Group', left: 34, top: 696, row: { gap: 4, alignY: 'middle' }, parts: {
          lblDesc: { is: 'Label', ...onPaper.note },
          lblResidueNum: { ...number },
          grpLimit: { is: 'Group', parts: { lblAddNum: { ...number } } },
        },
      },
      btnFree: { is: 'GreenButton', right: 30, top: 656, width: 210, label: '免 费' },
      btnDiamond: { is: 'BlueButton', right: 30, top: 656, width: 210 },
      btnGo: { is: 'BlueButton', right: 30, top: 656, width: 210, label: '获取次数' },
      grpPrivilege: { is: 'Group', ...across, top: 754, height: 166 },
      btnGoals: { is: 'PaperButton', ...small, midX: 0, bottom: 30, width: 300, label: '全服挂机目标' },
    },
  },
  grpTips: { ...tipsBox, midX: 0, midY: -150, parts: { ...tipsWords, grpVipJump: vipJump } },
} satisfies Parts;
