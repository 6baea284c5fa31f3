import type { Int } from '../kinds';

/** The camps from which star points summon, as they stand side by side. */
export interface WishingPondDivineCnf {
  camp: Int;
  /** Star points. */
  Cost: Int;
}
