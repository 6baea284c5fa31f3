import type { HeroItemInfo } from '../records/HeroItemInfo';

/** The heroes that windows walk through together, and the one that they are at. */
export class HeroIllustrationStoryHelper {
  static tempAllHeros: readonly HeroItemInfo[] = [];
  static tempSelectedIdx = 0;
}
