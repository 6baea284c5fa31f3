/*
 * Keeps the magic wares of a player and the box in which some of them stand, and turns both into
 * attributes for his heroes. The handlers share one pattern: they check, then spend, then change
 * the state, so a refused request costs nothing. Changes to what sumsOf reads are made inside
 * lifting, and ofWares works the bonus out from those same sums. Places of the box open one after
 * the other, and their conditions pay rewards that are noted in taken, so that none is paid twice.
 */
import type { magic, sent } from '../../build/types/messages';
import { addsAt, stepAfter } from '../../src/magic/wareSteps';
import { boxAttrs, heroAttrs, jetAttrs, type Wares as Sums } from '../../src/magic/wareTotals';
import { suitRates } from '../../src/pve/relic/force/fires';
import { AttrUtil } from '../../src/records/AttrUtil';
import { drawReward, showRewards } from '../bag/rewards';
import { spend } from '../bag/spend';
import { tables } from '../data';
import { lifting } from '../hero/heroes';
import { lifts } from '../hero/lifts';
import { magicAckOf } from '../hero/lineup';
import { setRedTip, showRedTip } from '../main/redTips';
import type { Player } from '../Player';
import { firesOf } from '../pve/relic/wornFires';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';

declare module '../slice' {
  interface State {
    magic: Magic;
  }
}

interface Magic {
  wares: magic.Ware[];
  /** The places of the box that are open, and who stands there. */
  open: number[];
  box: Record<number, number>;
  /** The conditions of the places whose reward was taken. */
  taken: Record<number, number[]>;
  /** The pairs that were woken. */
  pairs: number[];
  medicine: number;
}

const PLACES = [1, 2, 3];
const MOST_MEDICINE = 9999;

const ware = (MagicNo: number, Grade = 1, Star = 1, SmallStarLv = 0): magic.Ware => ({ MagicNo, Grade, Star, SmallStarLv });
/**
 * The defaults are built anew at every call, so no two players share a list or a box.
 */
const begin = (wares: magic.Ware[] = [], box: Magic['box'] = {}, open = [1]): Magic => ({
  wares, open, box, taken: {}, pairs: [], medicine: 0,
});

export const magicSlice = slice('magic', () => begin(), {
  rich: () => begin([ware(1001, 4)], { 1: 1001 }),
  gods: () => begin(
    [ware(1001, 20, 4, 2), ware(1002, 12, 3), ware(1003, 18, 4), ware(1004, 8, 2), ware(1005, 5), ware(1007, 10, 3, 1)],
    { 1: 1003, 2: 1001 }, [1, 2],
  ),
});

/**
 * Hands out the stored ware itself, not a copy: the handlers for grades and stars change it in
 * place.
 */
export const wareOf = ({ state }: Player, no: number): magic.Ware =>
  state.magic.wares.find(({ MagicNo }) => MagicNo === no) ?? refuse(3740);

/** What the sums of all wares follow from, with so many of them in the box. */
const sumsOf = ({ state: { magic } }: Player, shown = Object.keys(magic.box).length): Sums => ({
  wares: magic.wares.map((one) => addsAt(one.MagicNo, one)), mboxresonancesinfo: magic.pairs, medicineNum: magic.medicine, shown,
});

/**
 * Without shown, the places filled now are counted; a caller can pass another number to see what
 * the box would give then. The result is not rounded yet, as ofWares rounds after the last sum.
 */
export const boxOf = (player: Player, shown?: number) =>
  AttrUtil.combineAttrObjs(boxAttrs(sumsOf(player, shown)), jetAttrs(player.state.relicForce.grade));

const rounded = (attrs: Readonly<Record<string, number>>) =>
  Object.fromEntries(Object.entries(attrs).map(([key, value]) => [key, Math.round(value)]));

/** What the wares and their box give to every hero. */
export const ofWares = lifts((player) => {
  const sums = sumsOf(player);
  // Null, not an empty sum, stands for a player without wares.
  return sums.wares.length ? { add: rounded(heroAttrs(sums, boxOf(player), suitRates(firesOf(player)))) } : null;
});

const levelsOf = ({ state }: Player) => state.magic.wares.reduce((sum, { Grade }) => sum + Grade, 0);

