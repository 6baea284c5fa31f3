import { Conf } from '../../framework/config/Conf';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { PropItemInfo } from '../../records/PropItemInfo';

/** A piece as an icon shows it: with its level, without a count. */
export const iconOf = (piece: BagItemInfo): PropItemInfo =>
  Object.assign(new PropItemInfo(), piece, { Rare: piece.Rare || Conf.ItemData[piece.ItemNo]?.Rare, PropType: 'item', Num: 0 });
