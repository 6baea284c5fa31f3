/*
 * Turns the spirits and magic wares of a side, as the server or a battle config lists them, into
 * one record for each fixed place, filled or not. The exported makers line the attributes up with
 * `PROP_NAME`, look up the entry of each place and hand both to `elf` or `magic`, which join them
 * with rows of `Conf`. The tables must therefore be filled before, and for spirits that are not
 * monsters `dataHooks` is asked too.
 */
import { Conf } from '../../../framework/config/Conf';
import { PROP_NAME } from '../../../framework/util/constants';
import type { FightElfData, FightMagicData } from './FightTeamData';
import type { Attributes, ElfConfigEntry, ElfEntry, MagicConfigEntry, MagicEntry, NamedValue } from './StartRecord';
import { dataHooks } from './dataHooks';

const ACK = PROP_NAME.indexOf('Ack');
const ELF_PLACES = [1, 2, 3, 4];
const MAGIC_BOXES = [1, 2, 3];

/** A list of the server in our order; what it does not name has no value. */
export function serverAttributes(list: readonly NamedValue[] = []): Attributes {
  // An entry without a key counts for the property at its own index, so the order of such a list
  // matters. Of two entries for one property the later wins.
  const named = new Map(list.map((one, i) => [one.key ?? PROP_NAME[i]!, one]));
  return PROP_NAME.map((name) => {
    const one = named.get(name);
    return one ? { val: one.value ?? 0, enc: one.encvalue ?? 0 } : null;
  });
}

/**
 * If two entries claim one place, the last counts. An empty place gives undefined, which `elf` and
 * `magic` accept.
 */
const byPos = <T extends { pos: number }>(list: readonly T[] | undefined, pos: number) => {
  return list?.findLast((one) => one.pos === pos);
};

/** The four places for spirits of a side. */
export function createElfInfo(
  list: readonly ElfEntry[] | undefined, attributes: readonly NamedValue[] | undefined, treesGrade = 0,
  isMonster: boolean, extraSkills: readonly number[] = [], ack = 0,
): FightElfData[] {
  const attribute = serverAttributes(attributes);
  // An `Ack` in the list is replaced here, while `createMagicInfo` adds the two.
  attribute[ACK] = { val: ack, enc: 0 };
  // The hook speaks for the player's own points, so monsters get only what the record names. The
  // four places share this one array.
  const extraPassskills = isMonster ? [...extraSkills] : [...extraSkills, ...dataHooks.soulPulseSkills()];
  return ELF_PLACES.map((pos) => {
    // A place without a row needs grade 0 and is open. If a row asks for 3, a side at 2 finds it
    // locked and one at 3 finds it open.
    const isLock = treesGrade < (Conf.ElfTreesPosUnlock[pos]?.TreesGrade ?? 0);
    return elf(byPos(list, pos), pos, isMonster, attribute, isLock, extraPassskills);
  });
}

export function createElfByConfig(
  list: readonly ElfConfigEntry[] = [], attri: Readonly<Record<string, number>> = {}, isMonster = false,
): FightElfData[] {
  const attribute = PROP_NAME.map((name) => attri[name] ?? 0);
  return ELF_PLACES.map((pos) => {
    const entry = byPos(list, pos);
    return elf(entry, pos, isMonster, attribute, false, [...(entry?.passiveSkill ?? [])]);
  });
}

function elf(
  entry: ElfEntry | undefined, posId: number, isMonster: boolean, attribute: Attributes, isLock: boolean,
  extraPassskills: number[],
): FightElfData {
  // An empty place has number 0 and no attributes. Each filled one gets its own copy of the array,
  // but the value objects of a server list stay shared.
  const itemNo = entry?.itemNo ?? 0, confVo = Conf.ElfTreesInfo[itemNo];
  return {
    objectId: entry?.id ?? `${isMonster ? 'eElf' : 'oElf'}${posId}`,
    heroId: itemNo,
    name: '',
    posId,
    isMonster,
    attribute: entry && [...attribute],
    rare: Conf.ItemData[itemNo]?.Rare ?? 0,
    confVo,
    isElf: true,
    elfCmnSkill: [...(confVo?.Skills ?? [])],
    elfAwakeSkill: [...(confVo?.AwakenSkill ?? [])],
    isLock,
    passiveSkill: [...(confVo?.PassiveSkill ?? [])],
    extraPassskills,
    curRage: 0,
    maxRage: 0,
    breakLv: 0,
    grade: 0,
  };
}

/** The three boxes for magic wares of a side. */
export function createMagicInfo(
  list: readonly MagicEntry[] | undefined, attributes: readonly NamedValue[] = [], boxes: readonly number[] = [],
  curRage: number, isMonster: boolean, ack = 0, haloSkills: readonly number[] = [], extraSkills: readonly number[] = [],
): FightMagicData[] {
  const named = new Map(attributes.map(({ key, value }) => [key, value]));
  // Entries without a key are not matched by index here, and what is not named is undefined, not
  // null. The boxes share this array, so a change through one shows in all.
  const attribute: Attributes = PROP_NAME.map((name) => named.get(name));
  attribute[ACK] = (named.get('Ack') ?? 0) + ack;
  return MAGIC_BOXES.map((pos) => {
    // These skills belong to the whole side: the first box carries them, even if empty or locked,
    // so that they are listed once.
    const extra = pos === 1 ? [...haloSkills, ...extraSkills] : [];
    return magic(byPos(list, pos), pos, isMonster, attribute, !boxes.includes(pos), extra, curRage);
  });
}

export function createMagicByConfig(list: readonly MagicConfigEntry[] = [], isMonster = false): FightMagicData[] {
  return MAGIC_BOXES.map((pos) => {
    // Here each ware brings its own attributes and rage.
    const entry = byPos(list, pos), attribute = PROP_NAME.map((name) => entry?.attri?.[name] ?? 0);
    return magic(entry, pos, isMonster, attribute, false, [], entry?.curRage ?? 0);
  });
}

function magic(
  entry: MagicEntry | undefined, posId: number, isMonster: boolean, attribute: Attributes, isLock: boolean,
  extraPassskills: number[], curRage: number,
): FightMagicData {
  const { magicNo = 0, starLv = 1, smallStarLv = 1, highRare, subHighRare } = entry ?? {};
  // A `highRare` of 0 counts as none, and the stars choose the row. Without a row both skill lists
  // stay empty.
  const row = highRare
    ? Conf.MagicDecorat[magicNo]?.[highRare]?.[subHighRare ?? 0]
    : Conf.MagicStar[magicNo]?.[starLv]?.[smallStarLv];
  return {
    objectId: entry?.id ?? `${isMonster ? 'eMagic' : 'oMagic'}${posId}`,
    heroId: magicNo,
    name: '',
    posId,
    isMonster,
    attribute,
    isMagic: true,
    isLock,
    rageSkillId: [...(row?.MagicSkillNo ?? [])],
    passiveSkill: [...(row?.MagicPassiveSkillNo ?? [])],
    extraPassskills,
    curRage,
    maxRage: 0,
    breakLv: 0,
    grade: 0,
    starLv,
    smallStarLv,
    highRare,
    subHighRare,
  };
}
