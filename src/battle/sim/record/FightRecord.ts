import type { Battle } from '../Battle';
import type { FightElfData, FightEntityData, FightMagicData, FightTeamData } from '../data/FightTeamData';
import type { FightStat, StatRow } from '../FightStat';
import { eActType } from './eActType';
import { type Act, type FrameEntry, FrameRecord } from './FrameRecord';

const VERSION = 1;

/** A battle as it is stored and sent: all that a replay needs. */
export interface BattleRecord {
  v: number;
  fpA: number;
  fpB: number;
  /** The battle's time limit in milliseconds. */
  time: number;
  fightType: number;
  isWinA: boolean;
  nameA: string | undefined;
  nameB: string | undefined;
  teamA: FightEntityData[];
  teamB: FightEntityData[];
  assistA: (FightEntityData | null)[] | undefined;
  assistB: (FightEntityData | null)[] | undefined;
  ownElfs: FightElfData[];
  enemyElfs: FightElfData[];
  ownMagics: FightMagicData[];
  enemyMagics: FightMagicData[];
  mapId: string;
  cmd: FrameEntry[];
  isBoss: boolean;
  extraList: number[];
  bossInfo?: unknown;
  /** Before it both sides are named. */
  enterAnim?: unknown;
  /** The object id of each short key. */
  s2lMap: Record<string, string>;
  isManual: boolean;
  stat: Record<StatList, StatRow[]>;
}

export const STAT_LISTS = [
  'teamA', 'teamB', 'assistA', 'assistB', 'ownElfs', 'enemyElfs', 'ownMagics', 'enemyMagics',
] as const;
export type StatList = (typeof STAT_LISTS)[number];

/**
 * Writes the record of a battle. Each method writes one action into the running frame; before `init` nothing is
 * written, so a replay records nothing. Fighters are given by object id and stand in the record under a short key.
 */
export class FightRecord {
  private readonly frame = new FrameRecord();
  private readonly keys = new Map<string, string>();
  private record: BattleRecord | null = null;

  constructor(private readonly battle: Battle) {}

  /** Begins a record. */
  init(data: FightTeamData, isBoss = false): void {
    const s2lMap: Record<string, string> = {};
    this.keys.clear();
    const name = (isAssist: boolean, one: FightEntityData) => {
      const key = getShortKey(isAssist, one.isMonster, one.posId, one.twin);
      s2lMap[key] = `${one.objectId}`;
      this.keys.set(`${one.objectId}`, key);
    };
    for (const one of [...data.teamA, ...data.teamB]) name(false, one);
    for (const one of [...(data.assistA ?? []), ...(data.assistB ?? [])]) if (one) name(true, one);
    const { battle } = this;
    this.record = {
      v: VERSION,
      fpA: data.fpA,
      fpB: data.fpB,
      time: battle.allTime,
      fightType: battle.fightType,
      isWinA: false,
      nameA: data.nameA,
      nameB: data.nameB,
      teamA: data.teamA,
      teamB: data.teamB,
      assistA: data.assistA,
      assistB: data.assistB,
      ownElfs: data.ownElfs,
      enemyElfs: data.enemyElfs,
      ownMagics: data.ownMagics,
      enemyMagics: data.enemyMagics,
      mapId: data.mapId,
      cmd: [],
      isBoss,
      extraList: data.extraList ?? [],
      s2lMap,
      isManual: !battle.isAuto,
      stat: Object.fromEntries(STAT_LISTS.map((name) => [name, []])) as unknown as BattleRecord['stat'],
    };
    this.frame.clear();
  }

  /** Forgets what the walk onto the field wrote: it may have been skipped. */
  onRunFight(): void {
    if (this.record) this.record.isManual = !this.battle.isAuto;
    this.frame.clear();
  }

  /** Ends a frame. */
  onEventFrame(): void {
    const entry = this.record && this.frame.getData(Math.floor(this.battle._duringTime));
    if (!entry) return;
    this.record!.cmd.push(entry);
    this.frame.clear();
  }

  /** The short key of a fighter; its id when it has none. */
  getShortKey(objectId: string): string {
    return this.keys.get(objectId) ?? objectId;
  }

  setBossHPInfo(info: unknown): void {
    if (this.record) this.record.bossInfo = info;
  }

  /** The record itself, with outcome and statistics; undefined when none was begun. */
  createReport(isWinA: boolean, stat: FightStat = this.battle.stat): BattleRecord | undefined {
    if (!this.record) return undefined;
    this.record.isWinA = isWinA;
    this.record.stat = stat.lists();
    return this.record;
  }

  private add(act: Act) {
    if (this.record) this.frame.setActData(act);
  }

  setActDataState(e: string, state: number, args: readonly unknown[]): void {
    const key = this.getShortKey(e);
    this.add(args.length ? [eActType.STATE, key, state, args] : [eActType.STATE, key, state]);
  }

  setActDataMove(e: string, x: number, y: number): void {
    this.add([eActType.MOVE, this.getShortKey(e), Math.floor(x), Math.floor(y)]);
  }

  setActDataHP(e: string, hp: number, shield: number, maxHp: number): void {
    this.add([eActType.HP, this.getShortKey(e), hp, shield, maxHp]);
  }

  setActDataRage(e: string, change: number): void {
    this.add([eActType.RAGE, this.getShortKey(e), change]);
  }

  setActDataPause(isPaused: boolean): void {
    this.add([eActType.PAUSE, isPaused]);
  }

  setActDataMask(on: boolean, e: string, hide: boolean): void {
    this.add([eActType.MASK, on, this.getShortKey(e), hide]);
  }

