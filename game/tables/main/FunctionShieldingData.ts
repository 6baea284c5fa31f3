import type { Int } from '../kinds';

/** The features that some builds hide, by their number. */
export interface FunctionShieldingData {
  IsShow: Int;
}
