import type { Random } from '../../../engine/core/random';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { PROP_NAME } from '../../../framework/util/constants';
import { TestConfig } from '../TestConfig';
import { dataHooks } from './dataHooks';
import { attributesOf } from './attributesOf';
import type { FightEntityData, FightTeamData } from './FightTeamData';
import { createElfByConfig, createElfInfo, createMagicByConfig, createMagicInfo, serverAttributes } from './helpers';
import { genAllSkill, getBreakLv, getMonsterBreakLv, getSkillGroup } from './skills';
import type {
  Attributes, Carried, ConfigEntry, ConfigTeams, DisplayRecord, EndlessRecord, EnemyEntry, JetDisplay, LineupEntry,
  OwnHero, StartRecord,
} from './StartRecord';

/** Fight types in which nobody counts as a boss. */
const NO_BOSS: readonly number[] = [26, 27, 28, 29, 30];
const TEST_MAP = '005';
/** Percent: a gap up to this is no suppression, which grows in steps up to its most. */
const GAP = 15;
const MOST = 30;

const same = (a: number | string) => (one: { hero_id: number | string }) => `${one.hero_id}` === `${a}`;
const models = (modle: string, fashion = 0) => (fashion ? `${modle}_s${fashion}` : modle);
const maxHpOf = (attribute: Attributes) => {
  const value = attribute[0];
  return (typeof value === 'object' ? value?.val : value) ?? 0;
};

/** What a whole side has in common. */
interface Side {
  readonly badges?: readonly number[] | undefined;
  readonly hp?: readonly Carried[] | undefined;
  readonly rage?: readonly Carried[] | undefined;
  /** Percent less damage taken. */
  readonly suppress?: number;
}

/** What the enemies of a battle have in common. */
interface EnemySide extends Side {
  readonly rageCaps?: DisplayRecord['ewarlist'] | undefined;
  readonly noBoss?: boolean;
}

