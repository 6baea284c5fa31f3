/*
 * Lays out the guessing pane as two full-size groups of which the state shows one: the match with
 * votes and chat, or the cup with a countdown and a sheet of paper.
 */
import type { Parts } from '../../engine';
import { across, full, onInk, onPaper, onPicture } from '../../ui/kit/look';

/**
 * The duel ends at 372, 72 plus its height of 300, and the lower group begins at 384. The replay
 * button lies over the duel's lower edge, from 282 to 370. Panel and chat are 688 wide, which with
 * 16 on either side makes 720, and the cup's group sits at half of that. This group has no size,
 * as it merely marks the point where the animation is placed.
 */
export const SkyPeakGuessViewSkin = {
  self: { is: 'Self', ...full },
  grpGame: {
    is: 'Group', ...full, in: { game: { visible: true }, notOpen: { visible: false } }, parts: {
      grpHead: {
        is: 'Ink', midX: 0, top: 10, width: 560, height: 52, parts: {
          labDate: { is: 'Label', ...onInk.strong, left: 24, midY: 0 },
          labTime: { is: 'Label', ...onInk.body, right: 24, midY: 0 },
        },
      },
      duel: { is: 'ChooseDuel', midX: 0, top: 72, height: 300 },
      btnVideo: { is: 'IconButton', midX: 0, top: 282, width: 66, height: 88, icon: 'icon/funcicons/book.png', label: '录像' },
      grpLower: {
        is: 'Group', left: 16, right: 16, top: 384, bottom: 12, parts: {
          panel: { is: 'CmnGuess', left: 0, width: 688, top: 0 },
          chat: { is: 'CmnGuessChat', left: 0, width: 688, top: 216, bottom: 0 },
        },
      },
    },
  },
  grpNoGuess: {
    is: 'Group', ...full, visible: false, in: { notOpen: { visible: true } }, parts: {
      grpCup: { is: 'Group', x: 360, y: 280, width: 0, height: 0 },
      labLeft: { is: 'Label', ...onPicture.title, size: 44, letterGap: 0, midX: 0, top: 512 },
      paper: {
        is: 'Paper', left: 40, right: 40, top: 590, height: 330, parts: {
          labStatus: { is: 'Label', ...onPaper.strong, midX: 0, top: 34 },
          labName: { is: 'Label', ...onPaper.note, midX: 0, top: 80 },
          imgLine: { is: 'Divider', ...across, top: 122 },
          labMine: { is: 'Label', ...onPaper.body, midX: 0, top: 144 },
          grpWays: {
            is: 'Group', midX: 0, bottom: 34, row: { gap: 24 }, parts: {
              btnReward: { is: 'BlueButton', width: 230 }, btnGo: { is: 'GoldButton', width: 230 },
            },
          },
        },
      },
    },
  },
} satisfies Parts<'game' | 'notOpen'>;
