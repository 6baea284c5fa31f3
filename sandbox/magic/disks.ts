import type { sent } from '../../build/types/messages';
import type { GodPlateUpGrade } from '../../build/types/tables';
import { type Disk, gradeOf, spentOnPlate } from '../../src/magic/soul/disk';
import { souls } from '../../src/magic/soul/elements';
import { ItemKind } from '../../src/records/itemKinds';
import type { Reward } from '../bag/rewards';
import { ready } from '../battle/ready';
import { tables } from '../data';
import type { Hero } from '../hero/heroes';
import type { Player } from '../Player';

type Core = sent.hero.CoreGodSoul;

const CORE = 5;

/** Every hero of those who can have a disk comes with a core: the lowest, with all elements. */
export function coreOf({ HeroNo, core_godsoul_info: core }: Hero): Core | undefined {
  const first = Object.keys(tables.CoreRare[HeroNo] ?? {})[0];
  if (core || !first) return core;
  return { rare: Number(first), pinfo: tables.Ring[CORE]!.Pos.map((pos, i) => ({ pos, kind: souls[i]!, lock: 0 })) };
}

export const soulsOf = ({ state }: Player, id: number) =>
  state.bag.items.filter(({ WearId, ItemNo }) => WearId === `${id}` && tables.ItemData[ItemNo]!.Kind === ItemKind.SOUL);

export const diskOf = (player: Player, hero: Hero): Disk =>
  ({ heroNo: hero.HeroNo, grade: gradeOf(hero), slots: coreOf(hero)?.pinfo ?? [], pieces: soulsOf(player, hero.Id) });

/** The grade of an element is that of all its pieces together. */
export function elementsOf(player: Player, { Id }: Hero): sent.hero.GodSoulGrade[] {
  const worn = soulsOf(player, Id);
  const levels = (kind: number) => worn.filter(({ ItemNo }) => tables.ItemData[ItemNo]!.SubKind === kind).map(({ Streng = 1 }) => Streng);
  return souls.map((kind) => ({ kind, grade: levels(kind).reduce((sum, level) => sum + level, 0) }));
}

/** What a row of the tables costs. */
export const costOf = ({ NeedItem = [], Virtual = [] }: Partial<GodPlateUpGrade>): Reward[] => [
  ...NeedItem.map(({ ItemNo: no, ItemCnt: count }) => ({ tagtype: 'item', no, count })),
  ...Virtual.map(({ Tag: tagtype, Cnt: count }) => ({ tagtype, count })),
];

/** What his plate and his core have cost. */
export function spentOnDisk(hero: Hero): Reward[] {
  const { rare = 0 } = coreOf(hero) ?? {};
  const cores = Object.entries(tables.CoreRare[hero.HeroNo] ?? {}).filter(([one]) => Number(one) < rare);
  ready();
  return [...spentOnPlate(gradeOf(hero)), ...cores.flatMap(([, row]) => costOf(row))];
}

/** His disk is as at first. */
export function clearDisk(player: Player, hero: Hero): void {
  delete hero.GodPlateGrade;
  delete hero.core_godsoul_info;
  const { core_godsoul_info, godsoul_grade_info, GodPlateGrade: value } = toldDisk(player, hero), { Id } = hero;
  if (!value) return;
  player.push(51, { id: Id, key: 'GodPlateGrade', value });
  player.push(2165, { hero_id: Id, core_godsoul_info: core_godsoul_info! });
  player.push(2166, { hero_id: Id, godsoul_grade_info });
}

/** What the client hears of it with the hero. */
export function toldDisk(player: Player, hero: Hero): Partial<Hero> {
  const core = coreOf(hero);
  return core ? { GodPlateGrade: gradeOf(hero), core_godsoul_info: core, godsoul_grade_info: elementsOf(player, hero) } : {};
}