/** Makes the data of battles from what the server sent, or from rows. */
export const ParseFightData = {
  /** A battle from its start record. The first draw of its chance is for equal powers. */
  createTeamData(
    start: StartRecord | undefined, display: DisplayRecord = {}, fightType: number, random: Random,
  ): FightTeamData {
    if (!fightType && TestConfig.isTest) return this.createTeamsByConfig(TestConfig.teams);
    const { ohplist: hp, oragelist: rage } = display, fpA = display.fpA ?? 0, fpB = display.tscore ?? 0;
    const record = start ?? {};
    if (start) display.trial_heros = start.trial_heros;
    const magicRage = this.calcMagicRage(fpA, fpB, random);
    const [ownSuppress, enemySuppress] = suppressOf(fpA, fpB, fightType);
    const own: Side = { badges: record.o_badge_skills, hp, rage, suppress: ownSuppress };
    const enemy: EnemySide = {
      badges: record.e_badge_skills, hp, rage, suppress: enemySuppress, rageCaps: display.ewarlist,
      noBoss: NO_BOSS.includes(fightType),
    };
    const { own_assist: ownAssist, emy_assist: enemyAssist, shold_no: halo } = record;
    const assist = ownAssist && this.createOneOwner(ownAssist, display, own, halo, true);
    return {
      mapId: record.battle_bg ?? '',
      teamA: this.createOwnerTeamByList(display, record.owarlist, own, halo),
      teamB: this.createEnemyTeamByList(record.ewarlist, enemy),
      assistA: assist ? withTwin(assist) : undefined,
      assistB: enemyAssist ? withTwin(this.createOneEnemy(enemyAssist, enemy, true)) : undefined,
      ...spiritsAndWares(record, magicRage),
      fpA,
      fpB,
      nameA: dataHooks.roleName(),
      nameB: display.tname || Lang.OPPONENT,
      extraList: [...(display.extra_buffskill ?? [])],
    };
  },

  /** An endless battle: both sides come as enemies are told, with what they brought from the last one. */
  createTeamData_Endless(start: StartRecord, fightType: number, random: Random): FightTeamData {
    const { leftSide, leftAssist, allHp: hp, allRage: rage, extraBuffSkill = [] } = endlessOf(start);
    const [fpA, fpB] = this.calcEndlessFp(start), [ownSuppress, enemySuppress] = suppressOf(fpA, fpB, fightType);
    const magicRage = this.calcMagicRage(fpA, fpB, random);
    const own: EnemySide = { badges: start.o_badge_skills, hp, rage, suppress: ownSuppress };
    const toOwn = (list: FightEntityData[]) => list.map((one) => ({ ...one, isMonster: false }));
    return {
      mapId: start.battle_bg ?? '',
      teamA: toOwn(this.createEnemyTeamByList(leftSide, own)),
      teamB: this.createEnemyTeamByList(start.ewarlist, { hp, rage, suppress: enemySuppress }),
      assistA: leftAssist ? toOwn(withTwin(this.createOneEnemy(leftAssist, own, true))) : undefined,
      ...spiritsAndWares(start, magicRage),
      fpA,
      fpB,
      extraList: [...extraBuffSkill],
    };
  },

  /** A battle in a few words: trials, the command line, benches. */
  createTeamsByConfig(teams: ConfigTeams): FightTeamData {
    const { fpA = 0, fpB = 0, assistA, assistB } = teams, [ownSuppress, enemySuppress] = suppressOf(fpA, fpB);
    const assist = (entry: ConfigEntry | undefined, isMonster: boolean, suppress: number) => {
      return entry && withTwin(this.createOneByConfig(entry, isMonster, true, suppress), entry);
    };
    return {
      mapId: TEST_MAP,
      teamA: this.createTeamByConfig(teams.teamA, false, ownSuppress),
      teamB: this.createTeamByConfig(teams.teamB, true, enemySuppress),
      assistA: assist(assistA, false, ownSuppress),
      assistB: assist(assistB, true, enemySuppress),
      ownElfs: createElfByConfig(teams.elflistA, teams.elfAttrA, false),
      enemyElfs: createElfByConfig(teams.elflistB, teams.elfAttrB, true),
      ownMagics: createMagicByConfig(teams.magiclistA, false),
      enemyMagics: createMagicByConfig(teams.magiclistB, true),
      fpA,
      fpB,
      nameA: '',
      nameB: '',
      extraList: [],
    };
  },

  // Own heroes

  createOwnerTeamByList(
    display: DisplayRecord, list: readonly LineupEntry[] = [], side: Side, halo?: number,
  ): FightEntityData[] {
    return list.flatMap((entry) => {
      const one = this.createOneOwner(entry, display, side, halo);
      return one ? withTwin(one) : [];
    });
  },

  /** One own hero; undefined where nobody has that id. */
  createOneOwner(
    entry: LineupEntry, display: DisplayRecord, side: Side, halo = 0, isAssist = false,
  ): FightEntityData | undefined {
    const hero = findHero(entry.hero_id, display);
    if (!hero) return undefined;
    const { HeroNo, Grade, Rare, FashionNo = 0 } = hero, row = Conf.HeroData[HeroNo], breakLv = getBreakLv(Grade);
    const attribute = entry.i_attr?.length ? serverAttributes(entry.i_attr) : ownAttributes(hero, display, halo);
    const carried = side.hp?.find(same(entry.hero_id));
    const exclusiveGrade = exclusiveOf(hero, display.battle_type ?? 0);
    return {
      objectId: hero.Id,
      isBoss: false,
      posId: entry.pos || 1,
      heroId: HeroNo,
      curHP: carried && ((carried.hp ?? 0) / (hero.attr['MaxHp'] || 1)) * maxHpOf(attribute),
      curRage: (side.rage?.find(same(entry.hero_id))?.rage ?? 0) + (entry.add_rage ?? 0),
      name: row?.Name ?? '',
      rare: Rare,
      breakLv,
      grade: Grade,
      model: models(row?.Modle ?? '', FashionNo),
      camp: dataHooks.judgeCamp(hero) || (row?.Camp ?? 0),
      career: row?.Career ?? 0,
      rageKill: row?.RageKill ?? 0,
      isMonster: false,
      attribute,
      ...genAllSkill(HeroNo, exclusiveGrade, getSkillGroup(row?.SkillGroup, breakLv, Rare), breakLv, Rare),
      extraPassskills: [
        ...(hero.ExtraPassSkills ?? []), ...(side.badges ?? []), ...(isAssist ? assistPassives(Rare) : []),
      ],
      multiRage: entry.multi_rage || 1,
      fashionNo: FashionNo,
      isAssist,
      power: hero.Power ?? 0,
      exclusiveGrade,
      suppress: side.suppress ?? 0,
    };
  },

  // Enemies

  /** Who was beaten before is left out. */
  createEnemyTeamByList(list: readonly EnemyEntry[] = [], side: EnemySide): FightEntityData[] {
    return list.flatMap((entry) => {
      const one = this.createOneEnemy(entry, side);
      return one.curHP === 0 ? [] : withTwin(one);
    });
  },

  createOneEnemy(entry: EnemyEntry, side: EnemySide, isAssist = false): FightEntityData {
    const { enemy_id: id, no, grade = 1, rare = 1, exlusive_grade: exclusiveGrade = -1 } = entry;
    const monster = Conf.MonsterData[no], row = monster ?? Conf.HeroData[no];
    const breakLv = monster ? getMonsterBreakLv(grade) : getBreakLv(grade);
    return {
      objectId: id,
      isBoss: entry.is_boss === 1 && !side.noBoss,
      hideBar: entry.is_hpbar,
      jumpFront: entry.is_jumpfront,
      posId: entry.pos || 1,
      heroId: no,
      curHP: side.hp?.find(same(id))?.hp,
      curRage: side.rage?.find(same(id))?.rage ?? 0,
      name: entry.name ?? '',
      rare,
      breakLv,
      grade,
      fgrade: entry.fgrade || undefined,
      model: entry.modle ?? '',
      camp: entry.camp ?? 0,
      career: entry.career ?? 0,
      rageKill: entry.ragekill ?? 0,
      isMonster: true,
      attribute: serverAttributes(entry.i_attr),
      ...genAllSkill(no, exclusiveGrade, getSkillGroup(row?.SkillGroup, breakLv, rare), breakLv, rare),
      extraPassskills: [...(entry.extra_passskills ?? []), ...(side.badges ?? [])],
      maxRage: side.rageCaps?.find(({ enemy_id }) => `${enemy_id}` === `${id}`)?.max_rage || undefined,
      fashionNo: entry.fashion_no ?? 0,
      isAssist,
      power: entry.score ?? 0,
      exclusiveGrade,
      suppress: side.suppress ?? 0,
    };
  },

  // From rows

  createTeamByConfig(list: readonly ConfigEntry[] = [], isMonster: boolean, suppress = 0): FightEntityData[] {
    return list.flatMap((entry) => withTwin(this.createOneByConfig(entry, isMonster, false, suppress), entry));
  },

  createOneByConfig(entry: ConfigEntry, isMonster: boolean, isAssist: boolean, suppress = 0): FightEntityData {
    const { heroId, grade, rare, fashionNo = 0 } = entry, monster = Conf.MonsterData[heroId];
    const row = monster ?? Conf.HeroData[heroId], breakLv = monster ? getMonsterBreakLv(grade) : getBreakLv(grade);
    const group = getSkillGroup(row?.SkillGroup, breakLv, rare), exclusiveGrade = entry.exclusiveGrade || -1;
    return {
      objectId: entry.objectId,
      isBoss: false,
      posId: entry.posId || 1,
      heroId,
      curRage: entry.curRage ?? 0,
      name: `${dataHooks.logText(124)}${heroId}`,
      rare,
      breakLv,
      grade,
      fgrade: entry.fgrade,
      model: models(row?.Modle ?? '', fashionNo),
      camp: row?.Camp ?? 0,
      career: row?.Career ?? 0,
      rageKill: row?.RageKill ?? 0,
      isMonster,
      attribute: attributesOf(entry, group?.AttrSkill),
      ...genAllSkill(heroId, exclusiveGrade, group, breakLv, rare),
      extraPassskills: [...(entry.passiveSkill ?? [])],
      maxRage: entry.maxRage,
      fashionNo,
      isAssist,
      power: entry.power ?? 0,
      exclusiveGrade,
      suppress,
    };
  },

  /** The second body of a hero that has one; it stands behind him in every list. */
  createTwin(main: FightEntityData, entry?: ConfigEntry): FightEntityData | undefined {
    const row = Conf.HeroTwin[main.heroId], { breakLv, rare, exclusiveGrade } = main;
    if (!row) return undefined;
    main.twin = 1;
    const group = getSkillGroup(row.SkillGroup, breakLv, rare);
    const { multiRage: _, ...shared } = main;
    return {
      ...shared,
      ...genAllSkill(row.ExlusiveNo ?? 0, exclusiveGrade, group, breakLv, rare),
      objectId: `${main.objectId}_vice`,
      model: row.Modle,
      extraPassskills: [...(entry?.passiveSkillVice ?? [])],
      twin: 2,
    };
  },

  // Powers

  /** Percent less damage that the stronger side takes. */
  calcSuppress(fpA: number, fpB: number, fightType = 0): number {
    if (fightType && !Conf.HeroArrayName[fightType]?.Suppress) return 0;
    const gap = Math.floor((100 * Math.abs(fpA - fpB)) / Math.min(fpA, fpB));
    return gap > GAP ? Math.min(3 + 3 * Math.floor((gap - GAP) / 5), MOST) : 0;
  },

  /** The rage with which the magic wares of both sides begin. */
  calcMagicRage(fpA: number, fpB: number, random: Random): [own: number, enemy: number] {
    const { StartRage: rage, AddRage1, AddRage2, AddRage3 } = Conf.MagicBoxDefault;
    const isOwn = fpA === fpB ? random.whole(0, 1) === 0 : fpA > fpB;
    const gap = fpA === fpB ? 0 : (100 * Math.abs(fpA - fpB)) / Math.min(fpA, fpB);
    const step = fpA === fpB ? AddRage1 : [AddRage1, AddRage2, AddRage3].find(([from, to]) => gap >= from && gap <= to);
    const more = step?.[2] ?? 0;
    return isOwn ? [rage + more, rage] : [rage, rage + more];
  },

  calcEndlessFp(start: StartRecord): [own: number, enemy: number] {
    const { leftSide = [], leftAssist, rightScore = 0 } = endlessOf(start);
    return [leftSide.reduce((sum, { score = 0 }) => sum + score, leftAssist?.score ?? 0), rightScore];
  },

  /** What the relic tower makes of an attribute. */
  parseJetAttrVal(jet: JetDisplay, name: string, value: number): number {
    const rate = (row = 0) => Conf.JetAttrData[row]?.[`${name}Rate`] ?? 0;
    const weak = rate(jet.weak_attr_no), left = weak > 0 ? (value * weak) / 10000 : value;
    return left * (1 + (rate(jet.buff_attr_no) * (jet.buff_cnt ?? 0)) / 10000);
  },
};

