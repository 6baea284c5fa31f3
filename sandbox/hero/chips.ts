/*
 * Lets a player raise a chip by consuming others of its rarity, or recycle chips into a grade of
 * his own. Both ways run the sent ids through freeChips and finish their own checks before
 * anything is paid or taken. Recycled exp then goes through gainChipExp, which stores
 * SourceChipExp and SourceChipGrade so that the two fit together.
 */
import { betterChip } from '../../src/hero/sourceware/betterChip';
import { ItemKind } from '../../src/records/itemKinds';
import { isFree, retell, takeFrom } from '../bag/bag';
import { spend } from '../bag/spend';
import { ready } from '../battle/ready';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf, setNumber } from '../role/role';
import { handlers } from '../rules';
import { type Piece, pieceById } from './gear';
import { lifting } from './heroes';

/** How the client shows a chip that was made. */
const MADE = 19;

const chipRow = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!;

/** Different chips that no ware holds. */
function freeChips(player: Player, ids: readonly number[]): Piece[] {
  const chips = ids.map((id) => pieceById(player, id, ItemKind.CHIP));
  // An empty list refuses as well. An id sent twice gives the same piece twice, which makes the
  // Set smaller than the list.
  return chips.length && new Set(chips).size === chips.length && chips.every(isFree) ? chips : refuse(1464);
}

/** What recycled chips add up to: a level takes what it costs, the last one keeps the rest. */
function gainChipExp(player: Player, more: number) {
  let grade = numberOf(player, 'SourceChipGrade'), exp = numberOf(player, 'SourceChipExp') + more;
  // A grade whose Exp is 0 ends the climb. With costs of 100 and 200, 350 exp climbs two grades
  // and leaves 50 for a third that costs more.
  for (let need; (need = tables.SourceChipGrade[grade]!.Exp) && exp >= need; grade++) exp -= need;
  setNumber(player, 'SourceChipExp', exp);
  if (grade !== numberOf(player, 'SourceChipGrade')) lifting(player, () => setNumber(player, 'SourceChipGrade', grade));
}

export default handlers({
  /** The chip itself rises, wherever it sits. */
  1833: (player, { item_id, item_ids = [] }) => {
    const chip = pieceById(player, item_id, ItemKind.CHIP), { Rare } = chipRow(chip);
    const { NeedChips, NeedItems } = tables.SourceChipCompound[Rare] ?? refuse(1472);
    ready();
    const eaten = freeChips(player, item_ids), no = betterChip(chip.ItemNo) ?? refuse(1472);
    // The count in itemCnt includes the rising chip, so a value of 3 asks for exactly two others.
    if (eaten.includes(chip) || eaten.length !== NeedChips.itemCnt - 1 || eaten.some((one) => chipRow(one).Rare !== Rare)) refuse(1473);
    if (NeedItems) spend(player, [{ tagtype: 'item', no: NeedItems.ItemNo, count: NeedItems.ItemCnt }]);
    for (const one of eaten) takeFrom(player, one, 1);
    lifting(player, () => {
      chip.ItemNo = no;
      retell(player, chip);
    });
    player.push(24, { show_type: MADE, rinfo: [{ tagtype: 'item', no, count: 1 }] });
    return { item_id };
  },

  1885: (player, { item_ids = [] }) => {
    const chips = freeChips(player, item_ids);
    // The last grade has no Exp to fill, so chips are refused there instead of being used up for
    // nothing.
    if (!tables.SourceChipGrade[numberOf(player, 'SourceChipGrade')]!.Exp) refuse(1472);
    const add_exp = chips.reduce((sum, chip) => sum + tables.SourceChipRecycle[chipRow(chip).Rare]!.Exp, 0);
    for (const chip of chips) takeFrom(player, chip, 1);
    gainChipExp(player, add_exp);
    return { add_exp };
  },
});
