/*
 * Lets heroes wear destiny pieces, raises the stars of these and rolls their washed values. A
 * piece keeps its star and its washed places together in DestinyInfo, which is read through infoOf
 * and replaced as a whole. The handlers that cost something check first, then pay, and change the
 * piece last. In battle the destiny lift turns the worn piece into skills, together with the
 * grades of the hero's elements.
 */
import type { sent } from '../../build/types/messages';
import { random } from '../../src/engine/core/random';
import { passivesOf } from '../../src/records/destinyRules';
import { ItemKind } from '../../src/records/itemKinds';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { changePiece, layDown, type Piece, pieceById, putOn, wornBy } from '../hero/gear';
import { lifts } from '../hero/lifts';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { elementsOf } from './disks';

type Washed = sent.item.WashedAttr;

const KIND = ItemKind.DESTINY;
/** How often a washed value is of each grade. */
const CHANCES = [0, 35, 30, 20, 10, 5];

/** What the destiny of a hero can do in battle. */
export const destiny = lifts((player, hero) => {
  ready();
  const piece = wornBy(player, hero.Id).find(({ ItemNo }) => tables.ItemData[ItemNo]!.Kind === KIND);
  return piece && { skills: passivesOf(piece, elementsOf(player, hero)) };
});

const destinyById = (player: Player, id: number) => pieceById(player, id, KIND);
/**
 * A piece without DestinyInfo counts as one of star 0 with no washed places.
 */
const infoOf = ({ DestinyInfo }: Piece) => ({ star: DestinyInfo?.DestinyStar ?? 0, washed: DestinyInfo?.shufAttr ?? [] });

/** A new value for a place, of an attribute that no other place has. */
function wash({ ItemNo }: Piece, no: number, others: readonly Washed[]): Washed {
  const pool = tables.DestinyBaptizePool[tables.DestinyBaptize[ItemNo]!.BaptizePool]!;
  // Attributes found in others are taken out before the draw, so others must hold the places that
  // will stay beside the new one.
  const free = pool.filter(({ Attr }) => !others.some(({ name }) => name === Attr));
  const { Attr: name, Min, Max } = random.pickByRate(free, ({ Color }) => CHANCES[Color]!)!;
  return { no, name, value: random.whole(Min, Max), lock: 0 };
}

/** Those places of a piece that can be locked. */
function lockable(piece: Piece, locks: readonly number[]): number[] {
  const { washed } = infoOf(piece);
  // One number that is no washed place refuses the whole request. Repeats are dropped, so [1, 1]
  // is one lock.
  return locks.every((no) => washed.some((one) => one.no === no)) ? [...new Set(locks)] : refuse(3781);
}

export default handlers({
  2151: (player, { heroId, equip_id }) => {
    putOn(player, heroId, [destinyById(player, equip_id).Id]);
    return { heroId, equip_id };
  },

  2250: (player, { equip_id }) => {
    if (!destinyById(player, equip_id).WearId) refuse(211);
    layDown(player, [equip_id]);
    return { equip_id };
  },

  /** Each star opens a place with a first value. */
  2153: (player, { equip_id }) => {
    const piece = destinyById(player, equip_id), { star, washed } = infoOf(piece);
    // The row at the present star holds the price of the next: star 0 pays row 0 to become 1. No
    // row means that there is no higher star.
    const { Material } = tables.DestinyStar[piece.ItemNo]!.Star[star] ?? refuse(3780);
    // A material names an item by its number or something else by its tag, so 'cash' would be paid
    // as cash.
    spend(player, Material.map(({ item, num: count }) => (
      typeof item === 'number' ? { tagtype: 'item', no: item, count } : { tagtype: item, count }
    )));
    // A place has the number of the star that opened it. Past MaxBaptizeCnt the star still rises,
    // but the places stay as they are.
    const DestinyStar = star + 1, opens = DestinyStar <= tables.DestinyCfg.MaxBaptizeCnt;
    const ainfo = opens ? [...washed, wash(piece, DestinyStar, washed)] : washed;
    changePiece(player, piece, { DestinyInfo: { DestinyStar, shufAttr: ainfo } });
    return { equip_id, DestinyStar, ainfo };
  },

  2152: (player, { equip_id, locks = [] }) => {
    const piece = destinyById(player, equip_id), { star, washed } = infoOf(piece);
    const locked = lockable(piece, locks);
    // At least one place must be free to wash. This also refuses a piece without places, as 0
    // locks are not fewer than 0 places.
    if (locked.length >= washed.length) refuse(3782);
    const { CostMoney, CostNo: no, CostNum, LockCost } = tables.DestinyBaptize[piece.ItemNo]!;
    // The row for one lock is at index 0. Without locks the index is -1, which finds nothing, and
    // the extra cost is zero.
    const [money, items] = LockCost[locked.length - 1] ?? [0, 0];
    spend(player, [{ tagtype: 'cash', count: CostMoney + money }, { tagtype: 'item', no, count: CostNum + items }]);
    const ainfo = washed.filter((one) => locked.includes(one.no)).map((one) => ({ ...one, lock: 1 }));
    // ainfo holds the locked places and those washed so far, so no attribute comes up twice. What
    // the unlocked places had before may be drawn again.
    for (const one of washed) if (!locked.includes(one.no)) ainfo.push(wash(piece, one.no, ainfo));
    ainfo.sort((a, b) => a.no - b.no);
    changePiece(player, piece, { DestinyInfo: { DestinyStar: star, shufAttr: ainfo } });
    return { equip_id, ainfo };
  },

  2157: (player, { equip_id, locks = [] }) => {
    const piece = destinyById(player, equip_id), { star, washed } = infoOf(piece);
    const locked = lockable(piece, locks);
    // The flags are written anew from the request, so an empty list unlocks all places. Attributes
    // and values stay.
    const shufAttr = washed.map((one) => ({ ...one, lock: locked.includes(one.no) ? 1 : 0 }));
    piece.DestinyInfo = { DestinyStar: star, shufAttr };
    return { equip_id, locks: locked };
  },
});
