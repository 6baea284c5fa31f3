import type { Int } from '../kinds';

/** Heroes that are worth winning, by their numbers. */
export interface RecommendHeroData {
  /** Smaller ones come first. */
  Sort: Int;
  /** 1: others gather around this one. */
  isHeXin?: Int;
}
