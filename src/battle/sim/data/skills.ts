import type { ById, ExlusiveSkill, HeroSkillGroup } from '../../../../build/types/tables';
import { Conf } from '../../../framework/config/Conf';
import { dataHooks } from './dataHooks';

/** What a fighter can, as battles need it. */
export interface SkillSet {
  ackMode: number[];
  commonSkillId: number[];
  skillList: number[];
  rageSkillId: number[];
  passiveSkill: number[];
}

/** The kinds of skills that exclusive items change, and where the item names another break level for each. */
const KINDS = {
  AckSkillId: 2, SkillList: 0, RageSkillList: 4, SkillPassive: 3, RagePassive: 4, Passive1: 5, Passive2: 6,
  PassiveEx: 7, PassiveNew: 8,
} as const;
const PASSIVES = ['SkillPassive', 'RagePassive', 'Passive1', 'Passive2', 'PassiveEx', 'PassiveNew'] as const;
type Kind = keyof typeof KINDS;

/** The break level of a hero or a monster: the highest row whose grade is behind him. */
export const getBreakLv = (grade: number): number => breakLvOf(Conf.HeroBreak, grade);
export const getMonsterBreakLv = (grade: number): number => breakLvOf(Conf.MonsterBreak, grade);

function breakLvOf(rows: { readonly [breakLv: number]: { Grade: number } }, grade: number) {
  let found = 0, most = 0;
  for (const [key, { Grade }] of Object.entries(rows)) {
    if (Grade >= grade || Grade < most) continue;
    most = Grade;
    found = Number(key);
  }
  return found;
}

/** What a skill group gives at a break level and star rank, or at the next lower ones that it names. */
export const getSkillGroup = (groupId: number | undefined, breakLv: number, rare: number): HeroSkillGroup | undefined =>
  lastUnlocked(Conf.HeroSkillGroup[groupId ?? 0], breakLv, rare);

/** The same of any table by break level and star rank. */
export function lastUnlocked<T>(table: ById<ById<T>> | undefined, breakLv: number, rare: number): T | undefined {
  for (let b = breakLv; b >= 0; b--) {
    const byRare = table?.[b];
    for (let r = rare; byRare && r > 0; r--) if (byRare[r]) return byRare[r];
  }
  return undefined;
}

/** All skills of a hero or monster, with what his exclusive item makes of them. */
export function genAllSkill(
  no: number, exclusiveGrade: number, group: HeroSkillGroup | undefined, breakLv: number, rare: number,
): SkillSet {
  const item = Conf.ExlusiveItems[no]?.ItemNo ?? Conf.MonsterData[no]?.ExclusiveNo ?? 0;
  const row = item && exclusiveGrade >= 0 ? exclusiveRow(item, exclusiveGrade) : undefined;
  const changed = (kind: Kind): readonly number[] | undefined => {
    const from = row?.BreakLv?.[KINDS[kind]] || Conf.ExclusiveCnf[kind];
    return breakLv >= from && rare >= Conf.ExclusiveCnf[`${kind}Rare`] ? row?.[kind] : undefined;
  };
  const own = (kind: Kind) => (kind === 'PassiveNew' ? undefined : group?.[kind]) ?? [];
  const listOf = (kind: Kind) => [...(changed(kind) ?? own(kind))];

  /** The rotation names the new skills at the places of the old ones. */
  const renew = (mode: readonly number[], kind: 'AckSkillId' | 'SkillList', text: number) => {
    const now = changed(kind), old = own(kind);
    return mode.map((id) => {
      const at = now ? old.indexOf(id) : -1;
      if (at >= 0 && !now![at]) dataHooks.log(text, no, breakLv, item, exclusiveGrade);
      return (at >= 0 && now![at]) || id;
    });
  };
  return {
    ackMode: renew(renew(group?.ActMode ?? [], 'AckSkillId', 125), 'SkillList', 126),
    commonSkillId: listOf('AckSkillId'),
    skillList: listOf('SkillList'),
    rageSkillId: listOf('RageSkillList'),
    passiveSkill: PASSIVES.flatMap(listOf),
  };
}

function exclusiveRow(item: number, grade: number): ExlusiveSkill | undefined {
  const rows = Conf.ExlusiveSkill[item] ?? {};
  return rows[Math.max(0, ...Object.keys(rows).map(Number).filter((from) => from <= grade))];
}
