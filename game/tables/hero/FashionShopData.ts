import type { Int } from '../kinds';

/** The diamonds that come free with a sale, by its number. */
export interface FashionShopData {
  RewardNum: Int;
}
