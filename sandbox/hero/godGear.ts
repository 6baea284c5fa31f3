/*
 * Lets players wear, melt, strengthen and break through pieces of one kind, and gives heroes what
 * their suits bring. The orders check kind and ownership here or in `smelt`, then leave most of
 * the work to the functions of gear. A change that can make a hero stronger runs inside `lifting`,
 * which compares him before and after it.
 */
import { random } from '../../src/engine/core/random';
import { EXTRA_PLACES, EXTRA_STEP } from '../../src/hero/equip/god/extras';
import { suitBonuses } from '../../src/hero/equip/god/suits';
import { AttrUtil } from '../../src/records/AttrUtil';
import { ItemKind } from '../../src/records/itemKinds';
import { retell } from '../bag/bag';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { changePiece, layDown, type Piece, pieceById, putOn, smelt, strengthen, wornBy } from './gear';
import { lifting } from './heroes';
import { lifts } from './lifts';

const KIND = ItemKind.HOLY_DRESS;
const EXTRAS = { Ack: 60, MaxHp: 600, Def: 30, Crit: 40, Hit: 40 } as const;

/** What pieces of one suit bring together. */
export const suits = lifts((player, { Id }) => {
  // One suit can have several active steps, such as two pieces at rarity 8 and four at 6, and
  // their attributes add up.
  const active = suitBonuses(wornBy(player, Id)).filter(({ isActive }) => isActive);
  return {
    add: AttrUtil.combineAttrObjs(...active.map(({ Attrs = {} }) => Attrs)),
    skills: active.flatMap(({ ExSkill }) => ExSkill ?? []),
  };
});

/**
 * `putOn` and `layDown` accept pieces of every kind, so all ids are checked here before the first
 * piece moves.
 */
const godPieces = (player: Player, ids: readonly number[]) => {
  if (!ids.length) refuse(211);
  for (const id of ids) pieceById(player, id, KIND);
  return ids;
};

function withExtra({ ItemNo, XHAttrs = [] }: Piece): NonNullable<Piece['XHAttrs']> {
  const held = XHAttrs.map(({ key }) => key);
  const fresh = Object.keys(EXTRAS).filter((key) => !held.includes(key));
  // New attributes are drawn until the places are full; after that one of those held grows.
  const key = random.pick(held.length < EXTRA_PLACES ? fresh : held)!;
  // At rarity 6 `Ack` gains 60 * 1 = 60, at rarity 8 it gains 60 * 3 = 180.
  const more = EXTRAS[key as keyof typeof EXTRAS] * (tables.ItemData[ItemNo]!.Rare - 5);
  if (!held.includes(key)) return [...XHAttrs, { key, value: more }];
  // A new list leaves the piece untouched until `changePiece` has measured the heroes.
  return XHAttrs.map((extra) => (extra.key === key ? { key, value: extra.value + more } : extra));
}

export default handlers({
  3500: (player, { hero_id, ids = [] }) => {
    putOn(player, hero_id, godPieces(player, ids));
    return { hero_id, ids };
  },

  3501: (player, { ids = [] }) => {
    layDown(player, godPieces(player, ids));
    return { ids };
  },

  /** Pieces that go with it are melted first. */
  3502: (player, { id, ids = [] }) => {
    const piece = pieceById(player, id, KIND);
    // Otherwise the piece would be melted and then strengthened.
    if (ids.includes(id)) refuse(211);
    if (ids.length) smelt(player, ids, KIND);
    strengthen(player, piece);
    // `strengthen` has changed this same object, so `Streng` is already the new level.
    if (piece.Streng! % EXTRA_STEP === 0) changePiece(player, piece, { XHAttrs: withExtra(piece) });
    return { id };
  },

  /** Its levels begin anew; what it has gained besides stays. */
  3503: (player, { id }) => {
    const piece = pieceById(player, id, KIND);
    const { Rare } = tables.ItemData[piece.ItemNo]!;
    const { SecItemNo, Cash, ItemNo: no, ItemCnt } = tables.XinghunBreak[piece.ItemNo] ?? refuse(3503);
    // As long as the table has a next level, the piece has not reached its last one and may not
    // break through.
    if (tables.EquipStreng[KIND]![Rare]![(piece.Streng ?? 0) + 1]) refuse(3504);
    spend(player, [{ tagtype: 'item', no, count: ItemCnt }, { tagtype: 'cash', count: Cash }]);
    ready();
    lifting(player, () => {
      Object.assign(piece, { ItemNo: SecItemNo, Streng: 0 });
      retell(player, piece);
    });
    return { id };
  },

  // `smelt` itself refuses an empty list and other kinds, and counts a repeated id once.
  3504: (player, { ids = [] }) => ({ rinfo: smelt(player, ids, KIND) }),
});
