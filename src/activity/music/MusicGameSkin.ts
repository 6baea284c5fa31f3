/*
 * Describes the layouts of the game, its result and its page as plain trees of parts. The views
 * take their types from these constants and reach the parts by name through ui, so renaming a key
 * means changing the view too. The check against Parts keeps the exact type of each part, which
 * that typing needs.
 */
import type { Parts } from '../../engine';
import { full, onInk, onPaper, onPicture } from '../../ui/kit/look';

/**
 * The ground has no source here, as the view sets it once the picture is loaded. labRow starts
 * unseen and appears with a row of three. grScore has a fixed size because the effect of a roll is
 * placed at its middle, 120 by 55. The bitmap fonts named here must be among the resources of the
 * view.
 */
export const MusicGamePlayViewSkin = {
  imgBg: { is: 'Picture', midX: 0, midY: 0, touchable: false },
  container: { is: 'Group', midX: 0, top: 0, bottom: 0, width: 720 },
  labRow: { is: 'Label', ...onPicture.title, size: 44, midX: 0, top: 176, alpha: 0, touchable: false },
  grpHead: {
    is: 'Group', left: -4, right: -4, top: -24, height: 156, touchable: true, parts: {
      ground: { is: 'Ink', ...full, top: -120 },
      imgClock: { is: 'Picture', left: 34, midY: 10, width: 44, height: 44, source: 'kit/clock' },
      labTime: { is: 'BitmapLabel', font: 'musicGame2_fnt', left: 92, midY: 10, scale: 1.2 },
      grScore: {
        is: 'Group', midX: 0, midY: 10, width: 240, height: 110, parts: {
          labScore: { is: 'BitmapLabel', font: 'musicGame_fnt', letterGap: -10, midX: 0, midY: 0 },
        },
      },
      btnPause: { is: 'InkButton', right: 28, midY: 10, width: 120, height: 72, label: '暂停' },
    },
  },
} satisfies Parts;

/**
 * The column centres the score and the bomb line as one block; with the bomb line out of the
 * layout, the score stands there alone.
 */
export const MusicGameResultSkin = {
  backRect: { is: 'Veil' },
  twContainer: {
    is: 'Group', ...full, parts: {
      imgGround: { is: 'Picture', left: 0, right: 0, midY: 60, height: 330, source: 'kit/band', touchable: false },
      grpBody: {
        is: 'Group', midX: 0, midY: 70, column: { gap: 26, alignX: 'middle' }, parts: {
          labScore: { is: 'Label', ...onPicture.title, size: 46 },
          labBomb: { is: 'Label', ...onPicture.body, maxWidth: 560, alignX: 'middle' },
        },
      },
      imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, midY: 260 },
    },
  },
  comRewardView: { is: 'ComRewardBg', midX: 0, midY: -150 },
} satisfies Parts;

/**
 * Shared by the four cells that explain the notes, each adding its own source or text after the
 * spread. "as const" keeps the kind of part a literal, without which the spread would not fit
 * Parts.
 */
const sample = { is: 'Picture', midX: 0, top: 12, width: 92, height: 92 } as const;
const meaning = { is: 'Label', ...onInk.body, size: 22, midX: 0, bottom: 12 } as const;
/**
 * The picture ends at 12 + 92 = 104 of the 146, which leaves 42 for the text below. Four cells
 * with gaps of 6 make a row 618 wide.
 */
const kind = { is: 'Group', width: 150, height: 146 } as const;

/**
 * The upper blocks hang from the top and the lower ones from the bottom. grpKinds ends at 420 +
 * 170 = 590, and grpPoints reaches 196 + 196 = 392 up, so they overlap on a page less than 982
 * high. The rays are larger than grpBest on purpose of layout: they reach out above and below it.
 */
export const MusicGameTabSkin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Picture', midX: 0, midY: 0, source: 'music_game_main_bg_jpg' },
  grpTime: {
    is: 'Ink', left: 24, top: 12, width: 250, height: 52, parts: {
      imgClock: { is: 'Picture', left: 14, midY: 0, source: 'kit/clock' }, labCountDown: { is: 'Label', ...onInk.strong, left: 56, midY: 0 },
    },
  },
  grpBest: {
    is: 'Group', midX: 0, top: 150, width: 460, height: 210, parts: {
      imgRays: { is: 'Picture', midX: 0, midY: 20, width: 420, height: 420, source: 'kit/rays', alpha: 0.7 },
      labTitle: { is: 'Label', ...onPicture.heading, midX: 0, top: 0, text: '最高得分' },
      labBest: { is: 'Label', ...onPicture.title, size: 110, midX: 0, top: 48 },
    },
  },
  grpKinds: {
    is: 'Ink', left: 24, right: 24, top: 420, height: 170, parts: {
      row: {
        is: 'Group', midX: 0, midY: 0, row: { gap: 6 }, parts: {
          plus: { ...kind, parts: { imgPlus: { ...sample, source: 'music_game_ball5_png' }, labPlus: { ...meaning, text: '加分' } } },
          minus: { ...kind, parts: { imgMinus: { ...sample, source: 'music_game_ball_gray_png' }, labMinus: { ...meaning, text: '扣分' } } },
          double: { ...kind, parts: { imgDouble: { ...sample, source: 'music_game_ball6_png' }, labDouble: { ...meaning, text: '得分翻倍' } } },
          bomb: { ...kind, parts: { imgBomb: { ...sample, source: 'music_game_bomb_png' }, labBomb: { ...meaning, text: '立即结束' } } },
        },
      },
    },
  },
  grpPoints: {
    is: 'Card', left: 24, right: 24, bottom: 196, height: 196, parts: {
      labPoints: { is: 'Label', ...onPaper.strong, left: 24, top: 16 },
      chests: { is: 'ChestBar', midX: 0, top: 62, width: 600 },
    },
  },
  grpStart: {
    is: 'Ink', left: 24, right: 24, bottom: 12, height: 156, parts: {
      labLeft: { is: 'Label', ...onInk.body, midX: 0, top: 16 },
      btnStart: { is: 'GoldButton', midX: 0, top: 58, width: 280, label: '开 始' },
    },
  },
} satisfies Parts;
