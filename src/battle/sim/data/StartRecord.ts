import type { BreakLimit } from '../breakLimit';
import type { AttributeValue } from './FightTeamData';

// What the server sends for a battle, as far as its data is made from it.

/** An attribute by its name. */
export interface NamedValue {
  readonly key?: string;
  readonly value?: number;
  readonly encvalue?: number;
}

/** A place in the own line-up. */
export interface LineupEntry {
  readonly hero_id: number | string;
  readonly pos?: number;
  readonly i_attr?: readonly NamedValue[];
  readonly add_rage?: number;
  readonly multi_rage?: number;
}

/** An enemy: a monster, or a hero of another player. */
export interface EnemyEntry {
  readonly enemy_id: number | string;
  /** Monster or hero number. */
  readonly no: number;
  readonly pos?: number;
  readonly i_attr?: readonly NamedValue[];
  readonly grade?: number;
  readonly fgrade?: number;
  readonly rare?: number;
  readonly exlusive_grade?: number;
  readonly is_boss?: number;
  readonly is_hpbar?: number;
  readonly is_jumpfront?: number;
  readonly name?: string;
  readonly modle?: string;
  readonly camp?: number;
  readonly career?: number;
  readonly ragekill?: number;
  readonly extra_passskills?: readonly number[];
  readonly fashion_no?: number;
  readonly score?: number;
}

export interface ElfEntry {
  readonly pos: number;
  readonly itemNo: number;
  readonly id?: number | string;
}

export interface MagicEntry {
  readonly pos: number;
  readonly magicNo: number;
  readonly starLv?: number;
  readonly smallStarLv?: number;
  readonly highRare?: number;
  readonly subHighRare?: number;
  readonly id?: number | string;
}

/** Hit points or rage brought from the battle before. */
export interface Carried {
  readonly hero_id: number | string;
  readonly hp?: number;
  readonly rage?: number;
}

/** The sides of an endless battle: both as enemies are told. */
export interface EndlessRecord {
  readonly leftSide?: readonly EnemyEntry[];
  readonly leftAssist?: EnemyEntry;
  readonly allHp?: readonly Carried[];
  readonly allRage?: readonly Carried[];
  readonly rightScore?: number;
  /** What the battle itself gives: `ExtraSkillData`. */
  readonly extraBuffSkill?: readonly number[];
  /** Where in the run it is fought. */
  readonly step?: number;
  readonly level?: number;
  readonly wave?: number;
}

interface AttributeRecord {
  readonly i_attr?: readonly NamedValue[];
}

/** A battle begins. "o" and "e" begin the fields of the own side and of the enemy. */
export interface StartRecord {
  /** The key of the battle: its chance begins with it. */
  readonly enc_key?: number;
  readonly battle_type?: number;
  readonly fid?: string;
  /** Is the battle fought again by the server whatever its end, and does it keep the record? */
  readonly is_losecheck?: number;
  readonly is_record?: number;
  /** Whose state the server wants to know at the end: 1 the own side, 2 the enemies, 3 all. */
  readonly record_state?: number;
  /** Milliseconds, where it is not as long as usual. */
  readonly time?: number;
  readonly rage_multi?: number;
  /** The power of the other side. */
  readonly tscore?: number;
  readonly battle_bg?: string;
  readonly owarlist?: readonly LineupEntry[];
  readonly ewarlist?: readonly EnemyEntry[];
  readonly own_assist?: LineupEntry;
  readonly emy_assist?: EnemyEntry;
  readonly o_badge_skills?: readonly number[];
  readonly e_badge_skills?: readonly number[];
  /** The halos of both sides. */
  readonly shold_no?: number;
  readonly thold_no?: number;
  readonly trial_heros?: readonly LentHero[];
  readonly oelflist?: readonly ElfEntry[];
  readonly eelflist?: readonly ElfEntry[];
  readonly otrees_iattr?: readonly NamedValue[];
  readonly etrees_iattr?: readonly NamedValue[];
  readonly otrees_grade?: number;
  readonly etrees_grade?: number;
  readonly oelfbattleack?: number;
  readonly eelfbattleack?: number;
  readonly e_elf_skills?: readonly number[];
  readonly omagiclist?: readonly MagicEntry[];
  readonly emagiclist?: readonly MagicEntry[];
  readonly omagicattr?: AttributeRecord;
  readonly emagicattr?: AttributeRecord;
  readonly omagicboxunlockInfo?: readonly number[];
  readonly emagicboxunlockInfo?: readonly number[];
  readonly omagicbattleack?: number;
  readonly emagicbattleack?: number;
  readonly o_magic_haloskills?: readonly number[];
  readonly e_magic_haloskills?: readonly number[];
  readonly o_extraskills?: readonly number[];
  readonly e_extraskills?: readonly number[];
  readonly endlessfight?: EndlessRecord;
  readonly camplongfight?: EndlessRecord;
  readonly adventure?: EndlessRecord;
}

