/*
 * Keeps four circles for a player, each with a grade, exp and bones in its places, and turns them
 * into attributes and skills for the heroes of one career. Grade and exp live in the circles
 * slice, while the bones stay in the bag, where WearId and Pos tell which circle and place holds
 * them. Raising a circle checks everything first, then pays, and changes the grade inside lifting.
 * Scores are not stored but computed from grade and bones on each call.
 */
import type { sent } from '../../build/types/messages';
import { circleAttrs, expOf, itemsBack, project, suitSkill } from '../../src/hero/circle/circleRules';
import { MYZLHelp } from '../../src/hero/circle/MYZLHelp';
import { ItemKind } from '../../src/records/itemKinds';
import { give, isFree, takeFrom, toldStack } from '../bag/bag';
import { spend } from '../bag/spend';
import { scoreOf } from '../battle/Lineup';
import { ready } from '../battle/ready';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { numberOf } from '../role/role';
import { handlers } from '../rules';
import { slice } from '../slice';
import { changePiece, type Piece, pieceById } from './gear';
import { lifting } from './heroes';
import { inCircle, wearerOf } from './inCircle';
import { lifts } from './lifts';

declare module '../slice' {
  interface State {
    circles: Circle[];
  }
}

interface Circle {
  grade: number;
  exp: number;
  select_rare: number[];
}

const ALL = [1, 2, 3, 4] as const;
const RARES = [2, 4, 6, 8, 10];
const SPECIAL = 7;
const NOWHERE = { WearId: '', Pos: 0 };
/**
 * Builds new objects on each call, which matters because the handlers change a circle in place.
 * The index is the circle's id less one.
 */
const atGrades = (...grades: number[]): Circle[] => grades.map((grade) => ({ grade, exp: 0, select_rare: [2] }));

export const circles = slice('circles', () => atGrades(1, 1, 1, 1), {
  rich: () => atGrades(3, 3, 1, 1),
  gods: () => atGrades(10, 10, 10, 10),
});

/**
 * A circle without a row counts as closed, since no grade reaches Infinity.
 */
const isOpen = (player: Player, circle: number) => numberOf(player, 'Grade') >= (tables.Ncircle_Info[circle]?.Grade ?? Infinity);
const bonesOf = ({ state }: Player, circle: number): Piece[] => state.bag.items.filter(({ WearId }) => WearId === wearerOf(circle));
/**
 * A place number holds its circle in front of the last digit: 23 is place 3 of circle 2.
 */
const boneAt = (player: Player, pos: number) => bonesOf(player, Math.floor(pos / 10)).find(({ Pos }) => Pos === pos);
const subKindOf = ({ ItemNo }: Piece) => tables.ItemData[ItemNo]!.SubKind;

/** Each circle lifts the heroes of its career. */
export const circleLifts = lifts((player, { HeroNo }) => {
  // The career number doubles as the circle id. A career beyond the four circles finds nothing
  // here and gets no lift.
  const { Career } = tables.HeroData[HeroNo]!, circle = player.state.circles[Career - 1];
  if (!circle || !isOpen(player, Career)) return null;
  ready();
  const bones = bonesOf(player, Career), skill = suitSkill(Career, bones);
  return { add: circleAttrs(Career, circle.grade, bones), skills: skill ? [skill] : [] };
});

function openCircle(player: Player, id: number): Circle {
  const circle = player.state.circles[id - 1];
  return circle && isOpen(player, id) ? circle : refuse(1440);
}

function scoreOfCircle(player: Player, id: number): number {
  ready();
  return Math.round(scoreOf(circleAttrs(id, player.state.circles[id - 1]!.grade, bonesOf(player, id))));
}

const told = (player: Player, id: number): sent.ncircle.Circle => ({
  circle_id: id, ...player.state.circles[id - 1]!, score: scoreOfCircle(player, id),
  rocks: bonesOf(player, id).map(({ Pos = 0, Id }) => ({ pos: Pos, item_id: Id })),
});

function move(player: Player, bone: Piece, place: typeof NOWHERE) {
  Object.assign(bone, place);
  player.push(27, { iinfo: toldStack(bone) });
}

/** A place as it is now. */
const placeNow = (player: Player, pos: number) =>
  ({ pos, item_id: boneAt(player, pos)?.Id ?? 0, score: scoreOfCircle(player, Math.floor(pos / 10)) });

/** Free bones of a circle that are to go, each once. */
function toSpend(player: Player, ids: readonly number[], subKind: number): Piece[] {
  const bones = ids.map((id) => pieceById(player, id, ItemKind.STONE));
  // An empty list passes, because a circle may be raised with items alone. Duplicates must refuse,
  // or one bone would count twice towards exp or the number needed.
  if (new Set(ids).size < ids.length || !bones.every((bone) => isFree(bone) && subKindOf(bone) === subKind)) refuse(1442);
  return bones;
}

