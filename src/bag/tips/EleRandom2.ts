/*
 * Fills the grid of `EleRandom` with heroes in place of rewards.
 */
import type { ItemData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { PropItemInfo } from '../../records/PropItemInfo';
import { EleRandom } from './EleRandom';

/** The heroes of whom a thing brings one. */
export class EleRandom2 extends EleRandom {
  protected override itemsOf({ RelaKey }: ItemData): PropItemInfo[] {
    // The set shows a hero once even if several groups hold it; without `MemRandHero` it is empty.
    const heroes = new Set(RelaKey?.MemRandHero?.flatMap(({ Heros }) => Heros.map(({ HeroNo }) => HeroNo)));
    return [...heroes].map((HeroNo) => PropItemInfo.createHeroItem({ HeroNo, Rare: Conf.HeroData[HeroNo]?.Rare }));
  }
}
