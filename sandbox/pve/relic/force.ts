/*
 * Keeps a force that the player wakes with jetpower, raises by grades, equips with fires in slots
 * and teaches skills. Fires and skills feed ofForce, which strengthens the heroes, while grades
 * yield points to spend on skills. Apart from the waking itself, the requests that change
 * something pass awake first and are refused while the grade is 0. Points are computed when needed
 * and not stored.
 */
import type { magicbless, magicelf } from '../../../build/types/messages';
import { forceAttrs, gradeCost, lightOf, slotOf } from '../../../src/pve/relic/force/fires';
import { spend } from '../../bag/spend';
import { isFree, takeFrom } from '../../bag/bag';
import { ready } from '../../battle/ready';
import { tables } from '../../data';
import { changePiece, type Piece, pieceById } from '../../hero/gear';
import { lifting } from '../../hero/heroes';
import { liftOf, lifts } from '../../hero/lifts';
import { serverDay } from '../../login/calendar';
import type { Player } from '../../Player';
import { refuse } from '../../Refusal';
import { numberOf, setNumber } from '../../role/role';
import { handlers } from '../../rules';
import { slice } from '../../slice';
import { firesOf, WEARER } from './wornFires';

interface Force {
  /** 0 while it sleeps. */
  grade: number;
  /**
   * Payments made towards waking; the force wakes when they reach UnlockProgress.
   */
  progress: number;
  skills: number[];
}

declare module '../../slice' {
  interface State {
    relicForce: Force;
  }
}

export const relicForce = slice('relicForce', (): Force => ({ grade: 0, progress: 0, skills: [] }), {
  gods: () => ({ grade: 34, progress: 5, skills: [1, 2, 3] }),
});

const base = () => tables.MagicElfBaseData;

/** Fires and skills make every hero stronger. */
export const ofForce = lifts((player) => {
  ready();
  const { grade, skills } = player.state.relicForce;
  // While the force sleeps it gives no lift at all, even if fires are found.
  return grade ? liftOf([forceAttrs(firesOf(player), skills)]) : null;
});

/**
 * The slot follows from the kind of item. fireById relies on 0 here for a piece that is no fire.
 */
const slotOfPiece = ({ ItemNo }: Piece): number => slotOf(tables.ItemData[ItemNo]!.SubKind);

function toldOf(player: Player): magicelf.S2c_Frame {
  const { grade, progress } = player.state.relicForce;
  return { grade, progress, equips: firesOf(player).map((one) => ({ slot: slotOfPiece(one), equip_id: one.Id })) };
}

function tell(player: Player): void {
  ready();
  player.push(2341, toldOf(player));
}

/** The player's own numbers say it too. */
function setGrade(player: Player, grade: number): void {
  // The grade lives in two places, so changes must go through this function or the player's
  // numbers fall behind.
  player.state.relicForce.grade = grade;
  setNumber(player, 'MagicElfGrade', grade);
}

/** What its levels and its suits give, without what the skills have cost. */
function blessTold(player: Player): magicbless.S2c_bless {
  ready();
  // With grade 34, light 6 and two skills costing 3 and 5, 40 - 8 = 32 points are left.
  const { grade, skills } = player.state.relicForce, spent = skills.reduce((sum, id) => sum + tables.MagicBlessSkills[id]!.Point, 0);
  return { list: skills.map((id) => ({ id })), point: grade + lightOf(firesOf(player)) - spent };
}

function awake({ state }: Player): Force {
  return state.relicForce.grade ? state.relicForce : refuse(3885);
}

/** One of the player's fires. */
const fireById = (player: Player, id: number): Piece => {
  const piece = pieceById(player, id);
  return slotOfPiece(piece) ? piece : refuse(3500);
};

