import type { Art, Int } from '../kinds';

/** The frames around a player's picture. */
export interface HeadFrameData {
  IconId: Art<'icon/headSkin/{}.png'>;
  /** Set for one that ends, in seconds. */
  TermTime?: Int;
  /** What unlocks it. */
  ActivationItem?: Int;
}