/** All that the client knows of them. */
export function tellWares(player: Player): void {
  const { wares, open, box, taken, pairs, medicine } = player.state.magic;
  player.push(2266, {
    hinfo: wares, mboxposinfo: open, mboxresonancesinfo: pairs, medicineNum: medicine, magicDisplayerInfo: placesOf(box),
    conditionReward: PLACES.map((posId) => ({ posId, conditionId: taken[posId] ?? [] })),
  });
}

/**
 * The point follows from the last digit of the number: 1001 has 33003 and 1007 has 33009.
 */
const redOf = (no: number) => 33002 + (no % 10);

/** A ware that was woken has its red point until it stands somewhere. */
export function placed(player: Player, ...nos: number[]): void {
  for (const no of nos) showRedTip(player, redOf(no), false);
}

export const placesOf = (box: Magic['box']): magic.Place[] =>
  Object.entries(box).map(([posId, magicNo]) => ({ posId: Number(posId), magicNo }));

/** Is that condition of a place met? */
function isMet(player: Player, place: number, condition: number): boolean {
  // A place without a row is refused here, so callers may read the row afterwards without asking
  // again. The three conditions look at the player's grade, the number of his wares and the sum of
  // their grades: one single ware of grade 4 counts 1 for the second and 4 for the third.
  const { Level, MagicNum, MagicTotalLv } = tables.MagicBoxPosUnlock[place] ?? refuse(3746);
  switch (condition) {
    case 1: return numberOf(player, 'Grade') >= Level;
    case 2: return player.state.magic.wares.length >= MagicNum;
    case 3: return levelsOf(player) >= MagicTotalLv;
    default: return refuse(3747);
  }
}

/**
 * Holds because places open in order without gaps: with [1, 2] open, the next is 3.
 */
const nextPlace = ({ state }: Player) => state.magic.open.length + 1;
const CONDITIONS = [1, 2, 3];

/** Pays for some conditions of a place. */
function reward(player: Player, place: number, conditions: readonly number[]): void {
  const taken = (player.state.magic.taken[place] ??= []), { RewardNo } = tables.MagicBoxPosUnlock[place]!;
  taken.push(...conditions);
  // Conditions count from 1, the rewards in the row from 0.
  showRewards(player, conditions.flatMap((condition) => drawReward(RewardNo[condition - 1]!)));
}

const isOpen = ({ state }: Player, place: number) => state.magic.open.includes(place);
const item = (no: number, count = 0) => ({ tagtype: 'item', no, count });

