import type { Parts } from '../../engine';
import { full, onPicture } from './look';

export const CommonRewardSkin = {
  self: { is: 'Self', width: 720, height: 236 },
  grpBg: {
    is: 'Group', ...full, in: { s_gray: { greyed: true }, s_light: { greyed: false } }, parts: {
      imgRays: { is: 'Picture', midX: 0, midY: -10, source: 'kit/rays', touchable: false },
    },
  },
  grpTitle: {
    is: 'Group', midX: 0, top: 0, width: 414, height: 236, anchorX: 207, anchorY: 110, in: { s_gray: { greyed: true } }, parts: {
      imgRibbon: { is: 'Picture', midX: 0, top: 66, width: 380, height: 84, source: 'kit/ribbon' },
      imgTitle: { is: 'Picture', midX: 0, top: 74 },
    },
  },
  grpSides: {
    is: 'Group', midX: 0, top: 158, width: 414, height: 20, parts: {
      imgLeft: { is: 'Picture', anchorX: 55, x: 62, source: 'kit/heading-left' },
      imgRight: { is: 'Picture', anchorX: 55, x: 352, source: 'kit/heading-right' },
    },
  },
  imgTipsClose: { is: 'Label', ...onPicture.note, midX: 0, bottom: 0, visible: false },
} satisfies Parts<'s_gray' | 's_light'>;
