/*
 * Gives a player back what the levels of soul pieces have cost, either by melting the pieces or by
 * setting one back to level 1. Melting leaves the work to smelt, with meltsTo as the rule for what
 * comes out; a reset takes a price that depends on the rarity, not on the level. A piece without
 * Streng counts as level 1.
 */
import { spentOnPiece } from '../../src/magic/soul/disk';
import { ItemKind } from '../../src/records/itemKinds';
import { drawReward, handOver, type Reward } from '../bag/rewards';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import { changePiece, type Piece, smelt } from '../hero/gear';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { changing, soulById } from './soul';

const rareOf = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!.Rare;
const levelsOf = (piece: Piece): Reward[] => [...spentOnPiece(rareOf(piece), piece.Streng ?? 1)];

/** What soul pieces melt down to, with all that their levels have cost. */
const meltsTo = (pieces: readonly Piece[]): Reward[] =>
  pieces.flatMap((piece) => [...levelsOf(piece), ...drawReward((tables.GodSoulSmelt[piece.ItemNo] ?? refuse(3500)).RewardNo)]);

export default handlers({
  2121: (player, { equip_id = [] }) => {
    smelt(player, equip_id, ItemKind.SOUL, meltsTo);
    return {};
  },

  /** Also one that a hero wears: it stays with him. */
  2125: (player, { equip_id }) => {
    const piece = soulById(player, equip_id);
    if ((piece.Streng ?? 1) <= 1) refuse(3821);
    spend(player, [{ tagtype: 'realyuanbao', count: tables.GodSoulConf.ResetCost[rareOf(piece)]! }]);
    ready();
    // The refund follows from piece.Streng, so it must be worked out before the level is set to 1.
    handOver(player, levelsOf(piece));
    changing(player, () => changePiece(player, piece, { Streng: 1 }));
    return {};
  },
});
