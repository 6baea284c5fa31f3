import { frames, type Group } from '../../../engine';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { Vclose } from '../../../framework/view/ViewMgr';
import type { WindowName } from '../../../framework/view/windows';
import { RoleModel } from '../../../role/RoleModel';
import { FightCtrl } from '../../flow/FightCtrl';
import type { FightResult } from '../../flow/FightModel';
import type { Replay } from '../../flow/Mode';
import { mainTypeOf, modeOf } from '../../flow/modes';
import { WON } from '../../sim/fightTypes';
import type { BattleRecord } from '../../sim/record/FightRecord';
import type { BaseFightUI } from '../hud/BaseFightUI';
import { FightRecordQueueUIView } from './FightRecordQueueUIView';
import { PVEFightRecordView } from './PVEFightRecordView';

const LOST = 0;
/** So long the winners stand before the next battle begins. */
const REST = 1000;
const LOOK = 500;
/** What has not come by then is passed over. */
export const LONGEST = 15_000;
/** So often it looks whether the mode has said how the match has ended. */
const LOOKS = 4;
/** Every window of battles hears it. */
const COMMON_EVENT = 'EVENT_NEXT_FIGHT_QUEUE';

/**
 * Battles of several teams that the server has fought: the player watches one after the other, until it is decided, and
 * gets one result; who has watched a match of others gets none. They have arrived already, or are fetched by their ids.
 * Modes say which window shows the result, and how it is decided.
 */
export class QueueRecordView extends PVEFightRecordView {
  static override readonly result: WindowName = 'BaseFightResult';
  /** Is all lost with one of them? Otherwise whoever wins most of them has won. */
  static readonly needsAll: boolean = false;
  /** Does the mode say by itself how it has ended, by `setFightResult` without an event? */
  static readonly isTold: boolean = false;
  /** Does the server choose who meets? Nobody can ask for the same match again, but to look at it. */
  static readonly isMatched: boolean = false;

  /** What the player has seen, and what came of it. */
  protected readonly seen: Replay[] = [];
  private readonly answers: FightResult[] = [];
  /** Those that have arrived; some may still be missing. */
  private queue: readonly (Replay | undefined)[] = [];
  /** The place of the first battle, of the one that is shown, and of the one that is sought. */
  private first = 0;
  private place = 0;
  private sought = 0;
  /** What this battle brings is asked; the next one is sought; the result is known. */
  private isAsking = false;
  protected isSeeking = false;
  private isDone = false;
  private looks = 0;
  /** It begins in a moment. */
  private next: Replay | undefined;

  constructor(parent: Group | null, record: Replay) {
    super(parent, record);
    this.startWith(record);
  }

  override initData(): void {
    super.initData();
    const { event } = modeOf(this.getFightType()).record ?? {};
    if (event && event !== COMMON_EVENT) this._fightModel.onEv(event, this.hear, this);
  }

  protected override setFightUI(): BaseFightUI {
    return new FightRecordQueueUIView(this, this._extParams);
  }

  /** That of the first team. */
  override getFightType(): number {
    return mainTypeOf(super.getFightType());
  }

  protected override get round(): number {
    return this.teams > 1 ? this.seen.length : 0;
  }

  /** So many battles are known of. */
  get teams(): number {
    return this.fids.length || Math.max(this.queue.length, this.place + (this._recordData.next ? 2 : 1)) - this.first;
  }

  /** The records that the server has sent for this match. */
  protected arrived(): readonly (Replay | undefined)[] {
    return this._fightModel.getQueueRp(this.getFightType());
  }

  /** The battles whose records must be fetched. */
  private get fids(): readonly string[] {
    const { fids, battleResult } = this._extParams;
    return this._fightModel.checkFids(fids ?? battleResult?.result?.fids ?? []);
  }

  /** The ids of those that the player has seen. */
  getFids(): string[] {
    return this.seen.map(({ fid }) => fid);
  }

  override getUpLoadRecord(): readonly BattleRecord[] {
    return this.seen;
  }

  /** On whose side the player stands; on neither in a match of others. Where no names are given, he has challenged. */
  protected get side(): 'A' | 'B' | undefined {
    const { teamAExtData, teamBExtData } = this.seen[0] ?? this._recordData;
    if (!teamAExtData && !teamBExtData) return 'A';
    if (RoleModel.checkSelfUid(teamAExtData?.uid)) return 'A';
    return RoleModel.checkSelfUid(teamBExtData?.uid) ? 'B' : undefined;
  }

  /** What it is for the player that the challenger has won, or has not. */
  private resultOf(isWinA: boolean): number {
    return isWinA === (this.side !== 'B') ? WON : LOST;
  }

  // The first of them

  private startWith(record: Replay) {
    const arrived = this.arrived(), isKept = arrived.includes(record);
    this.queue = isKept ? arrived : [];
    this.first = Math.max(0, arrived.indexOf(record));
    this.place = isKept ? this.first : Math.max(0, this.fids.indexOf(record.fid));
    this.answers.length = 0;
    this.seen.splice(0, this.seen.length, record);
    this.isSeeking = this.isAsking = this.isDone = false;
    this.looks = 0;
    this.next = undefined;
  }

