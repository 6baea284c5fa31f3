import type { Int } from '../kinds';

/** So many percent the increase gives besides, from that sum of star ranks on. */
export interface JadeThroneEnhanceRateCnf {
  Rate: Int;
}
