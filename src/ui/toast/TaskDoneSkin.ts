import type { Parts } from '../../engine';

/** As large as the rest wants to be. */
const full = { left: 0, right: 0, top: 0, bottom: 0, width: 0, height: 0 };

export const TaskDoneSkin = {
  Self: { is: 'Self', width: 560, height: 84 },
  imgBg: { is: 'Picture', ...full, source: 'kit/tip.png', slice: { x: 22, y: 22, width: 28, height: 28 } },
  imgDone: { is: 'Picture', left: 24, midY: 0, width: 44, height: 44, source: 'kit/check-on.png' },
  textDisplay: { is: 'Label', left: 84, right: 24, midY: 0, size: 24, colour: 0xffe492 },
} satisfies Parts;
