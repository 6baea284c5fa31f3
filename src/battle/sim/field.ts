import type { Tables } from '../../../build/types/tables';
import { Random } from '../../engine/core/random';
import { Conf } from '../../framework/config/Conf';
import { PROP_NAME, type PropName } from '../../framework/util/constants';
import { Battle, type BattleOptions } from './Battle';
import type { FightEntityData, FightTeamData } from './data/FightTeamData';
import { DBConfig } from './rows/DBConfig';
import { Rows } from './rows/Rows';

// A battlefield for tests: the game's own tables, rows that a test adds, and fighters in a few words.

const tables = import.meta.glob<object>('/game/tables/**/*.json', { eager: true, import: 'default' });
const actions = import.meta.glob<object>('/build/public/config/dbSke*.json', { eager: true, import: 'default' });

/** Rows that take the place of those of the same id, or stand beside them. */
export type ExtraRows = { readonly [Name in keyof Tables]?: { readonly [id: string]: unknown } };

const blow = { ShowConf: 'blow', DamageType: 1, AiTarget: [3], AttBlank: 600 };
/** What fighters here can, whatever the game's skills are: 1 a blow, 2 one around them, 3 a rage skill. */
const plain: ExtraRows = {
  HeroSkillData: {
    1: { ...blow, RageBehit: 60, ReleaseScope: 110, SelfFx: '1,100|4,100', SkillTarget: [4] },
    2: { ...blow, ReleaseScope: 140, SelfFx: '1,160|4,120', SkillTarget: [5, 0], ModType: 2, ModScope: [180] },
    3: { ...blow, ShowConf: 'burst', NeedRage: 1000, ReleaseScope: -1, IsBreak: 1, SelfFx: '1,320', SkillTarget: [12, 5] },
  },
  SkillHitEff: { 1: { HitEff1: [[2, 100]] }, 2: { HitEff1: [[2, 100]] }, 3: { HitEff1: [[2, 100]] } },
  SkillShow: { blow: { name: 'singleattack' }, burst: { name: 'bigskill', attack: [{ res: 'burst' }] } },
};

/** Fills the tables: the game's own, with these rows. */
export function fillTables(extra: ExtraRows = {}): void {
  for (const [path, rows] of Object.entries(tables)) {
    const name = path.slice(path.lastIndexOf('/') + 1, -'.json'.length) as keyof Tables;
    const value = Array.isArray(rows) ? rows : { ...rows, ...plain[name], ...extra[name] };
    Object.defineProperty(Conf, name, { value, configurable: true, enumerable: true });
  }
  DBConfig.init(actions['/build/public/config/dbSke.json'], actions['/build/public/config/dbSke_ui.json']);
  Rows.forget();
}

type Wish = Partial<Omit<FightEntityData, 'attribute'>> & Partial<Record<PropName, number>>;

const usual = { MaxHp: 10000, Ack: 1000, Def: 300, MoveSp: 220 };
let lastId = 0;

/** A fighter: what is not said is as usual. Attributes stand beside the other fields: `{ posId: 3, Ack: 50 }`. */
export function fighter(wish: Wish = {}): FightEntityData {
  const attributes = { ...usual, ...wish } as Partial<Record<PropName, number>>;
  const one: FightEntityData = {
    objectId: ++lastId, isBoss: false, posId: 1, heroId: 1001, name: '', curRage: 0, rare: 6, breakLv: 0, grade: 1,
    model: '1001', camp: 1, career: 2, rageKill: 0, isMonster: false, ackMode: [1], commonSkillId: [1], rageSkillId: [],
    skillList: [], passiveSkill: [], extraPassskills: [], fashionNo: 0, isAssist: false, power: 1000,
    exclusiveGrade: -1, suppress: 0, ...wish, attribute: PROP_NAME.map((name) => attributes[name] ?? 0),
  };
  for (const name of PROP_NAME) delete (one as Wish)[name];
  return one;
}

export interface Field extends Partial<Omit<FightTeamData, 'teamA' | 'teamB'>>, Partial<Omit<BattleOptions, 'random'>> {
  a?: readonly Wish[];
  b?: readonly Wish[];
  seed?: number;
}

/** A battle that has just begun. Ids rise from 1: side A, side B, their assists. */
export function field({ a = [{}], b = [{}], seed = 7, ...more }: Field = {}): Battle {
  lastId = 0;
  const side = (list: readonly Wish[], isMonster: boolean) => {
    return list.map((wish, i) => fighter({ posId: i + 1, isMonster, ...wish }));
  };
  const data: FightTeamData = {
    mapId: '001', teamA: side(a, false), teamB: side(b, true), ownElfs: [], enemyElfs: [], ownMagics: [],
    enemyMagics: [], fpA: 0, fpB: 0, ...more,
  };
  const battle = new Battle(data, { random: new Random(seed), ...more });
  battle.onEntrance();
  battle.runFight();
  return battle;
}

/** Lets battle time pass. */
export function pass(battle: Battle, ms: number): void {
  const until = battle.steps + Math.round((ms * 60) / 1000);
  while (battle.steps < until && !battle.isEnd) battle.step();
}