/** A hero that is lent to the player, as the server tells heroes. */
export interface LentHero {
  readonly Id: number | string;
  readonly HeroNo: number;
}

/** What opened the line-up screen of the battle. */
export interface DisplayRecord {
  readonly battle_type?: number;
  readonly fpA?: number;
  readonly tscore?: number;
  readonly tname?: string;
  readonly ohplist?: readonly Carried[];
  readonly oragelist?: readonly Carried[];
  readonly ewarlist?: readonly { readonly enemy_id: number | string; readonly max_rage?: number }[];
  readonly extra_buffskill?: readonly number[];
  readonly sys_mercenary?: readonly LentHero[];
  readonly role_mercenary?: readonly LentHero[];
  trial_heros?: readonly LentHero[] | undefined;
  readonly jet_display?: JetDisplay;
  readonly break_limit?: BreakLimit;
}

/** The relic tower makes heroes stronger, or weaker. */
export interface JetDisplay {
  readonly buff_cnt?: number;
  readonly buff_attr_no?: number;
  readonly weak_attr_no?: number;
}

/** A hero as the player's record has him. */
export interface OwnHero {
  readonly Id: number | string;
  readonly HeroNo: number;
  readonly Grade: number;
  readonly Rare: number;
  readonly FashionNo?: number;
  /** The camp that a linked hero has chosen. */
  readonly LinkCamp?: number | undefined;
  readonly Power?: number;
  readonly ExclusiveGrade?: number | undefined;
  readonly SkyExclusiveGrade?: number | undefined;
  readonly CJetTrialExclusiveGrade?: number | undefined;
  readonly ExtraPassSkills?: readonly number[] | undefined;
  readonly attr: Readonly<Record<string, number>>;
}

/** A fighter in a few words, for trials and for the story. */
export interface ConfigEntry {
  readonly objectId: number | string;
  readonly heroId: number;
  readonly posId?: number;
  readonly grade: number;
  readonly fgrade?: number;
  readonly rare: number;
  readonly power?: number;
  readonly fashionNo?: number;
  /** What is not as the tables say. */
  readonly attri?: Readonly<Record<string, number>>;
  readonly passiveSkill?: readonly number[];
  /** Of his second body. */
  readonly passiveSkillVice?: readonly number[];
  readonly exclusiveGrade?: number;
  readonly curRage?: number;
  readonly maxRage?: number;
}

/** A battle in a few words, as "fight_cfg.json" tells it. */
export interface ConfigTeams {
  readonly fpA?: number;
  readonly fpB?: number;
  readonly teamA?: readonly ConfigEntry[];
  readonly teamB?: readonly ConfigEntry[];
  readonly assistA?: ConfigEntry;
  readonly assistB?: ConfigEntry;
  readonly elflistA?: readonly ElfConfigEntry[];
  readonly elflistB?: readonly ElfConfigEntry[];
  readonly elfAttrA?: Readonly<Record<string, number>>;
  readonly elfAttrB?: Readonly<Record<string, number>>;
  readonly magiclistA?: readonly MagicConfigEntry[];
  readonly magiclistB?: readonly MagicConfigEntry[];
}

export interface ElfConfigEntry extends ElfEntry {
  readonly passiveSkill?: readonly number[];
}

export interface MagicConfigEntry extends MagicEntry {
  readonly curRage?: number;
  readonly attri?: Readonly<Record<string, number>>;
}

export type Attributes = AttributeValue[];
