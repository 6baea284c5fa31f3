/** The attributes of a battle. Every list of attributes has this order. */
export const PROP_NAME = [
  'MaxHp', 'Ack', 'Def', 'Mdrr', 'Pdrr', 'Crit', 'Rcrit', 'CriAdd', 'CriRecude', 'Hit', 'Dodge', 'Haste',
  'Heal', 'SuckLv', 'AckSp', 'MoveSp', 'Damage', 'HealEff', 'ReHealEff', 'RageAddHurt', 'RageSubHurt',
  'SkillAddHurt', 'SkillSubHurt', 'DefSubHurt', 'Parry', 'ReParry', 'Shield', 'RageEx', 'AckAddHurt',
  'AckSubHurt', 'PDB', 'MDB', 'ShieldHeal', 'ShieldBeHeal', 'CtrlHit', 'CtrlResist',
] as const;
export const PROP_MAX_LEN = PROP_NAME.length;
export type PropName = (typeof PROP_NAME)[number];

const rates = (names: readonly PropName[]) => names.map((name) => `${name}Rate`);

/** Their rate forms; `DefSubHurt` has none, and four others stand in its place. */
export const PROP_NAME_RATE: readonly string[] = [
  ...rates(PROP_NAME.slice(0, 23)),
  'HeroMaxHpRate',
  'HeroAckRate',
  'HpRockRate',
  'AckRockRate',
  ...rates(PROP_NAME.slice(24)),
];

/** What a percentage raises, and the name of that percentage. */
export const PROP_ADDPER = { MaxHp: 'MaxHpRate', Ack: 'AckRate', Def: 'DefRate' } as const;

/** Shown as percentages. */
export const PROP_NAME_PERCENT: readonly PropName[] = [
  'Mdrr', 'Pdrr', 'Crit', 'Rcrit', 'CriAdd', 'CriRecude', 'Damage', 'HealEff', 'ReHealEff', 'DefSubHurt',
  'Parry', 'ReParry', 'ShieldHeal',
];

export const BASE_PROP_MAXHP = 'MaxHp';
export const BASE_PROP_ACK = 'Ack';
export const BASE_PROP_DEF = 'Def';
export const BASE_PROP_NAME = [BASE_PROP_MAXHP, BASE_PROP_ACK, BASE_PROP_DEF] as const;

/** The keys of a hero's power and score where its properties change. */
export const HERO_POWER = 'Power';
export const HERO_SCORE = 'Score';

/** The slots of a hero. */
export const RUNE_NUM = 2;
export const POT_NUM = 4;

/** `LockType`: a locked hero is no material. */
export const HERO_LOCK_TYPE1 = 1;
export const HERO_LOCK_TYPE2 = 2;

/** Material that raises a rarity: the same hero, any of its camp, or any at all. */
export const HERO_UP_RARE_TYPE1 = 1;
export const HERO_UP_RARE_TYPE2 = 2;
export const HERO_UP_RARE_TYPE3 = 3;

/** Rarities of heroes. One of the first is no material. */
export const HERO_RARE1 = 1;
export const HERO_RARE2 = 2;
export const HERO_RARE3 = 3;
export const HERO_RARE4 = 4;
export const HERO_RARE9 = 9;

/** Below this level a hero can rise by several at once. */
export const LIMIT_GRADE = 40;

export const MAX_EQUIPRARE = 8;
/** The four normal slots. */
export const EQUIP_KIND: readonly number[] = [301, 302, 303, 304];
/** With the exclusive and the holy equipment. */
export const EQUIP_KIND_ARR: readonly number[] = [...EQUIP_KIND, 105, 306];
export const GODEQUIP_KINDS: readonly number[] = [901, 902, 903, 904];
export const HOLY_RARE: readonly number[] = [0, 8, 6, 4];

/** Void heroes fight for the camp of the hero that they are bound to, linked ones for one that they choose. */
export const HeroCamp = { VOID: 8, LINKED: 9 } as const;

/** What lists of heroes are filtered by; 0 stands for all. */
export const HERO_CAREER_ARR: readonly number[] = [0, 1, 2, 3, 4];
export const HERO_RARITY_ARR: readonly number[] = [0, 1, 2, 3];
export const HERO_CHANGE_RARITY_ARR: readonly number[] = [0, 2, 3];

/** Images whose number and "_png" follow. */
export const HERO_CAMP = 'com_camp_';
export const HERO_CAMP_WHITE = 'com_camp_bai_';
export const HERO_RARITY = 'com_raritys_';
/** The key of a rarity's text, whose number follows. */
export const RARE_NAME = 'RARE_NAME_';
