import { ItemKind } from '../../src/records/itemKinds';
import { isFree, retell, takeFrom } from '../bag/bag';
import { spend } from '../bag/spend';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { layDown, type Piece, pieceById, putOn, smelt, wornBy } from './gear';
import { type Hero, heroById, lifting } from './heroes';

declare module '../slice' {
  interface State {
    /** Has the player heard that his heroes can learn? */
    potentialKnown: boolean;
  }
}
export const potentialKnown = slice('potentialKnown', () => false, { rich: () => true });

const KIND = ItemKind.POTENTIAL;
const typeOf = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!.SubKind;
const isPotential = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!.Kind === KIND;

/** A hero has risen: the first one who comes so far opens it to the player. */
export function tellPotential(player: Player, { Rare }: Hero): void {
  if (!player.state.potentialKnown && Rare >= tables.PotentialConf.Condition[0]!) player.push(985, {});
}

/** The piece is one of those that its next rank takes, and becomes it; the others go. */
function raise(player: Player, piece: Piece): void {
  const { Cost, SecItemNo } = tables.PotentialUpGrade[piece.ItemNo] ?? refuse(3503);
  const isOther = (one: Piece) => one.ItemNo === piece.ItemNo && one !== piece && isFree(one);
  for (const [no, count] of Cost) {
    if (no !== piece.ItemNo) continue;
    const others = player.state.bag.items.filter(isOther).slice(0, count - 1);
    if (others.length < count - 1) refuse(211);
    for (const other of others) takeFrom(player, other, 1);
  }
  spend(player, Cost.filter(([no]) => no !== piece.ItemNo).map(([no, count]) => ({ tagtype: 'item', no, count })));
  lifting(player, () => {
    piece.ItemNo = SecItemNo;
    retell(player, piece);
  });
}

export default handlers({
  979: (player, { heroId, equip_id, pos }) => {
    const hero = heroById(player, heroId), piece = pieceById(player, equip_id, KIND);
    const gate = tables.PotentialOpen[pos] ?? refuse(3500);
    if (numberOf(player, 'Grade') < gate.Role || hero.Grade < gate.Hero) refuse(3501);
    const others = wornBy(player, heroId).filter((one) => isPotential(one) && one !== piece && one.Pos !== pos);
    if (others.some((one) => typeOf(one) === typeOf(piece))) refuse(3502);
    putOn(player, heroId, [equip_id], pos);
    return { heroId, equip_id, pos };
  },

  978: (player, { equip_id }) => {
    layDown(player, [pieceById(player, equip_id, KIND).Id]);
    return { equip_id };
  },

  /** So many ranks. */
  976: (player, { equip_id, cnt }) => {
    if (!(cnt > 0)) refuse(211);
    const piece = pieceById(player, equip_id, KIND);
    for (let i = 0; i < cnt; i++) raise(player, piece);
    return { equip_id, item_no: piece.ItemNo };
  },

  /** The answer only counts; what came of them is shown by itself. */
  1049: (player, { equip = [] }) => {
    if (equip.some(({ cnt }) => cnt !== 1)) refuse(211);
    const ids = [...new Set(equip.map(({ equip_id }) => equip_id))];
    player.push(24, { show_type: 1, rinfo: smelt(player, ids, KIND) });
    return { cnt: ids.length };
  },

  982: ({ state }) => {
    state.potentialKnown = true;
  },
});
