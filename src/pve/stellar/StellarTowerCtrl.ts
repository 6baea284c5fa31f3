import type { skycracktower } from '../../../build/types/messages';
import { InBattleWin } from '../../battle/curtain/InBattleWin';
import { BaseController } from '../../framework/event/BaseController';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { StellarTowerEvent } from './StellarTowerEvent';
import { StellarTowerModel } from './StellarTowerModel';

const EMPTY = { place_holder: 1 };
const FIGHT = 126;
const CURTAIN = 10;
const RESULT_FRAMES = 3;

/** The stellar tower: asks for its floors, its records and its quick fights. */
export class StellarTowerCtrl extends BaseController<StellarTowerModel> {
  constructor() {
    super(StellarTowerModel.ins());
    this.listen(2542, (outcome) => this.quickFought(outcome));
  }

  sendMainUI(): void {
    this.send(2077, EMPTY, (info) => this.model.mainUICB(info));
  }

  /** A battle that the player has fought is won, and he has seen its result. */
  returnFromFight(): void {
    this.send(2077, EMPTY, (info) => {
      this.model.mainUICB(info);
      this.model.dispatch(StellarTowerEvent.CLOSERESULTBLACK);
    });
  }

  sendGetRank(): void {
    this.send(2078, EMPTY, (ranks) => this.model.getRankCB(ranks));
  }

  sendGetRecord(floor: number, boss: number): void {
    this.send(2080, { floor, boss }, (records) => this.model.getRecordCB(records));
  }

  /** Is there a ranking? */
  sendRankStaust(): void {
    this.send(2085, EMPTY, (state) => this.model.rankStaustCB(state));
  }

  /** Switches quick fights on or off. */
  sendSelQuickFight(): void {
    this.send(2540, EMPTY, (reply) => this.model.selQuickFightCB(reply));
  }

  sendQuickFight(boss: number): void {
    // First, so that nothing can come before it.
    InBattleWin.show(CURTAIN);
    this.send(2541, { boss }, undefined, (code) => {
      InBattleWin.hide();
      Toast.popError(code);
    });
  }

  skyCrackTowerNextSkipBattleReq(boss: number): void {
    this.send(2544, { boss }, () => this.model.skyCrackTowerNextSkipBattle());
  }

  private quickFought(outcome: skycracktower.S2c_skip_battle_result) {
    this.model.skipBattleResultCB(outcome);
    // The outcome may come before the curtain has shut: then it opens when it has.
    InBattleWin.whenOver(() => TimerMgr.ins().setDelayFrame(RESULT_FRAMES, this.showQuickFight, this, [outcome]));
  }

  private showQuickFight(outcome: skycracktower.S2c_skip_battle_result) {
    const { result, rinfo = [] } = outcome;
    Vopen('StellarTowerResultSkipFloatPanel', { type: FIGHT, resultData: { result, rinfo }, extData: outcome });
    this.sendMainUI();
  }
}
