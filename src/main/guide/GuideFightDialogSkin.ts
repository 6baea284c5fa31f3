/*
 * Lays out a talk along the lower edge of the screen, with one wide area that takes the taps.
 */
import type { Parts } from '../../engine';
import { onInk } from '../../ui/kit/look';

/**
 * Portrait and plate overlap the box on purpose of their numbers: its upper edge lies at 70 + 210
 * = 280, they begin at 268 and 258.
 */
export const GuideFightDialogSkin = {
  /** A button at the upper edge of the screen stays within reach. */
  area: { is: 'Group', left: 0, right: 0, top: 130, bottom: 0, touchable: true },
  imgShade: { is: 'Picture', left: 0, right: 0, bottom: -80, height: 700, source: 'kit/hud-shade-up', touchable: false },
  imgWho: { is: 'Picture', left: -6, bottom: 268, width: 420, height: 520, touchable: false },
  boxWords: {
    is: 'Ink', left: 16, right: 16, bottom: 70, height: 210, touchable: false, childrenTouchable: false, parts: {
      labWords: { is: 'Label', ...onInk.body, size: 28, left: 36, right: 36, top: 56, lineGap: 12 },
      imgNext: { is: 'Picture', right: 22, bottom: 18, width: 34, height: 34, source: 'kit/arrow-right' },
    },
  },
  plate: { is: 'NamePlate', left: 40, bottom: 258 },
} satisfies Parts;
