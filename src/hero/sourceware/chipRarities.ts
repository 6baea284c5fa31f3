/*
 * Lists the chip rarities that have a recycle entry, and gives a rarity's name and a chip's
 * rarity.
 */
import { Conf } from '../../framework/config/Conf';
import type { BagItemInfo } from '../../records/BagItemInfo';

const NAMES: Readonly<Record<number, string>> = { 2: '普通', 4: '史诗', 6: '传说', 8: '神话' };

export const chipRarities = (): number[] => Object.keys(Conf.SourceChipRecycle).map(Number);
/**
 * A rarity without a name shows its number.
 */
export const chipRarityName = (rare: number): string => NAMES[rare] ?? `${rare}`;
export const chipRare = ({ ItemNo }: BagItemInfo): number => Conf.ItemData[ItemNo]?.Rare ?? 0;
