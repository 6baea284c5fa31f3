import type { Parts } from '../../engine';
import { full, onPaper } from '../kit/look';

const icon = { width: 34, height: 34 } as const;

/** Name and value. */
export const ComAtrrRenderSkin = {
  self: { is: 'Self', width: 302, height: 56 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  imgAttr: { is: 'Picture', ...icon, left: 14, midY: 0 },
  labName: { is: 'Label', ...onPaper.body, left: 54, midY: 0 },
  labValue: { is: 'Label', ...onPaper.strong, right: 16, midY: 0 },
} satisfies Parts;

/** Name, old value, arrow and new value. */
export const AttrAddRednerComSkin = {
  self: { is: 'Self', percentWidth: 100, height: 56 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot' },
  grpLeft: {
    is: 'Group', midX: 0, midY: 0, row: { gap: 12, alignY: 'middle' }, parts: {
      imgAttr: { is: 'Picture', ...icon }, attrName: { is: 'Label', ...onPaper.body }, baseAttr: { is: 'Label', ...onPaper.strong },
    },
  },
  grpRight: {
    is: 'Group', right: 47, midY: 0, row: { gap: 24, alignY: 'middle' }, parts: {
      imgArrow: { is: 'Picture', source: 'kit/becomes' }, addAttr: { is: 'Label', ...onPaper.good },
    },
  },
} satisfies Parts;
