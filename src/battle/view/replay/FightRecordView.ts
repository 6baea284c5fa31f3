import { frames, type Group } from '../../../engine';
import { TimerMgr } from '../../../framework/event/TimerMgr';
import { Vclose, Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { Lock } from '../../../main/bottom/MainBottomNavBar';
import { FightModel, type PendingSection, Section } from '../../flow/FightModel';
import type { Replay } from '../../flow/Mode';
import type { Battle } from '../../sim/Battle';
import type { StartRecord } from '../../sim/data/StartRecord';
import { FightCommand, type Watching } from '../../sim/record/FightCommand';
import type { BattleRecord } from '../../sim/record/FightRecord';
import { FightView } from '../FightView';
import type { BaseFightUI } from '../hud/BaseFightUI';
import { StartForm } from '../start/FightStartEffetcView';
import { FightRecordUIView } from './FightRecordUIView';

const POLL_MS = 500;
/** Matches that are watched while they are fought: all see them at one speed. */
const REPORT_SPEED = 2;

/** Of a match of the championship the type and whether it goes on; then nothing, and whether it is a battle seen again. */
export type ReplayOptions = readonly [reportType?: number, isFighting?: boolean, unread?: unknown, isReplay?: boolean];

/** A battle that has been fought: its record is played. What is still to come of it is waited for. */
export class FightRecordView extends FightView implements Watching {
  _recordData: Replay;
  readonly isReplay: boolean;
  protected readonly _reportType: number | undefined;
  protected readonly _isFighting: boolean;
  /** The bottom bar asks before it leads away. */
  protected readonly _isSetTouchType: boolean = true;
  protected readonly showLoadView: boolean = true;
  protected _command: FightCommand | null = null;
  /** All frames that are there have played, and more must come. */
  private _recordBreak = false;
  /** The player wants to see the end, which is not there yet. */
  private isSkipWaiting = false;

  constructor(parent: Group | null, record: BattleRecord, options?: ReplayOptions | null, start: StartRecord = {}) {
    super(parent, start, {});
    const [reportType, isFighting, , isReplay] = options ?? [];
    this._recordData = record as Replay;
    this._reportType = reportType;
    this._isFighting = !!isFighting;
    this.isReplay = !!isReplay;
  }

  override open(_record: BattleRecord, _options?: unknown): void {
    super.open();
  }

  override initData(): void {
    super.initData();
    if (this._isSetTouchType) Vmgr.getView('MainBottomNavBar')?.touchType(Lock.REPLAY, this);
  }

  /** All that there is to show stands in the record. */
  protected override displayOf() {
    return {};
  }

  protected override setFightUI(): BaseFightUI {
    return new FightRecordUIView(this);
  }

  protected override setFightData(): void {
    super.setFightData();
    this.updateFightUI();
    if (this._reportType) this._UILayer.setTimeScale(REPORT_SPEED);
  }

  /** The bar of the boss begins where the record says. */
  protected updateFightUI(): void {
    const { bossInfo } = this._recordData;
    if (bossInfo) this._UILayer.initGuildBossHead(bossInfo);
  }

  protected override initStartLayer(): void {
    const { enterAnim, nameA, nameB } = this._recordData;
    if (enterAnim) this._startEffLayer!.init(StartForm.NAMED, 0, nameA, nameB);
    else super.initStartLayer();
  }

  protected override makeBattle(): Battle {
    this._command?.stop();
    this._command = new FightCommand(this._recordData, this, this.port);
    this._recordBreak = this.isSkipWaiting = false;
    if (this._recordData.unDone) TimerMgr.ins().doTimer(POLL_MS, 0, this.collect, this);
    return this._command.battle;
  }

  protected override runFight(): void {
    super.runFight();
    this._command!.start();
  }

  getRecordData(): Replay {
    return this._recordData;
  }

  override getUpLoadRecord(): readonly BattleRecord[] {
    return [this._recordData];
  }

  /** Is it a match that is being fought right now? Nobody can run ahead of it. */
  get isLive(): boolean {
    return !!this._reportType && this._isFighting;
  }

  /** The battle is over, or the player has seen enough. */
  override onFightFinish(_result: number): void {
    this._command?.stop();
    // The frame that runs may still draw it.
    frames.nextFrame(() => Vclose(this));
  }

  override close(...args: unknown[]): void {
    super.close(...args);
    this._command?.stop();
    TimerMgr.ins().removeAll(this);
    Vclose('FightRecordLoadView');
    FightModel.ins().getSectionRecord(this._recordData.fid);
    if (!this.getFightType()) FightModel.ins().fightRecordFinish(this._recordData.fightType);
    if (this._isSetTouchType) Vmgr.getView('MainBottomNavBar')?.touchType(Lock.FREE);
  }

  // Sections that are still to come

  /** Whether more must come. The statistics are those of the whole record. */
  override isUnDoneReport(): boolean {
    const { _recordData: record, battle } = this;
    if (!record.unDone) battle?.stat.setRecordStae(record);
    return !!record.unDone;
  }

  confirmRecordFinish(): boolean {
    if (!this.isUnDoneReport()) return true;
    if (this._recordBreak) return false;
    this._recordBreak = true;
    this.collect();
    if (this._recordBreak) this.showWaiting('fight2');
    return false;
  }

  /** Whether the end is there. Where it is not, the player waits for it, and the battle is skipped then. */
  isRecordDoneWhenSkip(): boolean {
    if (!this.isUnDoneReport()) return true;
    this.isSkipWaiting = true;
    this.battle.command({ do: 'pause' });
    this.showWaiting('fight');
    this.collect();
    return false;
  }

  private showWaiting(what: 'fight' | 'fight2') {
    if (this.showLoadView) Vopen('FightRecordLoadView', what, () => Vclose(this));
  }

  /** Takes what has come since the last time. */
  private collect() {
    const sections = FightModel.ins().getSectionRecord(this._recordData.fid);
    if (!sections.length) return;
    if (sections.some(({ type }) => type === Section.BROKEN)) return Vclose(this);
    this.setSectionRecord(sections);
    if (!this._recordData.unDone) TimerMgr.ins().remove(this.collect, this);
    if (this.isSkipWaiting) return this.checkRecordDoneWhenSkip();
    this._recordBreak = false;
    Vclose('FightRecordLoadView');
  }

  setSectionRecord(sections: readonly PendingSection[]): void {
    const { _recordData: record } = this;
    for (const { type, record: section } of sections) {
      if (!section || (type !== Section.MIDDLE && type !== Section.LAST)) continue;
      for (const entry of section.cmd) record.cmd.push(entry);
      if (type !== Section.LAST) continue;
      const { isWinA, stat, next } = section;
      Object.assign(record, { isWinA, stat, next, unDone: false });
    }
  }

  private checkRecordDoneWhenSkip() {
    if (this.isUnDoneReport()) return;
    this.isSkipWaiting = false;
    Vclose('FightRecordLoadView');
    this.onFightFinish(0);
  }
}
