/*
 * Describes two layouts of the sign-in pane with the same part names, so that SignDayBaseView can
 * fill either. Scene, list and host are shared pieces; the layouts differ in how far the scene
 * reaches and whether the button lies inside the panel. The list is 4 * 146 - 22 = 562 wide, which
 * is exactly four cells of 124 and three gaps of 22.
 */
import type { Parts } from '../../engine';
import { full, onPicture } from '../../ui/kit/look';
import { DAY_GAP, DAY_STEP, IN_ROW } from './SignDayItem';

/**
 * The box clips a picture 1560 high, and a negative top chooses the strip that shows: height 470
 * with top -420 shows 420 to 890. Effects are placed from the middle of the box, here 235.
 */
const scene = (height: number, top: number, source: string) => ({
  is: 'Group', left: 37, right: 37, top: 35, height, clip: 'box', touchable: false, childrenTouchable: false, parts: {
    imgScene: { is: 'Picture', midX: 0, top, width: 720, height: 1560, source },
    grpEffect: { is: 'Group', midX: 0, top: height / 2 },
  },
}) as const;
/** The week at one glance. */
const list = {
  is: 'List', rowClass: 'SignDayItem', midX: 0, width: IN_ROW * DAY_STEP - DAY_GAP, grid: { columns: IN_ROW, gap: DAY_GAP, gapY: 14 },
} as const;
/** He lights the way through the scene. */
const imgHost = { is: 'Picture', midX: 0, top: 206, width: 212, height: 263, source: 'icon/npc/1020.png', touchable: false } as const;

/** A scene above, the days on paper below it. */
export const SignDayViewSkin = {
  self: { is: 'Self', ...full },
  grpScene: scene(470, -420, 'ui2/bg/festival_lanterns.jpg'),
  imgFrame: { is: 'Picture', left: 32, right: 32, top: 30, height: 480, source: 'kit/card-frame', touchable: false },
  labTitle: { is: 'Label', ...onPicture.title, size: 64, midX: 0, top: 84 },
  labTime: { is: 'Label', ...onPicture.body, midX: 0, top: 174 },
  imgHost,
  panel: {
    is: 'Paper', left: 16, right: 16, top: 466, height: 550, parts: {
      list: { ...list, top: 28 }, btnTake: { is: 'GoldButton', midX: 0, bottom: 28, width: 280 },
    },
  },
} satisfies Parts;

/** The scene fills the window, and the days lie on ink in it. */
export const SignDayViewSkin2 = {
  self: { is: 'Self', ...full },
  grpScene: scene(980, -300, 'ui2/bg/sign_in_snow.jpg'),
  imgFrame: { is: 'Picture', left: 32, right: 32, top: 30, height: 990, source: 'kit/card-frame', touchable: false },
  labTitle: { is: 'Label', ...onPicture.title, size: 64, midX: 0, top: 84 },
  labTime: { is: 'Label', ...onPicture.body, midX: 0, top: 174 },
  imgHost,
  panel: {
    is: 'Ink', left: 52, right: 52, top: 466, height: 430, parts: { list: { ...list, top: 20 } },
  },
  btnTake: { is: 'GoldButton', midX: 0, top: 916, width: 280 },
} satisfies Parts;
