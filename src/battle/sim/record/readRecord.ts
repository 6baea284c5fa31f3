/*
 * Decides whether a received object is a battle record and trims it to what a replay understands.
 * The shapes are put together from the small checks in `checks`, from single values up to
 * `record`, which covers the whole. `readRecord` applies that shape first, then fills in absent
 * sections, and last replaces the table rows of spirits, which relies on both earlier steps. The
 * checks work in place: unknown or null fields are deleted and bad frames or actions are cut out
 * of their lists, so even a refused object may have been changed.
 */
import { Conf } from '../../../framework/config/Conf';
import { PROP_MAX_LEN } from '../../../framework/util/constants';
import type { FightElfData } from '../data/FightTeamData';
import { type Check, data, flag, id, listOf, mapOf, maybe, name, number, recordOf, someOf, text, within } from './checks';
import { type ActType, eActType } from './eActType';
import { type BattleRecord, STAT_LISTS } from './FightRecord';

/**
 * `FightRecord` has a constant of its own for what it writes; the two must change together, or new
 * records are refused.
 */
const VERSION = 1;
/**
 * Frames beyond this are cut off and the record stays valid.
 */
const MOST_FRAMES = 100_000;
/**
 * One more than this in a list refuses the whole record.
 */
const MOST_FIGHTERS = 12;
/** Positions on the field, and that of an assist that waits. */
const PLACES = 6;
/** Two hours: no battle is longer. */
const LONGEST = 7_200_000;

/**
 * NaN and the infinities fail `number`, so they need no test of their own here.
 */
const numbers = listOf(number), time = (value: unknown) => number(value) && (value as number) >= 0 && (value as number) <= LONGEST;
/**
 * A bare number, or an object in which `val` is required and `enc` may be absent. Null keeps its
 * place in the list, so later attributes do not move up.
 */
const attribute: Check = (value) => value === null || number(value) || recordOf({ val: number, enc: number }, 'val')(value);
/**
 * For places whose kind is not fixed, such as the arguments of a state. Text passes only as a
 * plain name.
 */
const value = maybe((one) => number(one) || flag(one) || name(one));

/** What the values of each action are. The last ones may be missing, or null. */
const acts: Readonly<Record<ActType, readonly Check[]>> = {
  [eActType.STATE]: [id, number, listOf(value)],
  [eActType.MOVE]: [id, number, number],
  [eActType.HP]: [id, number, number, number],
  [eActType.RAGE]: [id, number],
  [eActType.PAUSE]: [flag],
  [eActType.MASK]: [flag, id, flag],
  [eActType.FLOWHP]: [flag, flag, flag, flag, number, id, flag, flag, flag],
  [eActType.FLOWMSG]: [number, number, id, number],
  [eActType.FSHAKE]: [id, flag],
  [eActType.SKILL]: [id, number, number],
  [eActType.BUFF]: [id, id, number, flag],
  [eActType.SHAKE]: [number],
  [eActType.BODY]: [id, number, flag],
  [eActType.STOP]: [id, name],
  [eActType.END]: [number],
  [eActType.SOUND]: [number, number, number],
  [eActType.VOICE]: [number, number, id],
  [eActType.RELIVE]: [id, id, number, number],
  [eActType.ASSIST]: [flag, within(1, PLACES), id],
  [eActType.TIME]: [time],
  [eActType.GODRAGE]: [number],
  [eActType.JUMP]: [id, id, numbers],
  [eActType.SPEED]: [id, number],
  [eActType.AUTO]: [flag],
  [eActType.EFF_MAGIC]: [flag, flag],
  [eActType.HITPOINT]: [id, number],
  [eActType.BOSS_HURT]: [number],
  [eActType.ALL_HURT]: [number, number],
  [eActType.EFF_SKILL]: [id, number, number, number, listOf(id), name, value, flag],
  [eActType.EFF_COMMON]: [id, name, number],
  // That of a passive belongs to no buff.
  [eActType.EFF_BUFF]: [id, maybe(number), name, number, flag, flag, number, id],
  [eActType.ATTRIBUTE]: [id, within(0, PROP_MAX_LEN - 1), number],
  [eActType.FLYUP]: [id, listOf(value)],
  [eActType.BUFFEff]: [id, number, flag],
  [eActType.BUFFLIST]: [id, numbers],
  [eActType.ELFFIR]: [flag, number],
  [eActType.MAGICFIRE]: [flag, number],
};

/** So many values must be there; actions that are not named here need all. */
const least: Partial<Record<ActType, number>> = {
  [eActType.STATE]: 2, [eActType.HP]: 3, [eActType.FLOWMSG]: 3, [eActType.EFF_SKILL]: 5, [eActType.EFF_BUFF]: 3,
};

/**
 * HP has four checks and needs three values, so 'a10', 5, 0 passes with or without a null behind
 * it. A null among the first three fails, and so does a fifth value.
 */
const act: Check = (one) => {
  if (!Array.isArray(one)) return false;
  // Without the integer test, a code such as 'constructor' would find an inherited member of the
  // table instead of nothing.
  const code = one[0] as ActType, checks = Number.isInteger(code) ? acts[code] : undefined, count = one.length - 1;
  if (!checks || count > checks.length) return false;
  const needed = least[code] ?? checks.length;
  return count >= needed && one.slice(1).every((said, i) => (said === null && i >= needed) || checks[i]!(said));
};

