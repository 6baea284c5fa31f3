import type { ItemData } from '../../../build/types/tables';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { extendOf } from './itemExtend';
import { ItemKind, ItemSubKind } from '../../records/itemKinds';

const RAINBOW = 14;
// dragon/ui/daojutx_{chuanshuo_cheng,shenhua_hong,buxiu_fen,qiyuan_jin,huancai_cai,huancaicai2}
const RAINBOW_RIM = 'daojutx_huancaicai2';

/** What plays around icons of high ranks. */
export const effectsByRank: Readonly<Record<number, readonly string[]>> = {
  6: ['daojutx_chuanshuo_cheng'],
  8: ['daojutx_shenhua_hong'],
  10: ['daojutx_buxiu_fen'],
  12: ['daojutx_qiyuan_jin'],
  14: ['daojutx_huancai_cai', RAINBOW_RIM],
};

/** The rank that a magic ware shows in place of its own; 0 for others. */
function magicRank({ MagicInfo, highRare, subHighRare = 0 }: PropItemInfo): number {
  return (MagicInfo && highRare && Conf.MagicDecorat[MagicInfo.MagicNo]?.[highRare]?.[subHighRare]?.MagicRare) || 0;
}

/** Exclusive equipment shows the rank that it was strengthened to. */
const strengthened = ({ Streng = 0 }: PropItemInfo, { SubKind }: Partial<ItemData>) =>
  SubKind === ItemSubKind.EXCLUSIVE ? call('ExclusiveEquipHelper.getRareEffectName', Streng) : undefined;

/** The rank of an item's frame. */
export function shownRank(info: PropItemInfo, row: Partial<ItemData>): number | undefined {
  return magicRank(info) || strengthened(info, row)?.Rare || info.Rare;
}

/** The animations that play on an item's icon. */
export function effectsOf(info: PropItemInfo, row: Partial<ItemData>, isCircle = false): readonly string[] {
  if (info.isEffect === false) return [];
  const magic = magicRank(info);
  if (magic) return effectsByRank[magic] ?? [];
  const { Kind = 0, SubKind, ItemEffect, CircleItemEff } = row;
  const { Rare = 0 } = info;
  const ranked = SubKind === ItemSubKind.HOLY ? effectsByRank[Rare]?.[0] : strengthened(info, row)?.EffectName;
  const own = ranked ?? ItemEffect;
  const names = (isCircle ? CircleItemEff : own)?.split('|') ?? [];
  const isSingle = Kind === ItemKind.HOLY_DRESS || Kind === ItemKind.GRID;
  const hasRim = Rare === RAINBOW && !!ItemEffect && Kind !== ItemKind.CHIP && Kind !== ItemKind.GRID;
  return [...(hasRim ? [RAINBOW_RIM] : []), ...(isSingle ? names.slice(0, 1) : names)];
}

/** What flashes over a reward that says so itself. */
export function flashesOf({ extend }: PropItemInfo): readonly string[] {
  const said = extendOf(extend);
  if (!said) return [];
  // dragon/ui/{xianshizhaohuan001,tes_cs,putong_cs}
  return [...(said.effects ? ['xianshizhaohuan001'] : []), said.luckyRew ? 'tes_cs' : 'putong_cs'];
}
