/*
 * Lays out the window of a room, with grpRoom left empty for the cells that MazeLevelView builds.
 * The view takes half of grpRoom's width less 30 as the middle of the doors, 330 here, while the
 * columns of the other cells are fixed numbers, so a new width moves the doors alone.
 */
import type { Parts } from '../../engine';
import { onInk, onPicture } from '../../ui/kit/look';

/**
 * Each button adds its own top, 124 below the one before: 98, 222, 346. `as const` keeps `is` a
 * literal, which a plain string would not be.
 */
const entry = { is: 'IconButton', right: 14 } as const;

export const MazeLevelSkin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/soul_maze.jpg' },
  grpRoom: { is: 'Group', midX: 0, midY: 40, width: 720, height: 1020 },
  comTopView: { is: 'TopStrip', title: '迷宫', moneys: [5, 2] },
  grpInfo: {
    is: 'Ink', left: 14, top: 98, width: 400, height: 88, touchable: false, childrenTouchable: false, parts: {
      labRoom: { is: 'Label', ...onInk.strong, left: 18, top: 12 },
      imgStar: { is: 'Picture', left: 16, top: 46, width: 30, height: 30, source: 'kit/star-on' },
      labStar: { is: 'Label', ...onInk.body, left: 50, top: 48 },
      labTime: { is: 'Label', ...onInk.note, right: 18, top: 50 },
    },
  },
  btnStar: { ...entry, top: 98, icon: 'kit/chest', label: '星级奖励' },
  btnBag: { ...entry, top: 222, icon: 'icon/funcicons/treasure.png', label: '宝藏' },
  btnExp: { ...entry, top: 346, icon: 'icon/funcicons/heroes.png', label: '历练' },
  labHint: { is: 'Label', ...onPicture.strong, midX: 0, bottom: 56, touchable: false },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;
