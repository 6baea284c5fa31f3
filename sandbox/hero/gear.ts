import type { sent } from '../../build/types/messages';
import { DRESS_KINDS } from '../../src/bag/bagConstants';
import { meltsTo } from '../../src/bag/smelt/meltsTo';
import { AttrUtil } from '../../src/records/AttrUtil';
import { ItemSubKind } from '../../src/records/itemKinds';
import { isFree, takeFrom, toldStack } from '../bag/bag';
import { handOver, type Reward } from '../bag/rewards';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { heroById, lifting } from './heroes';
import { lifts } from './lifts';

export type Piece = sent.item.ItemInfo;

/** Every piece lifts the hero who wears it. What several bring together is declared by their own features. */
export const gear = lifts((player, { Id }) => ({ add: AttrUtil.combineAttrObjs(...wornBy(player, Id).map(AttrUtil.getPieceAttrs)) }));

export const wornBy = ({ state }: Player, heroId: number): Piece[] => state.bag.items.filter(({ WearId }) => WearId === `${heroId}`);

/** Where a piece lies on a hero: at its `Pos` among its kind, or where its sub-kind says. */
function placeOf({ ItemNo, Pos }: Piece): string {
  const { Kind, SubKind } = tables.ItemData[ItemNo]!;
  return `${Kind} ${Pos || SubKind}`;
}

/** One of the player's pieces, of that kind where one is given. */
export function pieceById({ state }: Player, id: number, kind?: number): Piece {
  const piece = state.bag.items.find(({ Id }) => Id === id) ?? refuse(211);
  return kind && tables.ItemData[piece.ItemNo]!.Kind !== kind ? refuse(3500) : piece;
}

/** Changes a piece, and tells the player of it and of whom it makes stronger. */
export function changePiece(player: Player, piece: Piece, change: Partial<Piece>): void {
  lifting(player, () => {
    Object.assign(piece, change);
    player.push(27, { iinfo: toldStack(piece) });
  });
}

/** Puts pieces on a hero, whoever wore them. What lies in their places comes off. */
export function putOn(player: Player, heroId: number, ids: readonly number[], Pos = 0): void {
  const { Id } = heroById(player, heroId);
  lifting(player, () => {
    for (const id of ids) {
      const piece = pieceById(player, id);
      const place = placeOf({ ...piece, Pos });
      for (const other of wornBy(player, Id)) if (other !== piece && placeOf(other) === place) hand(player, other, '');
      hand(player, piece, `${Id}`, Pos);
    }
  });
}

export function layDown(player: Player, ids: readonly number[]): void {
  lifting(player, () => ids.forEach((id) => hand(player, pieceById(player, id), '')));
}

/** Melts free pieces of a kind down, and answers what came of it. */
export function smelt(player: Player, ids: readonly number[], kind: number, becomes: (pieces: Piece[]) => Reward[] = meltsTo): Reward[] {
  const pieces = [...new Set(ids)].map((id) => pieceById(player, id, kind));
  if (!pieces.length) refuse(211);
  if (!pieces.every(isFree)) refuse(3505);
  for (const piece of pieces) takeFrom(player, piece, 1);
  ready();
  return handOver(player, becomes(pieces));
}

/** Raises a piece by a level, and takes what that costs. */
export function strengthen(player: Player, piece: Piece): void {
  const { Kind, Rare } = tables.ItemData[piece.ItemNo]!;
  const level = (piece.Streng ?? 0) + 1;
  const { Cash, ItemNo: no, ItemCnt } = tables.EquipStreng[Kind]?.[Rare]?.[level] ?? refuse(3503);
  spend(player, [{ tagtype: 'item', no, count: ItemCnt }, { tagtype: 'cash', count: Cash }]);
  changePiece(player, piece, { Streng: level });
}

function hand(player: Player, piece: Piece, WearId: string, Pos = 0) {
  if (Pos !== (piece.Pos ?? 0)) {
    piece.Pos = Pos;
    player.push(44, { id: piece.Id, key: 'Pos', value: Pos });
  }
  piece.WearId = WearId;
  player.push(45, { id: piece.Id, key: 'WearId', value: WearId });
}

const isDress = ({ ItemNo }: Piece) => [...DRESS_KINDS, ItemSubKind.HOLY].includes(tables.ItemData[ItemNo]!.SubKind);

export default handlers({
  50: (player, { id, equip_id }) => {
    if (!isDress(pieceById(player, equip_id))) refuse(3500);
    putOn(player, id, [equip_id]);
    return { equip_id };
  },

  49: (player, { equip_id }) => {
    if (!isDress(pieceById(player, equip_id))) refuse(3500);
    layDown(player, [equip_id]);
    return { equip_id };
  },

  /** The awakening moves to the new piece, which leaves its own behind. */
  1815: (player, { hero_id, takeoff_equip_id, wear_equip_id }) => {
    const [old, piece] = [pieceById(player, takeoff_equip_id), pieceById(player, wear_equip_id)];
    if (piece.WearId !== `${hero_id}` || placeOf(old) !== placeOf(piece)) refuse(3500);
    const [before = 0, after = 0] = [old.AwakeLv, piece.AwakeLv];
    changePiece(player, old, { AwakeLv: after });
    changePiece(player, piece, { AwakeLv: before });
    return { wear_equip_id };
  },
});
