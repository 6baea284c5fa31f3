import type { Parts } from '../../engine';
import { across, full, onPicture } from '../../ui/kit/look';

const scene = (height: number, top: number, source: string) => ({
  is: 'Group', left: 37, right: 37, top: 35, height, clip: 'box', touchable: false, childrenTouchable: false, parts: {
    imgScene: { is: 'Picture', midX: 0, top, width: 720, height: 1560, source },
    grpEffect: { is: 'Group', midX: 0, top: height / 2 },
  },
}) as const;
const days = { is: 'Scroller', ...across, height: 204, scrollsY: false, parts: { list: { is: 'List', rowClass: 'SignDayItem', row: { gap: 10, pad: { top: 8, right: 6 } } } } } as const;

/** A scene above, the days on paper below it. */
export const SignDayViewSkin = {
  self: { is: 'Self', ...full },
  grpScene: scene(470, -420, 'ui2/bg/festival_lanterns.jpg'),
  imgFrame: { is: 'Picture', left: 32, right: 32, top: 30, height: 480, source: 'kit/card-frame', touchable: false },
  labTitle: { is: 'Label', ...onPicture.title, size: 64, midX: 0, top: 84 },
  labTime: { is: 'Label', ...onPicture.body, midX: 0, top: 174 },
  panel: {
    is: 'Paper', left: 16, right: 16, top: 470, height: 360, parts: {
      scroll: { ...days, left: 22, right: 22, top: 22 },
      btnTake: { is: 'GoldButton', midX: 0, bottom: 30, width: 280 },
    },
  },
} satisfies Parts;

/** The scene fills the window, and the days lie on ink in it. */
export const SignDayViewSkin2 = {
  self: { is: 'Self', ...full },
  grpScene: scene(800, -300, 'ui2/bg/sign_in_snow.jpg'),
  imgFrame: { is: 'Picture', left: 32, right: 32, top: 30, height: 810, source: 'kit/card-frame', touchable: false },
  labTitle: { is: 'Label', ...onPicture.title, size: 64, midX: 0, top: 84 },
  labTime: { is: 'Label', ...onPicture.body, midX: 0, top: 174 },
  panel: {
    is: 'Ink', left: 52, right: 52, top: 446, height: 240, parts: { scroll: { ...days, left: 18, right: 18, top: 16 } },
  },
  btnTake: { is: 'GoldButton', midX: 0, top: 718, width: 280 },
} satisfies Parts;
