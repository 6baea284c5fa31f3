import type { ClientKinds, Parts } from '../../engine';
import { full, onInk, onPicture } from '../kit/look';
import { orderSkin } from './OrderPane';

/** The page of an order that tells its level: its rewards under one tab, and under the other the tasks that fill it. */
export const levelOrderSkin = <K extends keyof ClientKinds>(rowClass: K) => {
  const base = orderSkin(rowClass);
  return {
    ...base,
    banner: { ...base.banner, height: 166 },
    scrShow: { ...base.scrShow, right: NaN, left: 26, top: 82, width: 530 },
    labPrice: { is: 'Label', ...onPicture.strong, right: 20, top: 26, width: 220, alignX: 'middle' },
    btnBuy: { is: 'GoldButton', right: 20, top: 66, width: 220, height: 72, visible: false },
    score: {
      ...base.score, top: 174, parts: {
        ...base.score.parts,
        labScore: { is: 'Label', ...onInk.heading, left: 92, top: 12 },
        bar: { is: 'Bar', left: 172, top: 16, width: 190, height: 24 },
        imgClock: { is: 'Picture', left: 92, bottom: 12, width: 24, height: 24, source: 'kit/clock' },
        labTime: { is: 'Label', ...onInk.note, left: 124, bottom: 11 },
      },
    },
    tabs: { is: 'BoxTabs', left: 0, right: 0, top: 270 },
    head: { ...base.head, top: 338 },
    scroll: { ...base.scroll, top: 386 },
    scrTask: {
      is: 'Scroller', ...full, top: 340, scrollsX: false, visible: false, parts: { grpTask: { is: 'Group', percentWidth: 100, column: { gap: 14 } } },
    },
  } satisfies Parts;
};

/** Below the list: the next level that is worth more than the others. */
export const nodeRow = { left: 0, right: 0, bottom: 0, visible: false } as const;
export const NODE_ROW = 154;
