import type { battle, clubrisk } from '../../../build/types/messages';
import { frames, guard } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { Log } from '../../framework/util/Log';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { clubMatchFightTypes, FightType } from '../sim/fightTypes';
import { BlobCompress } from '../sim/record/BlobCompress';
import type { BattleRecord } from '../sim/record/FightRecord';
import { curtain } from './curtain';
import { Section } from './FightModel';
import { FightStarts } from './FightStarts';
import type { Params, Replay } from './Mode';
import { modeOf } from './modes';
import { InBattleWin } from '../curtain/InBattleWin';
import { behindCurtain } from './pieces';

const FAILED = -1;
/** The foreign land is fought by three teams. */
const FOREIGN: readonly number[] = [FightType.FOREIGN_LAND, 58, 94];
/** Who confirms a battle that is seen to its end: 1 its window, 2 this controller, before it is seen. */
const SILENTLY = 2;
/** By fight type: the championship, its number, and its window. */
const matches = {
  8: { no: 1, view: 'ArenaPaiweiFightView' },
  9: { no: 2, view: 'ArenaChampionFightView' },
} as const;

/** What comes late is not shown to a player who has left the window from which he asked for it. */
function whileThere<T>(show: (found: T) => void): (found: T) => void {
  const window = Vmgr.getTop();
  return (found) => {
    if (!window || Vmgr.getView(window)) show(found);
  };
}

/** The one entrance to all battles: those that are fought, and here those that are watched. */
export class FightCtrl extends FightStarts {
  /** Records are unpacked one after the other: what came first is there first. */
  private unpacking = Promise.resolve();

  constructor() {
    super();
    this.listen(1586, (section) => this.onServerSectionRecord(section));
    this.listen(531, (finish) => this.onServerFightStart(finish));
    this.listen(1574, (queue) => this.onServerQueueFightStart(queue));
    this.listen(676, (report) => this.onPushReport(report));
    this.listen(959, (push) => this.serFigPush(push));
  }

  /** Hands on a record, with what the client adds to it. What is none is told, and `broken` called. */
  private unpack(packed: Uint8Array | undefined, more: Partial<Replay>, then: (replay: Replay) => void, broken?: () => void) {
    this.unpacking = this.unpacking.then(async () => {
      const record = packed && (await BlobCompress.Decompress(packed));
      if (record) guard(then, this, Object.assign(record, more) as Replay);
      else this.tellBroken(broken);
    });
  }

  private tellBroken(then?: () => void) {
    Toast.popTip(Lang.FIGHT_SERVER_REPORT_ERR);
    curtain.rise();
    then?.();
  }

  private firstParam(type: number) {
    return this.getParams(type)?.[0];
  }

  // Battles that the server fights

  /** A piece of a battle. With the first one its window opens, and fetches the others. */
  onServerSectionRecord({ fid, type, result, battle_type, record, next_type }: battle.S2c_sectionrecord): void {
    const isEnd = type === Section.LAST || type === Section.WHOLE, extParams = this.firstParam(battle_type);
    const broken = () => this.model.setSectionRecord({ fid, type: Section.BROKEN });
    if (isEnd && result === FAILED) return this.tellBroken(broken);
    const more = { fid, extParams, unDone: !isEnd, fightType: battle_type, ...(isEnd && { next: next_type === 1 }) };
    this.unpack(record, more, (replay) => {
      const isConfirmed = isEnd && extParams?.endConfirm === SILENTLY && !clubMatchFightTypes.includes(battle_type);
      if (isConfirmed) this.requestServerBattleFinish(fid, SILENTLY);
      if (type === Section.FIRST || type === Section.WHOLE) this.showSection(replay);
      else this.model.setSectionRecord({ fid, type }, replay);
    }, broken);
  }

  private showSection(replay: Replay) {
    const { keep, show } = modeOf(replay.fightType).section ?? {};
    if (keep) {
      const [type, place] = typeof keep === 'function' ? keep() : keep;
      this.model.saveQueueRp(type, replay, place);
    }
    this.show(show, replay, keep ? 'QueueRecordView' : 'PVEFightRecordView');
  }

  /** A whole battle. */
  onServerFightStart({ fid, result, battle_type, record }: battle.S2c_serverfinish): void {
    if (result === FAILED) return this.tellBroken();
    const more = { fid, extParams: this.firstParam(battle_type), fightType: battle_type };
    this.unpack(record, more, (replay) => this.show(modeOf(battle_type).whole, replay, 'PVEFightRecordView'));
  }

  /** The battles of several teams. */
  onServerQueueFightStart({ sfinfo = [] }: Partial<battle.S2c_serverfinish_queue>): void {
    const [first] = sfinfo, { model } = this;
    if (!first) return Log.warn(Log.LangLog[1056] ?? '');
    const { battle_type: type } = first, extParams = this.firstParam(type);
    model.cleanQueueRp(type);
    sfinfo.forEach(({ fid, battle_type: fightType, record }, i) => {
      this.unpack(record, { fid, extParams, fightType }, (replay) => {
        model.saveQueueRp(type, replay);
        if (i < sfinfo.length - 1 || !FOREIGN.includes(type)) return;
        const [opened] = model.getQueueRp(type);
        this.show(behindCurtain('ForeignQueueFightView', 'ArrayQueueView'), opened!, 'QueueRecordView');
      });
    });
  }