  /** A record was sent to this window: the one that it seeks, or the first of others. */
  protected hear(record: Replay | undefined): void {
    if (!record || mainTypeOf(record.fightType) !== this.getFightType()) return;
    if (this.isSeeking) return this.announceNext(record);
    // It was passed over.
    if (!this.isDone && this.fids.includes(record.fid)) return;
    this.stopWaiting();
    this._extParams = record.extParams ?? {};
    this.startWith(record);
    this._UILayer.resetResImg();
    this.nextFight(record);
  }

  override nextFightQueue4CutOut(next: unknown): void {
    this.hear(next as Replay | undefined);
  }

  // The end of one

  protected override endConfirm(): void {
    const { fid, fightType } = this._recordData, known = this._fightModel.getFightResult(fightType);
    this.isAsking = true;
    if (known?.fid === fid) this.takeAnswer(known);
    else if (!this.queue.length || !this.side) this.passOver();
    else {
      TimerMgr.ins().delayTimer(LONGEST, this.passOver, this);
      FightCtrl.ins().requestServerBattleFinish(fid, 1, () => this.passOver());
    }
  }

  protected override onFightResult(): void {
    const answer = this._fightModel.getFightResult(this._recordData.fightType);
    if (answer?.fid === this._recordData.fid) this.takeAnswer(answer);
  }

  /** Nobody says what it brings. */
  private passOver() {
    const { fid, isWinA } = this._recordData;
    this.takeAnswer({ fid, result: this.resultOf(isWinA) });
  }

  private takeAnswer(answer: FightResult) {
    if (!this.isAsking || this.isClosed) return;
    this.stopWaiting();
    this.answers.push(answer);
    this._UILayer.refResImg(this.seen.length, !!this.resultOf(this._recordData.isWinA));
    if (this.isDecided) this.conclude();
    else this.seek();
  }

  /** Can the player give it up, and begin anew? */
  get mayFightAgain(): boolean {
    const [asked] = FightCtrl.ins().getParams(this.getFightType()) ?? [];
    return !this.mode.isMatched || asked?.fid === this.seen[0]?.fid;
  }

  /** Those of the challenger. */
  private get wins(): number {
    return this.seen.filter(({ isWinA }) => isWinA).length;
  }

  private get mode() {
    return this.constructor as typeof QueueRecordView;
  }

  protected get isDecided(): boolean {
    const { wins, seen: { length }, teams } = this;
    return this.mode.needsAll ? wins < length : Math.max(wins, length - wins) > teams / 2;
  }

  // The next one

  protected seek(): void {
    this.sought = (this.isSeeking ? this.sought : this.place) + 1;
    const fid = this.fids[this.sought];
    this.isSeeking = true;
    if (fid) FightCtrl.ins().requestPveRecord(fid, this.getFightType());
    TimerMgr.ins().delayTimer(LONGEST, this.seek, this);
    this.look();
  }

  private look() {
    const record = this.queue[this.sought];
    if (record) this.announceNext(record);
    else if (this.sought >= this.first + this.teams) this.conclude();
    else TimerMgr.ins().delayTimer(LOOK, this.look, this);
  }

  private announceNext(record: Replay) {
    this.stopWaiting();
    this.next = record;
    TimerMgr.ins().delayTimer(REST, this.beginNext, this);
  }

  private beginNext() {
    const { next } = this;
    if (!next) return;
    this.stopWaiting();
    this.next = undefined;
    this.place = this.sought;
    this.seen.push(next);
    this.nextFight(next);
  }

  /** Between two battles it is the next one that the player wants to skip. */
  override isRecordDoneWhenSkip(): boolean {
    this.beginNext();
    return super.isRecordDoneWhenSkip();
  }

  private stopWaiting() {
    const timers = TimerMgr.ins();
    for (const method of [this.passOver, this.seek, this.look, this.beginNext, this.conclude]) timers.remove(method, this);
    this.isAsking = this.isSeeking = false;
  }

  // The result of all

  /** Shows the result, once it is there. */
  protected conclude(): void {
    this.stopWaiting();
    this.isDone = true;
    const { side, mode } = this;
    // It may be on its way.
    if (side && mode.isTold && !this.told && this.looks++ < LOOKS) return TimerMgr.ins().delayTimer(LOOK, this.conclude, this);
    this.fightResult = this.conclusion();
    // What follows in this window begins anew.
    if (this.queue.length) this._fightModel.cleanQueueRp(this.getFightType());
    if (side) super.onFightResult();
    // The frame that runs may still draw it.
    else frames.nextFrame(() => Vclose(this));
  }

  protected get told(): FightResult | undefined {
    return this._fightModel.getMatchResult(this.getFightType());
  }

  /** What the mode has said, or what all battles have brought together. */
  protected conclusion(): FightResult {
    const { answers, wins, seen: { length }, mode } = this, isWon = mode.needsAll ? wins === length : wins > length / 2;
    const known = mode.isTold ? this.told : this._extParams['battleResult'] && this._fightModel.getFightResult(this.getFightType());
    return known ?? { ...answers.at(-1), result: this.resultOf(isWon), rinfo: answers.flatMap((one) => one['rinfo'] ?? []) };
  }

  protected override outcome() {
    return { ...super.outcome(), fids: this.getFids() };
  }
}
