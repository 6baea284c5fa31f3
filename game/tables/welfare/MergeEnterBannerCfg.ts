import type { Art, Window } from '../kinds';

/** The ways from the hall of merged servers to its events, by their types. */
export interface MergeEnterBannerCfg {
  Banner: Art<'ui2/mergeActivity/{}.png', string>;
  View: Window;
}
