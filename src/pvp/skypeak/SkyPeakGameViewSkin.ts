/*
 * Lays out the pane of the player's own match. Its two states swap the duel for a picture with a
 * line of text, while the heading, the buttons and the rank stay in both.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPicture } from '../../ui/kit/look';

const way = { is: 'IconButton', width: 84, height: 112 } as const;

/**
 * In notOpen the replay button also leaves the layout, so the other buttons of the row close the
 * gap. The board reaches from 34 to 244 above the bottom edge; the buttons, 112 high and starting
 * at 108, end at 220 and so lie on it, with the rank below them.
 */
export const SkyPeakGameViewSkin = {
  self: { is: 'Self', ...full },
  grpHead: {
    is: 'Ink', midX: 0, top: 16, width: 520, height: 104, parts: {
      labDate: { is: 'Label', ...onInk.title, size: 30, midX: 0, top: 16 },
      labTime: { is: 'Label', ...onInk.body, midX: 0, bottom: 16 },
    },
  },
  duel: { is: 'ChooseDuel', midX: 0, top: 146, height: 560, in: { game: { visible: true }, notOpen: { visible: false } } },
  grpNoMatch: {
    is: 'Group', midX: 0, top: 170, width: 688, height: 500, visible: false, in: { notOpen: { visible: true } }, parts: {
      imgNoMatch: { is: 'Picture', midX: 0, midY: -40 },
      labNoMatch: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 60 },
    },
  },
  board: { is: 'Ink', left: 24, right: 24, bottom: 34, height: 210 },
  grpWays: {
    is: 'Group', midX: 0, bottom: 108, row: { gap: 56 }, parts: {
      btnVideo: { ...way, icon: 'icon/funcicons/play.png', label: '录像', in: { notOpen: { visible: false, inLayout: false } } },
      btnRecord: { ...way, icon: 'icon/funcicons/book.png', label: '记录' },
      btnReward: { ...way, icon: 'icon/funcicons/gift.png', label: '奖励' },
      btnArray: { ...way, icon: 'icon/funcicons/lineup.png', label: '阵容' },
    },
  },
  labRank: { is: 'Label', ...onInk.strong, midX: 0, bottom: 58 },
} satisfies Parts<'game' | 'notOpen'>;
