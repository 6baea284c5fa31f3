import type { battle } from '../../../build/types/messages';
import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { Log } from '../../framework/util/Log';
import { Vclose, Vmgr } from '../../framework/view/ViewMgr';
import type { WindowName } from '../../framework/view/windows';
import { Toast } from '../../ui/toast/Toast';
import { InBattleWin2 } from '../curtain/InBattleWin2';
import { FightType } from '../sim/fightTypes';
import { BlobCompress } from '../sim/record/BlobCompress';
import type { BattleRecord } from '../sim/record/FightRecord';
import { arrived } from './arrived';
import { curtain } from './curtain';
import { FightOpening } from './FightOpening';
import type { Shown, Start, Way } from './Mode';
import { modeOf } from './modes';
import { isCutOut, tell } from './pieces';

/** The result of a battle that the server has seen go another way. */
const DIFFERS = 2;

/** A battle that has arrived. */
interface Begun {
  readonly fid: string;
}

/** How a battle ended, as its window tells it. */
export interface Finish {
  fid: string;
  fightType: number;
  /** 1 won, 0 lost. */
  result: number;
  /** Battle seconds, rounded up. */
  battleTime: number;
  totalHurt: number;
  stateInfo: string;
  /** What the server needs to fight the battle again. */
  checkData: Uint8Array | undefined;
  report: BattleRecord | undefined;
  cheatData: string;
}

/** Battles that the client fights: shows them when they start, and tells the server how they ended. */
export class FightStarts extends FightOpening {
  constructor() {
    super();
    this.listen(104, (start) => this.onFightStart(start));
    this.listen(1269, (queue) => this.onQueueFightStart(queue));
    this.listen(1959, (start) => this.onFightNotArrayStart(start));
    this.listen(722, (result) => this.pushArenaResult(result));
    this.listen(869, (result) => this.model.serResult(result));
    this.listen(876, () => {});
    this.listen(2399, (result) => this.handleSeverResult(result, FightType.WORLD_TEAM));
    this.listen(2614, (result) => this.serClubFightResult(result));
    this.listen(1247, (result) => this.startOreFinish(result));
    this.listen(1588, (result) => this.startOreFinish(result));
  }

  // The start

  onFightStart(start: Start): void {
    this.begin(arrived(start));
  }

  private begin(start: Start) {
    const { battle_type: type, owarlist, tscore, sscore } = start, display = this.getDisplay(type);
    this.model.owarlist = owarlist;
    if (display && !Array.isArray(display)) {
      if (tscore) display.tscore = tscore;
      if (sscore) display.sscore = sscore;
    }
    this.show(modeOf(type).start, start, 'FightView');
  }

  onFightNotArrayStart({ sinfo, dinfo, ext_data }: battle.S2c_not_display_start): void {
    if (ext_data && sinfo.battle_type === FightType.GOD_COME) tell('GodComeModel', { mainViewInfo: parsed(ext_data) });
    if (dinfo) this.setDisplay(sinfo.battle_type, dinfo);
    this.onFightStart(sinfo);
  }

  onQueueFightStart({ sinfo = [] }: Partial<battle.S2c_start_queue>): void {
    const type = sinfo[0]?.battle_type;
    if (type !== undefined) this.show(modeOf(type).queue ?? 'QueueFightView', sinfo.map(arrived), 'FightView');
  }

  /** Opens the window for what has arrived; `base` is what that kind of window is. */
  protected show<T extends Begun | readonly Begun[]>(way: Way<T> | undefined, it: T, base: WindowName): void {
    const begun = ([] as Begun[]).concat(it).map(({ fid }) => fid);
    this.unbegun = this.unbegun?.filter(({ fid }) => !begun.includes(fid));
    const found = typeof way === 'function' ? way(it, this.whole) : way;
    if (!found) return;
    const shown: Shown = typeof found === 'string' ? { view: found } : found;
    const { view, args = [it], replaces, closes = [], curtain: waits } = shown;
    const open = async () => {
      if (replaces && Vmgr.getView(replaces)) Vmgr.reopen(replaces, view, ...args);
      else {
        // One that the client fights keeps its window to itself: it would go on, and the next never begin.
        if (base === 'FightView') Vclose(view);
        await Vmgr.openNamed(view, args);
      }
      for (const one of closes) Vclose(one);
    };
    if (waits) curtain.whenOver(open);
    else void open();
  }

  // The end