/** The stronger side takes less damage. */
function suppressOf(fpA: number, fpB: number, fightType?: number): [own: number, enemy: number] {
  const percent = ParseFightData.calcSuppress(fpA, fpB, fightType);
  return fpA > fpB ? [percent, 0] : [0, percent];
}

function withTwin(one: FightEntityData, entry?: ConfigEntry): FightEntityData[] {
  const twin = ParseFightData.createTwin(one, entry);
  return twin ? [one, twin] : [one];
}

const endlessOf = ({ endlessfight, camplongfight, adventure }: StartRecord): EndlessRecord =>
  endlessfight ?? camplongfight ?? adventure ?? {};

function spiritsAndWares(start: StartRecord, [ownRage, enemyRage]: readonly [number, number]) {
  const { omagicattr, emagicattr } = start;
  return {
    ownElfs: createElfInfo(start.oelflist, start.otrees_iattr, start.otrees_grade, false, [], start.oelfbattleack),
    enemyElfs: createElfInfo(
      start.eelflist, start.etrees_iattr, start.etrees_grade, true, start.e_elf_skills, start.eelfbattleack,
    ),
    ownMagics: createMagicInfo(
      start.omagiclist, omagicattr?.i_attr, start.omagicboxunlockInfo, ownRage, false, start.omagicbattleack,
      start.o_magic_haloskills, start.o_extraskills,
    ),
    enemyMagics: createMagicInfo(
      start.emagiclist, emagicattr?.i_attr, start.emagicboxunlockInfo, enemyRage, true, start.emagicbattleack,
      start.e_magic_haloskills, start.e_extraskills,
    ),
  };
}