/** Free pieces without stars, but for the one that rises. */
function eat(player: Player, { Id, ItemNo }: Piece, count: number) {
  const copies = player.state.bag.items.filter((one) => one.ItemNo === ItemNo && one.Id !== Id && !one.Streng && isFree(one));
  // The number is checked before the first piece is taken, so too few copies cost none of them.
  if (copies.length < count) refuse(211);
  for (const one of copies.slice(0, count)) takeFrom(player, one, 1);
}

export default handlers({
  enters: tell,

  2340(player, { progress }) {
    const { relicForce } = player.state, { UnlockProgress, UnlockCost } = base();
    // Each request makes one payment, and a force that is already awake takes no more.
    if (progress !== 1 || relicForce.grade) refuse(9005);
    spend(player, [{ tagtype: 'jetpower', count: UnlockCost }]);
    relicForce.progress++;
    setNumber(player, 'MagicElfProgress', relicForce.progress);
    if (relicForce.progress >= UnlockProgress) {
      // With UnlockProgress at 5 the fifth payment gets here. From grade 1 on ofForce gives a
      // lift, hence the change inside lifting.
      lifting(player, () => setGrade(player, 1));
      tell(player);
    }
    return { progress: relicForce.progress };
  },

  2343(player, { grade }) {
    const force = awake(player);
    if (grade !== 1) refuse(9005);
    // A grade without a cost is refused while the price is being built, before anything is spent.
    spend(player, [{ tagtype: 'jetpower', count: gradeCost(force.grade) ?? refuse(3503) }]);
    // No lifting is needed: ofForce asks only whether the grade is above 0, and a higher grade
    // brings just points.
    setGrade(player, force.grade + 1);
    return { grade: force.grade };
  },

  2342(player, { equip_id, slot }) {
    awake(player);
    // The piece now in the slot is looked up before anything changes, so that it can make room.
    const { Grade, Day } = base().Slots[slot] ?? refuse(9005), old = firesOf(player).find((one) => slotOfPiece(one) === slot);
    if (numberOf(player, 'Grade') < Grade || serverDay(player.world) < Day) refuse(3886);
    const piece = equip_id ? fireById(player, equip_id) : undefined;
    if (piece && slotOfPiece(piece) !== slot) refuse(3500);
    // The old piece changes first and the new one last, so if both are the same piece it ends up
    // worn. Without an equip_id just the old one is changed.
    for (const [one, WearId] of [[old, ''], [piece, WEARER]] as const) if (one) changePiece(player, one, { WearId });
    return { equip_id, slot };
  },

  2339(player, { item_id }) {
    awake(player);
    // A piece that has never risen counts as star 0 and goes to 1. A star without a row in the
    // table is refused with 3503.
    const piece = fireById(player, item_id), star = (piece.Streng ?? 0) + 1;
    const { ItemCnt, NeedCash, ItemNeed, StartDay, Grade } = tables.MagicElfStrengData[piece.ItemNo]?.[star] ?? refuse(3503);
    if (numberOf(player, 'Grade') < Grade || serverDay(player.world) < StartDay) refuse(3886);
    spend(player, [{ tagtype: 'cash', count: NeedCash }, ...ItemNeed.map(({ itemNo: no, num: count }) => ({ tagtype: 'item', no, count }))]);
    eat(player, piece, ItemCnt);
    changePiece(player, piece, { Streng: star });
    return { item_id };
  },

  2552: blessTold,

  2553(player, { id }) {
    const { skills } = awake(player), { Point } = tables.MagicBlessSkills[id] ?? refuse(9005);
    if (skills.includes(id)) refuse(9005);
    // Points are worked out from the current grade, fires and skills, so taking off a fire can
    // make a skill unaffordable.
    if (blessTold(player).point < Point) refuse(3887);
    lifting(player, () => skills.push(id));
    return blessTold(player);
  },

  2554(player) {
    // Emptying the list is enough to return the points, because blessTold subtracts just the
    // skills still in it.
    lifting(player, () => (awake(player).skills = []));
    return blessTold(player);
  },
});
