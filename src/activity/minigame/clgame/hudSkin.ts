/*
 * Lays out the parts around a level as plain data: the three move buttons at the foot, the strip
 * with name, clock and small buttons at the top, and the pause panel, which starts hidden.
 * UISceneComponent looks its parts up by these same names, so a renamed key has to change there
 * too.
 */
import type { Parts } from '../../../engine';
import { beyond, full, onInk } from '../../../ui/kit/look';

/**
 * One picture serves all three directions. Its anchor is the middle of 150 by 150, so mirroring
 * and turning leave the button in its place.
 */
const move = { is: 'Picture', width: 150, height: 150, anchorX: 75, anchorY: 75, source: 'kit/back', bottom: 44, touchable: true } as const;
/**
 * With a width of 84, the right offsets 20, 112 and 204 leave gaps of 8.
 */
const top = { is: 'InkButton', top: 18, width: 84, height: 60 } as const;
const choice = { midX: 0, width: 300 } as const;

/** What stands around a level. */
export const hudSkin = {
  self: { is: 'Self', ...full },
  imgFoot: { is: 'Picture', left: -4, right: -4, bottom: -140, height: 376, source: 'kit/ink' },
  btnRight: { ...move, left: 196, mirrored: true },
  btnLeft: { ...move, left: 22 },
  btnUp: { ...move, right: 26, rotation: 90 },
  grpHead: {
    is: 'Ink', left: 14, right: 14, top: 12, height: 96, parts: {
      passNum: { is: 'Label', ...onInk.heading, left: 24, top: 14 },
      LTip: { is: 'Label', ...onInk.note, left: 24, bottom: 14 },
      imgClock: { is: 'Picture', left: 220, midY: 0, source: 'kit/clock' },
      LTime: { is: 'Label', ...onInk.strong, size: 28, left: 264, midY: 0 },
      btnTip: { ...top, right: 204, label: '提示' },
      btnRetry: { ...top, right: 112, label: '重来' },
      btnPause: { ...top, right: 20, label: '暂停' },
    },
  },
  pauseGrp: {
    is: 'Group', ...full, visible: false, parts: {
      shade: { is: 'Plate', ...beyond, colour: 0x140f2a, alpha: 0.6, touchable: true },
      paper: {
        is: 'Paper', midX: 0, midY: -40, width: 440, height: 400, parts: {
          btnCon: { is: 'GoldButton', ...choice, top: 50, label: '继 续' },
          btnAgain: { is: 'BlueButton', ...choice, top: 162, label: '重 来' },
          btnExit: { is: 'GreyButton', ...choice, top: 274, label: '离 开' },
        },
      },
    },
  },
} satisfies Parts;