  /** The player has seen the battle, or will: the server says what he gets. `unsaid` is called where it says nothing. */
  requestServerBattleFinish(fid: string, confirmType = 1, unsaid?: () => void): void {
    this.send(546, { fid, confirmType }, (result) => {
      if (result.arenainfo?.place_holder) unsaid?.();
      else this.model.setFightResult(result, result.battle_type, confirmType === 1);
    }, (code) => {
      Toast.popError(code);
      unsaid?.();
    });
  }

  // Championships

  /** A match that is being fought: who looks at its table sees it. */
  onPushReport({ battle_type: fightType, record, rstate: state, round }: battle.S2c_push_serverrecord): void {
    if (frames.hidden) return;
    this.unpack(record, {}, (replay) => {
      if (!this.checkCanPlayReport(fightType) || Vmgr.getView('FightRecordView')) return;
      const { view } = matches[fightType as 8 | 9], args = [replay, [fightType, true, true], { state, round, fightType }];
      this.show({ view, args }, replay, 'FightRecordView');
    });
  }

  checkCanPlayReport(fightType: number): boolean {
    const match = matches[fightType as 8 | 9], table = Vmgr.getView('ChampionMatchView') as { type?: number; tabIndex?: number } | undefined;
    return !!match && table?.type === match.no && (table.tabIndex === 0 || table.tabIndex === 1);
  }

  // Battles of modes that are seen again

  /** Asks for the record of a battle, for the window of its fight type. */
  requestPveRecord(fid: string, type: number): void {
    this.send(115, { fid }, (answer) => this.onRequestPveRecord(answer, type));
  }

  startPveRecord(fid: string, type: number, params: Params): void {
    this.setParams(type, params);
    this.requestPveRecord(fid, type);
  }

  onRequestPveRecord({ fid, record }: battle.S2c_record, type: number): void {
    const fetched = modeOf(type).record;
    if (!fetched) return;
    this.unpack(record, { fid, extParams: this.firstParam(type), fightType: type }, (replay) => {
      const { event, closes = [] } = fetched, view = typeof fetched.view === 'function' ? fetched.view() : fetched.view;
      if (event && Vmgr.getView(view)) return this.model.dispatch(event, replay);
      this.show({ view, closes }, replay, 'PVEFightRecordView');
    });
  }

  startSkyPeakFight(result: { fids?: readonly string[] }, index = 0): void {
    const fid = result.fids?.slice(index).find(Boolean);
    if (!fid) return;
    this.model.setFightResult(result, FightType.SKY_PEAK);
    const battleResult = { result, firstFightData: fid };
    this.startPveRecord(fid, FightType.SKY_PEAK, [{ fid, hidePause: false, hideGoddess: false, isCountDown: true, battleResult }]);
  }

  /** The battles for a tower of a guild are over: they are seen one after the other. */
  serFigPush(push: Partial<clubrisk.S2c_Tower_Finish>): void {
    const fids = push.tower_finish?.map(({ fid }) => fid) ?? [], firFigDa = push.tower_finish?.shift();
    if (!firFigDa) return;
    this.model.setFightResult(push, FightType.GUILD_ADVENTURE);
    if (this.returnFightView(FightType.GUILD_ADVENTURE)) {
      Vclose('ArrayGuildAdvView');
      InBattleWin.hide();
      return;
    }
    const { fid } = firFigDa, battleResult = { result: push, firFigDa };
    this.openFight(FightType.GUILD_ADVENTURE, { fid, fids, hidePause: true, hideGoddess: true, isCountDown: false, battleResult });
  }

  // Statistics

  /** Shows who did how much in a battle; with `isFloat` over a small result window. */
  requestFightRecord(fid: string, countDown = false, isFloat = false): void {
    this.send(115, { fid }, this.showStatistics(countDown, isFloat));
  }

  /** The same for a battle that another server keeps. */
  reqCrossRecord(fid: string, server_id: number, countDown = false, isFloat = false): void {
    this.send(1237, { fid, server_id }, this.showStatistics(countDown, isFloat));
  }

  private showStatistics(countDown: boolean, isFloat: boolean) {
    const show = whileThere((record: Replay) => Vopen(isFloat ? 'StatisticsResultFloat' : 'StatisticsResult', record, false, countDown));
    return ({ record }: { record: Uint8Array }) => this.unpack(record, {}, show);
  }

  /** The same for several battles, from one of them on. The window asks for the others when they are chosen. */
  sendQueueRecord(fids: readonly string[], index: number, countDown = false): void {
    const ids = this.model.checkFids(fids), fid = ids[index];
    if (!fid) return;
    const show = whileThere((found: Replay) => {
      const records: (BattleRecord | undefined)[] = ids.map((_, i) => (i === index ? found : undefined));
      Vopen('StatisticsQueueResult', records, false, countDown, index, ids);
    });
    this.send(115, { fid }, ({ record }) => this.unpack(record, {}, show));
  }

  /** Shows the battle itself. */
  requestFightRecord2(fid: string, extra?: unknown): void {
    this.send(115, { fid }, ({ record }) => this.unpack(record, { fid }, (replay) => void Vmgr.openNamed('FightRecordView', [replay, extra])));
  }

  /** A row has asked the window of that key for its battle, or for several. */
  onRequestFightRecord({ fid, viewKey }: { fid: string | readonly string[]; viewKey: unknown }, key: unknown): void {
    if (viewKey !== key) return;
    if (typeof fid === 'string') this.requestFightRecord(fid, true);
    else this.sendQueueRecord(fid, 0, true);
  }
}
