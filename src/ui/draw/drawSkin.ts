import { onInk } from '../kit/look';

const cost = { is: 'CostRows', top: 14, height: 36, isDark: true } as const;

/** How long the event lasts: `labCountDown`. */
export const drawTime = {
  is: 'Ink', left: 14, top: 12, width: 250, height: 52, parts: {
    imgClock: { is: 'Picture', left: 14, midY: 0, source: 'kit/clock' }, labCountDown: { is: 'Label', ...onInk.strong, left: 56, midY: 0 },
  },
} as const;

/** At the foot of a page of draws: draw once, or ten times, and what that takes. */
export const drawPanel = {
  is: 'Ink', left: 14, right: 14, bottom: 12, height: 156, parts: {
    cost1: { ...cost, midX: -165 },
    labFree: { is: 'Label', ...onInk.good, midX: -165, top: 18, visible: false },
    btnOne: { is: 'BlueButton', midX: -165, top: 58, width: 250, tapSound: 103 },
    cost10: { ...cost, midX: 165 },
    btnTen: { is: 'GoldButton', midX: 165, top: 58, width: 250, tapSound: 103 },
  },
} as const;
