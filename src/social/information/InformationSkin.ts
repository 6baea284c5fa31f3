/*
 * Lays out the window that shows another player, as plain data without behaviour.
 * `InformationView` reaches the parts by their names through `ui`, fills them when the answer
 * comes and sets the words that are left out here, such as those of `btnSpar` and the headings.
 * The sections stand at fixed heights, so one that grows has to push down the `top` of those that
 * follow: the card ends at 76 + 276 = 352, and the next heading begins at 366.
 */
import type { Parts } from '../../engine';
import { across, full, onPaper } from '../../ui/kit/look';

/**
 * The common size of the action buttons. A key written after the spread wins, which is how
 * `btnFriend` becomes 170 wide.
 */
const action = { width: 146, height: 70 } as const;
/**
 * Shared by the lists of magic and spirits, which therefore need records that `BasePropItem` can
 * draw; the heroes have a row class of their own.
 */
const icons = { is: 'List', rowClass: 'BasePropItem', midX: 0, row: { gap: 18 } } as const;
/**
 * Words in the place of an empty list. They start hidden, so that nothing is called empty before
 * the answer has come, and each lies within the height of its list: the heroes take 414 to 510,
 * their words begin at 448.
 */
const nothing = { is: 'Label', ...onPaper.note, midX: 0, visible: false } as const;

/** Another player: who he is, whom and what he sends into battle, and what can be done with him. */
export const RoleInforSkin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, height: 1020, title: '玩家信息', parts: {
      groupWho: {
        is: 'Card', ...across, top: 76, height: 276, parts: {
          comHead: { is: 'BaseHeadView', left: 18, top: 18, scale: 1.2 },
          labName: { is: 'Label', ...onPaper.heading, left: 140, top: 20 },
          groupTags: {
            is: 'Group', left: 140, top: 58, height: 34, row: { gap: 12, alignY: 'middle' }, parts: {
              groupVip: { is: 'Group', parts: { badgeVip: { is: 'Badge', colour: 'gold' } } },
              groupServer: { is: 'Group', parts: { labServer: { is: 'Label', ...onPaper.note } } },
            },
          },
          comTitle: { is: 'BaseHeadCom', left: 140, top: 98, width: 178, height: 52 },
          labGuild: { is: 'Label', ...onPaper.body, left: 24, top: 164 },
          labRank: { is: 'Label', ...onPaper.body, left: 24, top: 198 },
          labPower: { is: 'Label', ...onPaper.body, left: 24, top: 232 },
          imgPaint: { is: 'Picture', right: 3, midY: 0, width: 170, height: 238 },
        },
      },
      labLineup: { is: 'Heading', top: 366 },
      listHero: { is: 'List', rowClass: 'AvatarItemView', midX: 0, top: 414, height: 96, row: { gap: 16 } },
      labNoHero: { ...nothing, top: 448, text: '暂无上阵英雄' },
      labMagic: { is: 'Heading', top: 526 },
      listMagic: { ...icons, top: 574 },
      labNoMagic: { ...nothing, top: 608, text: '暂无上阵法宝' },
      groupSpirit: {
        is: 'Group', left: 0, right: 0, top: 686, height: 210, parts: {
          labSpirit: { is: 'Heading', top: 0 },
          listSpirit: { ...icons, top: 48 },
          labNoSpirit: { ...nothing, top: 82, text: '暂无上阵灵宠' },
          labTree: { is: 'Label', ...onPaper.note, midX: 0, top: 158 },
        },
      },
      groupBtns: {
        is: 'Group', midX: 0, bottom: 36, row: { gap: 12 }, parts: {
          btnMore: { is: 'PaperButton', width: 110, height: 70, label: '更多' },
          btnSpar: { is: 'BlueButton', ...action },
          btnChallenge: { is: 'RedButton', ...action, visible: false, inLayout: false },
          btnFriend: { is: 'GoldButton', ...action, width: 170 },
        },
      },
      groupMore: {
        is: 'Group', left: 60, bottom: 116, visible: false, parts: {
          imgMore: { is: 'Picture', ...full, source: 'kit/tip' },
          groupActs: {
            is: 'Group', column: { gap: 12, pad: 18 }, parts: {
              btnBlack: { is: 'PaperButton', width: 170, height: 68 },
              btnReport: { is: 'PaperButton', width: 170, height: 68 },
            },
          },
        },
      },
    },
  },
} satisfies Parts;