  setActDataFlowHP(
    isFlipped: boolean, isInterval: boolean, isCrit: boolean, isParry: boolean, value: number, e: string,
    isMagic: boolean, isElf: boolean, isShared: boolean,
  ): void {
    const key = this.getShortKey(e);
    this.add([eActType.FLOWHP, isFlipped, isInterval, isCrit, isParry, value, key, isMagic, isElf, isShared]);
  }

  setActDataFlowMSG(kind: number, value: number, e: string): void {
    this.add([eActType.FLOWMSG, kind, value, this.getShortKey(e)]);
  }

  setActDataFShake(e: string, on: boolean): void {
    this.add([eActType.FSHAKE, this.getShortKey(e), on]);
  }

  setActDataSkill(e: string, skillId: number, skillType: number): void {
    this.add([eActType.SKILL, this.getShortKey(e), skillId, skillType]);
  }

  /** A buff added by its giver, or removed: then the giver is empty. */
  setActDataBuff(e: string, originator: string, buffId: number, isAdded: boolean): void {
    this.add([eActType.BUFF, this.getShortKey(e), originator && this.getShortKey(originator), buffId, isAdded]);
  }

  setActDataShake(kind: number): void {
    this.add([eActType.SHAKE, kind]);
  }

  /** Kind 1: the body faces left or not. */
  setActDataBody(e: string, kind: number, value: boolean): void {
    this.add([eActType.BODY, this.getShortKey(e), kind, value]);
  }

  setActDataStop(e: string, action: string): void {
    this.add([eActType.STOP, this.getShortKey(e), action]);
  }

  /** Stage 0 the outcome is known, 1 the last skill is over. */
  setActDataEnd(stage: number): void {
    this.add([eActType.END, stage]);
  }

  setActDataSound(model: number, fashionNo: number, skillType: number): void {
    this.add([eActType.SOUND, model, fashionNo, skillType]);
  }

  setActDataVoice(model: number, fashionNo: number, e: string): void {
    this.add([eActType.VOICE, model, fashionNo, this.getShortKey(e)]);
  }

  setActDataRelive(e: string, reliver: string, hp1: number, hp2: number): void {
    this.add([eActType.RELIVE, this.getShortKey(e), this.getShortKey(reliver), hp1, hp2]);
  }

  setActDataAssist(isSideB: boolean, posId: number, e: string): void {
    this.add([eActType.ASSIST, isSideB, posId, e]);
  }

  setActDataTime(seconds: number): void {
    this.add([eActType.TIME, seconds]);
  }

  setActDataGodRage(value: number): void {
    this.add([eActType.GODRAGE, value]);
  }

  setActDataJump(e: string, target: string, args: readonly number[]): void {
    this.add([eActType.JUMP, this.getShortKey(e), this.getShortKey(target), args]);
  }

  setActDataSpeed(e: string, speed: number): void {
    this.add([eActType.SPEED, this.getShortKey(e), speed]);
  }

  setActDataAuto(on: boolean): void {
    this.add([eActType.AUTO, on]);
  }

  setActDataMagicEff(isSideB: boolean, isStarted: boolean): void {
    this.add([eActType.EFF_MAGIC, isSideB, isStarted]);
  }

  setHitPointCnt(e: string, count: number): void {
    this.add([eActType.HITPOINT, e, count]);
  }

  setBossHurt(total: number): void {
    this.add([eActType.BOSS_HURT, total]);
  }

  setEnemyHurt(total: number): void {
    this.add([eActType.ALL_HURT, 1, total]);
  }

  /** An effect of a show configuration: kind 1 of the cast, 0 of a hit, 2 on those that the `Fx` reach. */
  setSkillEffData(
    e: string, skillId: number, kind: number, index: number, targets: readonly string[], event: string, isRage: boolean,
  ): void {
    const keys = targets.map((id) => this.getShortKey(id));
    this.add([eActType.EFF_SKILL, this.getShortKey(e), skillId, kind, index, keys, event, null, isRage]);
  }

  /** Kind 1: a burst. */
  setComEffData(e: string, name: string, kind: number): void {
    this.add([eActType.EFF_COMMON, this.getShortKey(e), name, kind]);
  }

  /** The effect of a buff is shown, shown with a count, or removed; or that of a passive, with its originator. */
  setBuffEffData(
    e: string, buffId: number, name: string,
    more: { count?: number; removed?: boolean; passive?: boolean; fashionNo?: number; originator?: string },
  ): void {
    const { count = null, removed = null, passive = null, fashionNo = null, originator = null } = more;
    const key = this.getShortKey(e);
    this.add([eActType.EFF_BUFF, key, buffId, name, count, removed, passive, fashionNo, originator]);
  }

  setActDataAttriBute(e: string, index: number, value: number): void {
    this.add([eActType.ATTRIBUTE, this.getShortKey(e), index, value]);
  }

  setActDataFlyUp(e: string, args: readonly unknown[]): void {
    this.add([eActType.FLYUP, this.getShortKey(e), args]);
  }

  setBuffEffVisible(e: string, buffId: number, isVisible: boolean): void {
    this.add([eActType.BUFFEff, this.getShortKey(e), buffId, isVisible]);
  }

  setBuffIdList(e: string, ids: readonly number[]): void {
    this.add([eActType.BUFFLIST, this.getShortKey(e), ids]);
  }

  setElfFire(isSideB: boolean, change: number): void {
    this.add([eActType.ELFFIR, isSideB, change]);
  }

  setMagicFire(isSideB: boolean, value: number): void {
    this.add([eActType.MAGICFIRE, isSideB, value]);
  }
}

/** Unique in a battle, and no object id: "a30", or "xa60" for an assist. */
export function getShortKey(isAssist: boolean, isMonster: boolean, posId: number, twin = 0): string {
  return `${isAssist ? 'x' : ''}${isMonster ? 'b' : 'a'}${posId}${twin}`;
}