export default handlers({
  1100: (player) => ({ circles: ALL.map((id) => told(player, id)) }),

  /** Past the last level the rest comes back as items. */
  1103: (player, { circle_id, rock_ids = [], item_cnt, back_cnt = 0 }) => {
    const circle = openCircle(player, circle_id);
    ready();
    const { SubItem, SubKind } = tables.Ncircle_Info[circle_id]!;
    if (MYZLHelp.isMaxGrade(circle_id, circle.grade)) refuse(1441);
    const bones = toSpend(player, rock_ids, SubKind);
    if (bones.some(({ ItemNo }) => MYZLHelp.isSpecialItem(ItemNo))) refuse(1442);
    // Either source may be missing but not both: 0 items with 2 bones is fine, 0 with none
    // refuses. A negative count must not reach the exp sum or the price.
    if (item_cnt < 0 || !(item_cnt + bones.length)) refuse(211);
    const added = bones.reduce((sum, { ItemNo }) => sum + expOf(ItemNo), item_cnt * expOf(SubItem));
    const reached = project(circle_id, circle.grade, added, circle.exp), back = itemsBack(circle_id, reached);
    // The client states how many items it expects back. A different result refuses here, before
    // anything is spent.
    if (back !== back_cnt) refuse(1448);
    spend(player, [{ tagtype: 'item', no: SubItem, count: item_cnt }, { tagtype: 'cash', count: reached.needCash }]);
    for (const bone of bones) takeFrom(player, bone, 1);
    if (back) give(player, SubItem, back);
    // Where items come back, the surplus exp has been paid out in them, so the circle starts its
    // new grade at 0 and does not keep it as well.
    lifting(player, () => Object.assign(circle, { grade: reached.nextGrade, exp: back ? 0 : reached.userExp }));
    return { circle: told(player, circle_id) };
  },

  /** What lay there comes off. */
  1104: (player, { pos, item_id }) => {
    const id = Math.floor(pos / 10), bone = pieceById(player, item_id, ItemKind.STONE);
    const circle = openCircle(player, id);
    ready();
    if (!MYZLHelp.fits(bone.ItemNo, pos)) refuse(1443);
    // Place 7 of each circle, such as 17 or 27, stays shut until the circle has reached
    // SpecialGrade.
    if (pos % 10 === SPECIAL && circle.grade < tables.Ncircle_Base.SpecialGrade) refuse(1444);
    const before = boneAt(player, pos);
    lifting(player, () => {
      // The old bone leaves before the new one is set down. If both are the same piece, this order
      // leaves it in its place, while the reverse would take it out.
      if (before) move(player, before, NOWHERE);
      move(player, bone, inCircle(pos));
    });
    player.push(2300, placeNow(player, pos));
    return placeNow(player, pos);
  },

  1102: (player, { pos }) => {
    const bone = boneAt(player, pos) ?? refuse(1445);
    // The bone stays in the bag's list all along; clearing WearId and Pos is what takes it out of
    // the circle.
    lifting(player, () => move(player, bone, NOWHERE));
    player.push(2300, placeNow(player, pos));
    return { pos };
  },

  /** Others of its circle go, none of a lower star. */
  1101: (player, { item_id, rock_ids = [] }) => {
    const bone = pieceById(player, item_id, ItemKind.STONE), { Star = 1, Pos } = bone;
    ready();
    // A star without base attributes does not exist, so a bone at its highest star stops here.
    if (!MYZLHelp.getBaseAttrObj(bone.ItemNo, Star + 1)) refuse(1446);
    const others = toSpend(player, rock_ids, subKindOf(bone));
    // A bone without Star counts as star 1. For a bone of star 3, each of the others needs at
    // least 3. The bone itself may lie in a circle, but toSpend demands that the others are free.
    const isFit = others.every((other) => other !== bone && (other.Star ?? 1) >= Star);
    if (!isFit || others.length !== tables.Ncircle_Base.RaiseCnt) refuse(1447);
    for (const other of others) takeFrom(player, other, 1);
    changePiece(player, bone, { Star: Star + 1 });
    // Without a Pos the bone lies in no circle, so there is no place whose score has changed.
    if (Pos) player.push(2300, placeNow(player, Pos));
    return { item_id, rock_ids };
  },

  2294: (player, { circle_id, rares = [] }) => {
    const circle = openCircle(player, circle_id);
    // Filtering RARES instead of the input drops unknown values and duplicates and keeps the
    // order: 6, 2, 6, 3 becomes 2, 6.
    circle.select_rare = RARES.filter((rare) => rares.includes(rare));
    return { circle_id, rares: circle.select_rare };
  },
});
