/*
 * Lays out the guessing page from top to bottom: time, the two players, the voting panel, and a
 * sheet with the player's earlier guesses.
 */
import type { Parts } from '../../engine';
import { across, onPaper, onPicture } from '../../ui/kit/look';

/**
 * The duel is 360 high and ends at 54 + 360 = 414, just above the panel at 426. The button at 300
 * therefore lies over the duel's lower middle. Only the paper stretches with the page's height.
 */
export const ChooseGuessSkin = {
  self: { is: 'Self', left: 0, right: 0, top: 0, bottom: 0 },
  labTime: { is: 'Label', ...onPicture.strong, midX: 0, top: 12 },
  duel: { is: 'ChooseDuel', midX: 0, top: 54 },
  btnCheck: { is: 'IconButton', midX: 0, top: 300, width: 72, height: 94, icon: 'icon/funcicons/eye.png', label: '阵容' },
  panel: { is: 'CmnGuess', midX: 0, top: 426, width: 688 },
  paper: {
    is: 'Paper', left: 16, right: 16, top: 644, bottom: 12, parts: {
      labMine: { is: 'Label', ...onPaper.heading, left: 30, top: 18, text: '我的竞猜' },
      labTip: { is: 'Label', ...onPaper.note, size: 20, right: 30, top: 24 },
      scroll: {
        is: 'ListBox', ...across, top: 62, bottom: 18, empty: '还没有竞猜记录\n比赛开始前支持一方，猜中有奖', parts: {
          list: { is: 'List', rowClass: 'ChooseGuessItem', column: { gap: 10 } },
        },
      },
    },
  },
} satisfies Parts;
