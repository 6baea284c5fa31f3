import type { Parts } from '../../engine';
import { full } from './look';

/** A ground that stretches behind what lies on it. */
export const frameSkin = (source: string) => ({ imgBack: { is: 'Picture', ...full, source } }) satisfies Parts;

/** The same with a soft shadow on the scene behind. */
export const raisedSkin = (source: string) =>
  ({
    imgShadow: { is: 'Picture', left: -14, right: -14, top: -8, bottom: -20, source: 'kit/shadow', alpha: 0.6, touchable: false },
    imgBack: { is: 'Picture', ...full, source },
  }) satisfies Parts;