/**
 * Fields that fighters, spirits and wares share. A field that is not listed in these shapes is
 * deleted without notice, so a new one in the team data must be added here too.
 */
const actor = {
  objectId: id, heroId: number, name: text, isMonster: flag, attribute: listOf(attribute), passiveSkill: numbers,
  extraPassskills: numbers, curRage: number, maxRage: number, breakLv: number, grade: number, rare: number, isLock: flag,
};
const needed = ['objectId', 'heroId', 'posId', 'passiveSkill', 'extraPassskills'];
/**
 * `twin` is either absent or 1 or 2; a 0 is refused.
 */
const fighter = recordOf({
  ...actor, posId: within(1, PLACES), isBoss: flag, hideBar: number, jumpFront: number, curHP: number, fgrade: number,
  model: name, camp: number, career: number, rageKill: number, ackMode: numbers, commonSkillId: numbers,
  rageSkillId: numbers, skillList: numbers, multiRage: number, fashionNo: number, isAssist: flag, power: number,
  exclusiveGrade: number, suppress: number, twin: within(1, 2), sId: id, highRare: number, subHighRare: number,
}, ...needed);
/**
 * `confVo` need only be plain data, because `readRecord` does not keep what was sent.
 */
const elf = recordOf({
  ...actor, posId: within(1, 4), isElf: flag, elfCmnSkill: numbers, elfAwakeSkill: numbers, confVo: data,
}, ...needed, 'isElf');
const magic = recordOf({
  ...actor, posId: within(1, 3), isMagic: flag, rageSkillId: numbers, starLv: number, smallStarLv: number,
  highRare: number, subHighRare: number,
}, ...needed, 'isMagic');
/**
 * The order of the three shapes must match the names on the left; the cast hides a mix-up from the
 * compiler.
 */
const [team, elfs, magics] = [fighter, elf, magic].map((one) => listOf(one, MOST_FIGHTERS)) as [Check, Check, Check];
/**
 * An assist may be null, as in the record's type, while the teams must be without gaps.
 */
const assists = listOf(maybe(fighter), MOST_FIGHTERS);
const statRow = recordOf({
  ObjId: id, PosId: number, TwinSign: number, HeroNo: number, FashionNo: number, Grade: number, FGrade: number,
  highRare: number, subHighRare: number, OutPut: number, Heal: number, BeHit: number,
}, 'ObjId', 'PosId', 'OutPut', 'Heal', 'BeHit');
/**
 * Lists may be absent here; `readRecord` adds them as empty ones.
 */
const stat = recordOf(Object.fromEntries(STAT_LISTS.map((list) => [list, listOf(statRow)])));

/**
 * Only the version and the frames are required. A wrong value in another known field refuses the
 * record, but `cmd` goes through `someOf`, which drops bad entries and keeps the rest.
 */
const record = recordOf({
  v: (version) => version === VERSION, fpA: number, fpB: number, time, fightType: number, isWinA: flag, nameA: text,
  nameB: text, teamA: team, teamB: team, assistA: assists, assistB: assists, ownElfs: elfs, enemyElfs: elfs,
  ownMagics: magics, enemyMagics: magics, mapId: name, isBoss: flag, extraList: numbers, bossInfo: data, s2lMap: mapOf(id),
  isManual: flag, stat, enterAnim: data, teamAExtData: data, teamBExtData: data,
  cmd: someOf(recordOf({ t: time, a: someOf(act) }, 't', 'a'), MOST_FRAMES),
}, 'v', 'cmd');

/** What sections after the first one may leave out. */
const missing = () => ({
  time: 0, fightType: 0, isWinA: false, teamA: [], teamB: [], ownElfs: [], enemyElfs: [], ownMagics: [],
  enemyMagics: [], mapId: '', isBoss: false, extraList: [], s2lMap: {}, isManual: false, stat: {},
});

/**
 * The record of a battle that somebody has sent: other players' clients write them too. It answers null where it is none,
 * and leaves out what is no action. What is left can be played: names are plain names, numbers are numbers, and
 * whatever names a table row is a number.
 */
export function readRecord(given: any): BattleRecord | null {
  if (!record(given)) return null;
  // Null fields have been deleted by now, so they are filled as well. `missing` builds new lists
  // at each call, so no two records share one.
  for (const [field, value] of Object.entries(missing())) if (!Object.hasOwn(given, field)) given[field] = value;
  // `stat` itself exists only after the loop above.
  for (const list of STAT_LISTS) given.stat[list] ??= [];
  // The rows of spirits are ours.
  for (const one of [...given.ownElfs, ...given.enemyElfs] as FightElfData[]) {
    // Only the hero id, checked to be a number, picks the row; the row that was sent is thrown
    // away. An id the table lacks leaves it undefined.
    if (one.confVo) one.confVo = Conf.ElfTreesInfo[one.heroId];
  }
  // The same object that was passed in, now trimmed and completed.
  return given;
}
