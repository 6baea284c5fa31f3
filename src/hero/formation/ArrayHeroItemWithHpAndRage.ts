import type { Parts } from '../../engine';
import { headWithBars } from '../../ui/head/headSkins';
import { ArrayHeroItem, ArrayHeroItemSkin } from './ArrayHeroItem';
import type { OfferedHero } from './OfferedHero';

const skin = { ...ArrayHeroItemSkin, ...headWithBars } satisfies Parts;

/** A hero in a run of battles: all show what is left of them, also those who are well. */
export class ArrayHeroItemWithHpAndRage extends ArrayHeroItem {
  static override skin: object = skin;

  protected override hpOf({ hp, attr }: OfferedHero): number | undefined {
    return hp ?? attr['MaxHp'];
  }
}
