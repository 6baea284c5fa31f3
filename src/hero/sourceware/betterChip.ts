import { Conf } from '../../framework/config/Conf';
import { ItemKind } from '../../records/itemKinds';

/** The same chip, a rarity better; the best one has none. */
export function betterChip(no: number): number | undefined {
  const { SubKind, Rare } = Conf.ItemData[no]!;
  const chips = Object.entries(Conf.ItemData).filter(([, row]) => row.Kind === ItemKind.CHIP && row.SubKind === SubKind && row.Rare > Rare);
  const [best] = chips.sort(([, a], [, b]) => a.Rare - b.Rare);
  return best && Number(best[0]);
}