  /** Tells the server how a battle has ended. It answers with what the player gets. */
  requestBattleFinish(finish: Finish): void {
    const { fid, fightType, result, battleTime, totalHurt, stateInfo, checkData, report, cheatData } = finish;
    Log.trace_f(Log.LangLog[1057] ?? '', fightType);
    const body = {
      fid, result, battle_time: battleTime, total_hurt: totalHurt, resultmd5: '', stateinfo: stateInfo,
      cheatdata: cheatData, ...(checkData && { checkdata: checkData }),
    };
    const told = (code: number, answer?: battle.S2c_finish) => {
      this.onRequestBattleFinish(answer, code, fightType, report);
      if (!answer) this.model.dispatch('EVENT_FIGHT_REFUSED', fid);
    };
    this.send(102, body, (answer) => told(0, answer), told);
  }

  onRequestBattleFinish(answer: battle.S2c_finish | undefined, code: number, type: number, report: BattleRecord | undefined): void {
    Log.trace_f(`${Log.LangLog[1058] ?? ''}${code}`, type);
    if (code || !answer) {
      Toast.popError(code);
      modeOf(type).refused?.(code);
      return;
    }
    const { adventure, pass_boss_info: bosses, fid, result } = answer;
    if (adventure) call('MapAdventureModel.battleFinish', adventure);
    if (bosses?.length) call('RelicModel.setBossPass', bosses);
    this.model.setFightResult(answer, type);
    if (result === DIFFERS && report) void this.requestCheatReport(report, fid);
  }

  /** The server has seen another battle: it gets the record of ours. */
  async requestCheatReport(report: BattleRecord, fid: string): Promise<void> {
    this.send(1583, { fid, record: await BlobCompress.Compress(JSON.stringify(report)) });
  }

  requestFightRecordSave(fid: string, record: Uint8Array): void {
    this.send(444, { fid, record });
  }

  // Results that come of their own

  pushArenaResult(result: battle.S2c_serverfinish_confirm): void {
    const { battle_type: type } = result;
    this.model.setFightResult(result, type);
    // A skipped battle has its curtain over the window.
    const isHere = Vmgr.isTop('CadvarenaView') || Vmgr.isTop(InBattleWin2);
    if (type !== FightType.ADVENTURE_ARENA || !isHere || call('CadvarenaModel.is_act') !== 1) return;
    InBattleWin2.setCB(() => Vmgr.openNamed('CadvArenaResultFloatPanel', [{ type, resultData: result }]));
  }

  handleSeverResult(result: { result: number }, type: number): void {
    this.model.serResult(result);
    this.model.setFightResult(result, type, false);
  }

  startOreFinish(result: { result: number }): void {
    this.model.setFightResult(result, FightType.ORE_WAR, false);
  }

  serClubFightResult(result: { result: number; fids: string[] }): void {
    tell('GuildRelicModel', { fids: result.fids });
    this.model.setFightResult(result, FightType.RELIC_WAR, result.result !== 0);
  }

  // The next floor of a tower

  nextTowerFight(kind: number, lv: number): void {
    const type = this.getTowerFightType(kind)!, floor = { kind, lv }, refused = (code: number) => this.endTower(type, code);
    const isOfServer = isServerFloor(kind, lv);
    if (this.isQueueTower(kind, lv)) {
      // The server's battles come as its records.
      if (isOfServer) this.send(1317, floor, undefined, refused);
      else this.send(1317, floor, ({ sinfo = [] }) => this.climb(sinfo.map(arrived), type), refused);
    } else if (!isOfServer) this.send(847, floor, (start) => this.climb(arrived(start), type), refused);
    else {
      this.send(2537, floor, undefined, refused);
    }
  }

  /** Our own battle takes the place of the server's, or goes on in its window. */
  private climb(next: Start | Start[], type: number) {
    tell('TowerModel', { isUnder: false });
    const starts = [next].flat();
    if (Vmgr.getView('TowerFight2View')) {
      Vmgr.reopen('TowerFight2View', 'TowerFightView', starts, isCutOut('TowerFight2View'));
    } else if (Array.isArray(next)) this.model.nextFightQueue(next, type);
    else this.model.nextFight(next, type);
  }

  /** There is no next floor today, or none at all: the window of the last one is done. */
  private endTower(type: number, code: number) {
    Toast.popError(code);
    this.model.nextFight(undefined, type);
  }
}

/** The server fights the first of the high floors, and then one in so many. */
function isServerFloor(kind: number, floor: number): boolean {
  const { ClientBattleLv: first = Infinity, ServerBattleIntervalLv: step = Infinity } = Conf.TowerBattleBase[kind] ?? {};
  return floor === first || (floor > first && (floor - first) % step === 0);
}

/** What the server says of a mode; nothing where it is damaged. */
function parsed(json: string): unknown {
  try {
    return JSON.parse(json);
  } catch {
    return undefined;
  }
}
