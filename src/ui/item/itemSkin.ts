import type { Parts } from '../../engine';

/** All that most icons need; the rest is made when an item asks for it. */
export const itemSkin = (side: number) =>
  ({
    self: { is: 'Self', width: side, height: side },
    backImg: { is: 'Picture', width: side, height: side, placeholder: true },
    imageIcon: { is: 'Picture', x: side / 12, y: side / 12, width: (side * 5) / 6, height: (side * 5) / 6 },
  }) satisfies Parts;
