import { Conf } from '../../framework/config/Conf';

/** What so many jades of a rarity bring together. */
export interface JadeTier {
  rare: number;
  pieces: number;
}

/** What jades of those rarities have reached. Each counts for all lower ones too. */
export const jadeTiers = (rares: readonly number[]): JadeTier[] =>
  Object.entries(Conf.HunYuSuit).flatMap(([key, tiers]) => {
    const rare = Number(key), count = rares.filter((one) => one >= rare).length;
    return Object.keys(tiers).map(Number).filter((pieces) => pieces <= count).map((pieces) => ({ rare, pieces }));
  });