export default handlers({
  enters: tellWares,

  2262: (player, { magic_id }) => {
    const { wares } = player.state.magic, { ChipNo, ChipCnt } = tables.MagicData[magic_id] ?? refuse(3740);
    // Keeps each number once in the list, which the search in wareOf and the count of a pair's
    // members rely on.
    if (wares.some(({ MagicNo }) => MagicNo === magic_id)) refuse(3741);
    spend(player, [item(ChipNo, ChipCnt)]);
    const hinfo = ware(magic_id);
    player.push(2272, { hinfo });
    lifting(player, () => wares.push(hinfo));
    setRedTip(player, redOf(magic_id), true);
    return { magic_id };
  },

  2259: (player, { magic_id }) => {
    // The row of the present grade holds the price of the step to the next one; a row without
    // ItemCnt offers no further step.
    const own = wareOf(player, magic_id), { ItemCnt, Cash: count = 0 } = tables.MagicUpGrade[own.Grade]!;
    if (!ItemCnt) refuse(3742);
    spend(player, [item(tables.MagicBoxDefault.GradeItemNo, ItemCnt), { tagtype: 'cash', count }]);
    lifting(player, () => own.Grade++);
    return { magic_id, grade: own.Grade };
  },

  2263: (player, { magic_id }) => {
    const own = wareOf(player, magic_id), next = stepAfter(own) ?? refuse(3743);
    // The price belongs to the step he stands on, so it is read before next is written over his
    // stars.
    spend(player, [item(tables.MagicData[magic_id]!.ChipNo, tables.MagicUpStar[own.Star]![own.SmallStarLv]!.ChipCnt)]);
    lifting(player, () => Object.assign(own, next));
    return { magic_id, starLv: own.Star, smallStarLv: own.SmallStarLv };
  },

  2264: (player, { id }) => {
    const { wares, pairs } = player.state.magic, { MagicNo1, MagicNo2, NeedStarlv } = tables.MagicResonance[id] ?? refuse(3744);
    const risen = wares.filter(({ MagicNo, Star }) => [MagicNo1, MagicNo2].includes(MagicNo) && Star >= NeedStarlv);
    // Both members must be there with enough stars. As no ware is owned twice, two hits are always
    // the two different ones.
    if (risen.length < 2 || pairs.includes(id)) refuse(3744);
    lifting(player, () => pairs.push(id));
    return { id };
  },

  2269: (player, { medicineNum: count }) => {
    const { magic } = player.state, levels = levelsOf(player);
    // The last row within reach sets the cap, which needs rows that rise by Level. Wares of grades
    // 20, 12, 18, 8, 5 and 10 make 73 levels, so the last row with a Level up to 73 counts; with
    // none, the cap is 0.
    const cap = tables.MagicBoxMedicine.findLast(({ Level }) => Level <= levels)?.EatMedicineNum ?? 0;
    // Written as a negation so that a missing count is refused too, since its comparisons are
    // false.
    if (!(count > 0 && count <= MOST_MEDICINE) || magic.medicine + count > cap) refuse(3745);
    spend(player, [item(tables.MagicBoxDefault.MedicineItemNo, count)]);
    lifting(player, () => (magic.medicine += count));
    return { medicineNum: magic.medicine };
  },

  // The box

  /** Nobody sees its conditions again: what they have not paid yet comes now. */
  2270: (player, { posId }) => {
    // If condition 1 was already paid through 2320, this leaves 2 and 3 to be paid on opening.
    const { open, taken } = player.state.magic, left = CONDITIONS.filter((condition) => !taken[posId]?.includes(condition));
    if (posId !== nextPlace(player)) refuse(3746);
    if (!CONDITIONS.every((condition) => isMet(player, posId, condition))) refuse(3747);
    const { UnLockItemNo, UnLockItemCnt } = tables.MagicBoxPosUnlock[posId]!;
    spend(player, [item(UnLockItemNo, UnLockItemCnt)]);
    open.push(posId);
    if (left.length) reward(player, posId, left);
    return { posId };
  },

  2320: (player, { posId, reward_id }) => {
    if (posId !== nextPlace(player) || !isMet(player, posId, reward_id)) refuse(3747);
    if (player.state.magic.taken[posId]?.includes(reward_id)) refuse(3748);
    reward(player, posId, [reward_id]);
    return { posId, reward_id };
  },

  2271: (player, { posId, magicNo }) => {
    const { box } = player.state.magic;
    if (!isOpen(player, posId)) refuse(3746);
    // A ware stands in one place at most. A place that is taken may be filled again: the new ware
    // then replaces the old one, which stays in wares.
    if (Object.values(box).includes(wareOf(player, magicNo).MagicNo)) refuse(3749);
    lifting(player, () => (box[posId] = magicNo));
    placed(player, magicNo);
    return { posId, magicNo };
  },

  2273: (player, { posId1, posId2 }) => {
    const { box } = player.state.magic;
    if (!isOpen(player, posId1) || !isOpen(player, posId2)) refuse(3746);
    const { [posId1]: one, [posId2]: other, ...rest } = box;
    // An empty side must leave no key behind, because sumsOf counts the keys of the box. Swapping
    // 1 and 2 in { 1: 1001 } gives { 2: 1001 }. The number of filled places stays the same, and so
    // do the sums.
    player.state.magic.box = { ...rest, ...(other && { [posId1]: other }), ...(one && { [posId2]: one }) };
    return { changeInfo: placesOf(player.state.magic.box) };
  },

  2274: (player, { posId }) => {
    lifting(player, () => delete player.state.magic.box[posId]);
    return { posId };
  },

  2303: (player): sent.magic.S2c_GetBattleAck => ({ magicbattleack: magicAckOf(player) }),
});