/** The player's own hero, or one that is lent to him. */
function findHero(id: number | string, display: DisplayRecord): OwnHero | undefined {
  const own = dataHooks.heroInfo(id);
  if (own) return own;
  const isHe = ({ Id }: { Id: number | string }) => `${Id}` === `${id}`;
  const lent = display.sys_mercenary?.find(isHe) ?? display.role_mercenary?.find(isHe);
  if (lent) return dataHooks.transHeroItemStruct(lent);
  const trial = display.trial_heros?.findLast(isHe);
  return trial && dataHooks.appendTrialInfo(dataHooks.transHeroItemStruct(trial));
}

function exclusiveOf(hero: OwnHero, battleType: number): number {
  const { ExclusiveGrade = -1, SkyExclusiveGrade = -1, CJetTrialExclusiveGrade: trial = -1 } = hero;
  if (dataHooks.isSkyCrack(battleType)) return SkyExclusiveGrade;
  return trial !== -1 && dataHooks.isRelicTower(battleType) ? trial : ExclusiveGrade;
}

/** What the assist skills give to an assist of that star rank. */
function assistPassives(rare: number): number[] {
  const grade = dataHooks.assistGrade();
  return dataHooks.assistSkills().flatMap(({ Grade: rows }) => {
    const last = Object.keys(rows).map(Number).findLast((from) => from <= grade && rows[from]!.Rare <= rare);
    return (last !== undefined && rows[last]!.PassSkillNo) || [];
  });
}

/** The attributes of an own hero for whom the server has sent none. */
function ownAttributes(hero: OwnHero, { jet_display: jet }: DisplayRecord, haloNo: number): Attributes {
  const halo = (haloNo && Conf.HaloAttrData[dataHooks.haloAttributeNo(haloNo)]) || {};
  return PROP_NAME.map((name) => {
    const own = hero.attr[name] ?? 0;
    let val = (jet ? ParseFightData.parseJetAttrVal(jet, name, own) : own) + (halo[name] ?? 0);
    val += Math.ceil((val * (halo[`${name}Rate`] ?? 0)) / 10000);
    return { val, enc: 0 };
  });
}
