/*
 * Lays out the challenge tab as plain data: an ink panel above with the player's own rank, points
 * and four ways onward, and a paper panel below with the boxes of the week, the opponents and the
 * tickets. Labels without a text, such as `labRank` and `labTime`, get theirs at run time by part
 * name, so renaming a part breaks whoever fills it. `satisfies Parts` checks the tree but keeps
 * its exact names and kinds for typed access.
 */
import type { Parts } from '../../engine';
import { across, colours, onInk, onPaper, small } from '../../ui/kit/look';

/**
 * The four buttons of `grpWays` spread this and add their icon and label. Without `as const` the
 * kind would widen to a plain string and no longer fit `Parts`.
 */
const way = { is: 'IconButton', width: 84, height: 112 } as const;

/**
 * The heights hang together: `grpOwn` ends at 14 + 150 = 164 and `paper` starts at 178. Inside it
 * `grpTicket` reaches 12 + 64 = 76 from the bottom, just under the 84 that `scroll` keeps free.
 */
export const ArenaChallengeSkin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  grpOwn: {
    is: 'Ink', left: 16, right: 16, top: 14, height: 150, parts: {
      labRankWord: { is: 'Label', ...onInk.note, left: 24, top: 24, text: '当前排名' },
      labRank: { is: 'Label', ...onInk.title, size: 40, letterGap: 0, left: 124, top: 12 },
      labIntegral: { is: 'Label', ...onInk.body, left: 24, top: 66 },
      labPower: { is: 'Label', ...onInk.body, left: 24, top: 102 },
      grpWays: {
        is: 'Group', right: 16, top: 20, row: { gap: 8 }, parts: {
          btnRecord: { ...way, icon: 'icon/funcicons/book.png', label: '记录' },
          btnDefence: { ...way, icon: 'icon/funcicons/lineup.png', label: '防守' },
          btnShop: { ...way, icon: 'icon/funcicons/shop.png', label: '商店' },
          btnWinShop: { ...way, icon: 'icon/funcicons/treasure.png', label: '胜场' },
        },
      },
    },
  },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 178, bottom: 12, parts: {
      labWeek: { is: 'Label', ...onPaper.strong, left: 30, top: 20 },
      labTime: { is: 'Label', ...onPaper.note, right: 30, top: 20 },
      grpBox: {
        is: 'Group', left: 24, right: 74, top: 58, height: 122, parts: {
          barBox: { is: 'Bar', left: 0, right: 0, top: 36, height: 22, colour: 'gold', showText: false },
        },
      },
      imgLine: { is: 'Divider', ...across, top: 190 },
      btnSkip: { is: 'Check', left: 34, top: 202, width: 220 },
      btnRefresh: { is: 'PaperButton', ...small, right: 30, top: 202 },
      scroll: {
        is: 'ListBox', ...across, top: 278, bottom: 84, empty: '正在寻找对手', parts: {
          list: { is: 'List', rowClass: 'ArenaEnemyItemView', column: { gap: 10 } },
        },
      },
      grpTicket: {
        is: 'Group', left: 30, bottom: 12, height: 64, row: { gap: 8, alignY: 'middle' }, parts: {
          imgTicket: { is: 'Picture', width: 44, height: 44, touchable: true },
          labTicket: { is: 'Label', ...onPaper.strong },
          btnAdd: { is: 'PlusButton' },
        },
      },
      labTip: { is: 'Label', ...onPaper.note, size: 20, colour: colours.paper.weak, right: 30, bottom: 32, maxWidth: 400 },
    },
  },
  guideCover: { is: 'Group', left: 0, right: 0, top: 0, bottom: 0, touchable: true, visible: false },
} satisfies Parts;
