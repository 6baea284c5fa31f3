import { attributesOf } from '../../src/battle/sim/data/attributesOf';
import { getBreakLv, getSkillGroup } from '../../src/battle/sim/data/skills';
import type { EnemyEntry, OwnHero, StartRecord } from '../../src/battle/sim/data/StartRecord';
import { Conf } from '../../src/framework/config/Conf';
import { PROP_NAME, type PropName } from '../../src/framework/util/constants';

/** A hero or monster in a line-up. */
export interface Fighter {
  no: number;
  pos: number;
  grade: number;
  rare: number;
  isBoss?: boolean;
  /** What he has more of than others, in 1/10000. */
  rates?: Readonly<Partial<Record<PropName, number>>>;
}

/** A magic ware in its box. */
export interface Boxed {
  no: number;
  star: number;
  step: number;
}

/** What a side brings to a battle. */
export interface Lineup {
  fighters: readonly Fighter[];
  assist?: Fighter | undefined;
  /** Spirits by place from 1 on, and magic wares by box; 0 for an empty one. Those said by their number alone have one star. */
  elfs?: readonly number[];
  magics?: readonly (number | Boxed)[];
  /** The boxes that are open, where not all are. */
  boxes?: readonly number[];
}

const ACK = PROP_NAME.indexOf('Ack');
/** Of the attack of all who fight: what spirits and magic wares strike with. */
const HELPERS = 0.2;
const TREES_GRADE = 30;
const BOXES = [1, 2, 3];

function attrs({ no, rare, grade, rates = {} }: Fighter): number[] {
  const group = getSkillGroup(Conf.HeroData[no]?.SkillGroup, getBreakLv(grade), rare);
  const own = attributesOf({ heroId: no, rare, grade }, group?.AttrSkill);
  return own.map((value, i) => Math.round(value * (1 + (rates[PROP_NAME[i]!] ?? 0) / 10000)));
}

const listOf = (one: Fighter) => attrs(one).map((value, i) => ({ key: PROP_NAME[i]!, value, encvalue: 0 }));

/** How strong somebody with these attributes is. */
export const scoreOf = (attr: Readonly<Record<string, number>>): number =>
  Math.round(PROP_NAME.reduce((sum, name) => sum + (attr[name] ?? 0) * (Conf.ScoreCalData[name] ?? 0), 0));

const attrOf = (one: Fighter) => Object.fromEntries(attrs(one).map((value, i) => [PROP_NAME[i]!, value]));

export const powerOf = (one: Fighter): number => scoreOf(attrOf(one));

export const powerOfAll = ({ fighters }: Lineup): number => fighters.reduce((sum, one) => sum + powerOf(one), 0);

/** The player's record of a hero. */
export function heroOf(one: Fighter): OwnHero {
  const attr = attrOf(one);
  return { Id: one.pos, HeroNo: one.no, Grade: one.grade, Rare: one.rare, Power: scoreOf(attr), ExclusiveGrade: -1, attr };
}

const ownEntry = (one: Fighter) => ({ hero_id: one.pos, pos: one.pos, i_attr: listOf(one) });

function enemyEntry(one: Fighter): EnemyEntry {
  const row = Conf.MonsterData[one.no] ?? Conf.HeroData[one.no]!;
  return {
    enemy_id: `e${one.pos}`, no: one.no, pos: one.pos, i_attr: listOf(one), grade: one.grade, rare: one.rare,
    exlusive_grade: -1, is_boss: one.isBoss ? 1 : 0, name: row.Name, modle: row.Modle, camp: row.Camp,
    career: row.Career, ragekill: row.RageKill ?? 0, score: powerOf(one),
  };
}

const placed = <T>(list: readonly T[] = []) => list.flatMap((no, i) => (no ? [{ no, pos: i + 1 }] : []));
const elfsOf = (lineup: Lineup, side: string) => placed(lineup.elfs).map(({ no, pos }) => {
  return { pos, itemNo: no, id: `${side}Elf${pos}` };
});
const magicsOf = (lineup: Lineup, side: string) => placed(lineup.magics).map(({ no: ware, pos }) => {
  const { no, star, step } = typeof ware === 'number' ? { no: ware, star: 1, step: 0 } : ware;
  return { pos, magicNo: no, starLv: star, smallStarLv: step, id: `${side}Magic${pos}` };
});
const helperAck = ({ fighters }: Lineup) => Math.round(HELPERS * fighters.reduce((sum, one) => sum + attrs(one)[ACK]!, 0));

/** What the client is told when a battle between two line-ups begins. */
export function startOf(own: Lineup, enemy: Lineup, battle_bg = '001'): StartRecord {
  const trees = [{ key: 'Crit', value: 1000 }], ownAck = helperAck(own), enemyAck = helperAck(enemy);
  return {
    battle_bg,
    owarlist: own.fighters.map(ownEntry),
    ewarlist: enemy.fighters.map(enemyEntry),
    ...(own.assist && { own_assist: ownEntry(own.assist) }),
    ...(enemy.assist && { emy_assist: enemyEntry(enemy.assist) }),
    oelflist: elfsOf(own, 'o'),
    eelflist: elfsOf(enemy, 'e'),
    otrees_iattr: trees,
    etrees_iattr: trees,
    otrees_grade: TREES_GRADE,
    etrees_grade: TREES_GRADE,
    oelfbattleack: ownAck,
    eelfbattleack: enemyAck,
    omagiclist: magicsOf(own, 'o'),
    emagiclist: magicsOf(enemy, 'e'),
    omagicattr: { i_attr: trees },
    emagicattr: { i_attr: trees },
    omagicboxunlockInfo: [...(own.boxes ?? BOXES)],
    emagicboxunlockInfo: [...(enemy.boxes ?? BOXES)],
    omagicbattleack: ownAck,
    emagicbattleack: enemyAck,
  };
}
