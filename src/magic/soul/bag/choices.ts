import { Conf } from '../../../framework/config/Conf';
import type { JadeChoice } from '../../../hero/souljade/SoulJadeSmeltItem';
import type { BagItemInfo } from '../../../records/BagItemInfo';

/** A soul piece that can be chosen. */
export interface SoulChoice extends JadeChoice {
  Rare: number;
}

/** Pieces to choose from, the commonest first. */
export const choicesOf = (pieces: readonly BagItemInfo[], isChosen: (id: number) => boolean): SoulChoice[] =>
  pieces
    .map((BagItem) => ({ BagItem, IsSelect: isChosen(BagItem.Id), Rare: Conf.ItemData[BagItem.ItemNo]!.Rare }))
    .sort((a, b) => a.Rare - b.Rare);
