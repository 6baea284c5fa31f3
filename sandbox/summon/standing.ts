import type { elfformation, sent } from '../../build/types/messages';
import { ATTACK, FightType } from '../../src/battle/sim/fightTypes';
import { give, stackOf, takeFrom, toldStack } from '../bag/bag';
import { tables } from '../data';
import type { Player } from '../Player';
import { refuse } from '../Refusal';
import { slice } from '../slice';
import { isSpirit, ON_TREE, spiritById } from './spirits';
import { tellTree } from './tree';

export type Forms = readonly elfformation.Form[];
type Stack = sent.item.ItemInfo;

interface Plan {
  seq: number;
  name: string;
  forms: Forms;
}

declare module '../slice' {
  interface State {
    /** The spirits of all line-ups but the tree's, by fight type and side, and the saved plans. */
    standing: { lineups: Record<string, Forms>; plans: Plan[] };
  }
}

export const standing = slice('standing', () => ({ lineups: {}, plans: [] }));

const IN_LINEUP = 1;

const isTree = (type: number, side: number) => type === FightType.CAMPAIGN && side === ATTACK;
const keyOf = (type: number, side: number) => `${type}_${side}`;
/** The strongholds of a legion: no spirit stands in two of them, so those of the tree are only in the first. */
const APART = [122, 123, 124, 125];
const treeForms = ({ state }: Player): Forms =>
  state.bag.items.flatMap(({ Id, IsWarElf, Pos = 1 }) => (IsWarElf === ON_TREE ? { pos: Pos, id: Id } : []));

/** Those of them who are still there. */
export const stillThere = ({ state }: Player, forms: Forms): elfformation.Form[] =>
  forms.filter(({ id }) => state.bag.items.some(({ Id }) => Id === id));

/** Who stands beside the heroes of a fight type; those of the tree, until the player has chosen others. */
export function formsOf(player: Player, type: number, side: number): elfformation.Form[] {
  const own = isTree(type, side) ? undefined : player.state.standing.lineups[keyOf(type, side)];
  return stillThere(player, own ?? (APART.includes(type) ? [] : treeForms(player)));
}

/** The spirits who fight along, and the grade of their tree. */
export const spiritsOf = (player: Player, type: number = FightType.CAMPAIGN, side = ATTACK) => ({
  oelflist: formsOf(player, type, side).map(({ pos, id }) => ({ pos, itemNo: spiritById(player, id).ItemNo, id: `${id}` })),
  otrees_grade: player.state.tree.grade,
});

/** Refuses spirits that the player does not have, at places that the tree has not opened, or two of a kind. */
export function checkForms(player: Player, forms: Forms): void {
  const kinds = new Set(forms.map(({ id }) => tables.ItemData[spiritById(player, id).ItemNo]!.SubKind));
  const isOpen = (pos: number) => (tables.ElfTreesPosUnlock[pos]?.TreesGrade ?? Infinity) <= player.state.tree.grade;
  if (!forms.every(({ pos }) => isOpen(pos)) || new Set(forms.map(({ pos }) => pos)).size < forms.length) refuse(1295);
  if (kinds.size < forms.length) refuse(1296);
}

export function place(player: Player, type: number, side: number, forms: Forms): void {
  checkForms(player, forms);
  if (isTree(type, side)) standOnTree(player, forms);
  else player.state.standing.lineups[keyOf(type, side)] = forms.map(({ pos, id }) => ({ pos, id }));
  markLineups(player);
  if (isTree(type, side)) tellTree(player);
}

/** Does a plan or a line-up name just this stack? */
export function isNamed({ state: { standing } }: Player, id: number): boolean {
  const all = [...Object.values(standing.lineups), ...standing.plans.map(({ forms }) => forms)];
  return all.flat().some((form) => form.id === id);
}

function standOnTree(player: Player, forms: Forms) {
  const { items } = player.state.bag, stands = new Set(forms.map(({ id }) => id));
  for (const stack of items.filter(({ Id, IsWarElf }) => IsWarElf === ON_TREE && !stands.has(Id))) leaveTree(player, stack);
  for (const { pos, id } of forms) {
    const stack = spiritById(player, id);
    if (stack.Amount > 1) climb(player, stack, pos);
    else change(player, stack, { IsWarElf: ON_TREE, Pos: pos });
  }
}

/** One of a stack stands on the tree by itself. */
function climb(player: Player, stack: Stack, Pos: number) {
  const { bag } = player.state;
  takeFrom(player, stack, 1);
  const one = { ...stackOf(++bag.lastId, stack.ItemNo, 1), IsWarElf: ON_TREE, Pos };
  bag.items.push(one);
  player.push(27, { iinfo: toldStack(one) });
}

/** It goes back to the others of its kind, unless a plan counts on it. */
function leaveTree(player: Player, stack: Stack) {
  const { ItemNo, Id } = stack, { OverLap } = tables.ItemData[ItemNo]!;
  const hasRoom = (other: Stack) => other.ItemNo === ItemNo && other !== stack && other.IsWarElf !== ON_TREE && other.Amount < OverLap;
  change(player, stack, { IsWarElf: 0, Pos: 0 });
  if (isNamed(player, Id) || !player.state.bag.items.some(hasRoom)) return;
  takeFrom(player, stack, 1);
  give(player, ItemNo, 1);
}

/** The client shows which spirits stand in a line-up. */
function markLineups(player: Player) {
  const used = new Set(Object.values(player.state.standing.lineups).flatMap((forms) => forms.map(({ id }) => id)));
  for (const stack of player.state.bag.items) {
    if (isSpirit(stack) && stack.IsWarElf !== ON_TREE) change(player, stack, { IsWarElf: used.has(stack.Id) ? IN_LINEUP : 0 });
  }
}

function change(player: Player, stack: Stack, fields: { IsWarElf: number; Pos?: number }) {
  for (const [key, value] of Object.entries(fields)) {
    if ((stack[key as 'Pos'] ?? 0) === value) continue;
    stack[key as 'Pos'] = value;
    player.push(44, { id: stack.Id, key, value });
  }
}
