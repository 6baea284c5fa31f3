/*
 * Describes the layout of the team tab as plain data: an ink panel with the grade and a row of
 * buttons, and below it a paper panel with name, stage, members and match controls.
 * `WorldTeamView1` reaches the nested parts by their keys, so renaming a key means changing the
 * view too. Several parts share a place and rely on the view to show one at a time, such as
 * `btnFight` and `labRest`, or `scroll` and `imgOff`.
 */
import type { Parts } from '../../engine';
import { across, onInk, onPaper, onPicture } from '../../ui/kit/look';

/**
 * Six of these with gaps of 22 are 614 wide. When the hall button leaves the layout, five take 508
 * and stay centred.
 */
const way = { is: 'IconButton', width: 84, height: 112 } as const;

/**
 * Heights depend on each other: the upper panel ends at 14 + 268 = 282, and the paper starts 12
 * below. Inside it, `figGroup` reaches 130 from the bottom, `labSelf` sits at 140 and the list
 * stops at 168, so making one taller means moving those above.
 */
export const WorldTeamView1Skin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  grpGrade: {
    is: 'Ink', left: 16, right: 16, top: 14, height: 268, parts: {
      imgGrade: { is: 'Picture', left: 28, top: 14, width: 120, height: 120 },
      imgTitle: { is: 'Picture', left: 176, top: 14, height: 46 },
      labScore: { is: 'Label', ...onInk.body, left: 176, top: 66 },
      barPoint: { is: 'Bar', left: 176, right: 40, top: 102, height: 24, colour: 'gold' },
      labNoGrade: { is: 'Label', ...onInk.heading, left: 176, top: 54 },
      grpWays: {
        is: 'Group', midX: 0, bottom: 10, row: { gap: 22 }, parts: {
          btnHall: { ...way, icon: 'icon/funcicons/friends.png', label: '大厅' },
          btnLineup: { ...way, icon: 'icon/funcicons/lineup.png', label: '布阵' },
          btnRecord: { ...way, icon: 'icon/funcicons/book.png', label: '战报' },
          btnReward: { ...way, icon: 'icon/funcicons/gift.png', label: '奖励' },
          btnShop: { ...way, icon: 'icon/funcicons/shop.png', label: '商店' },
          btnChat: { ...way, icon: 'icon/funcicons/chat.png', label: '聊天' },
        },
      },
    },
  },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 294, bottom: 12, parts: {
      grpName: {
        is: 'Group', left: 30, top: 14, height: 48, row: { gap: 10, alignY: 'middle' }, parts: {
          labName: { is: 'Label', ...onPaper.heading }, btnEdit: { is: 'PaperButton', width: 90, height: 46, label: '改名' },
        },
      },
      btnAuth: { is: 'Check', right: 20, top: 14, width: 270, label: '队员可发起比赛' },
      labStage: { is: 'Label', ...onPaper.note, left: 30, top: 70 },
      labTime: { is: 'Label', ...onPaper.note, right: 30, top: 70 },
      scroll: {
        is: 'ListBox', left: 20, right: 20, top: 104, bottom: 168, parts: { list: { is: 'List', rowClass: 'WorldTeamItem', column: { gap: 8 } } },
      },
      imgOff: { is: 'EmptyNote', text: '今天休整，组队期很快开始' },
      labSelf: { is: 'Label', ...onPaper.note, midX: 0, bottom: 140 },
      figGroup: {
        is: 'Group', ...across, bottom: 14, height: 116, parts: {
          labCountWord: { is: 'Label', ...onPaper.note, left: 0, top: 42 },
          labCount: { is: 'Label', ...onPicture.strong, left: 100, top: 40 },
          btnBuy: { is: 'PlusButton', left: 196, top: 30 },
          btnFight: { is: 'GoldButton', right: 0, midY: 0, width: 260, label: '开始匹配' },
          labRest: { is: 'Label', ...onPaper.strong, right: 0, midY: 0, maxWidth: 320, text: '今天休赛，比赛日为周一、三、五、日' },
        },
      },
    },
  },
} satisfies Parts;
