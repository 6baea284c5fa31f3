import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { BaseController } from '../../framework/event/BaseController';
import { Toast } from '../../ui/toast/Toast';
import { StarArenaHelper } from './StarArenaHelper';
import { StarArenaModel } from './StarArenaModel';

/** How long the curtain stays before a battle, in seconds. */
const CURTAIN = { least: 2, most: 8 } as const;

/** Asks for the star arena, where three teams fight at once. */
export class StarArenaCtrl extends BaseController<StarArenaModel> {
  constructor() {
    super(StarArenaModel.ins());
    this.listen(4866, (result) => this.model.postResult(result));
  }

  sendMainUIMsg(): void {
    this.send(4860, {}, (main) => this.model.postMainUI(main));
  }

  /** Both sides of a challenge, for the line-up screen. */
  sendDisplayMsg(uid: string): void {
    this.send(4861, { uid }, (display) => this.model.postDisplay(display));
  }

  /** The battles come by themselves. */
  sendStartBattleMsg(uid: string): void {
    const { model } = this, params = { isCountDown: false, endConfirm: 1 };
    model.beginMatch();
    FightCtrl.ins().setParams(StarArenaHelper.fightTypes, [params]);
    InBattleWin2.show(CURTAIN.least, CURTAIN.most);
    this.send(4862, { uid }, (main) => model.postMainUI(main), (code) => {
      Toast.popError(code);
      InBattleWin2.hide();
    });
  }

  sendSetHideMsg(hide: readonly number[]): void {
    this.send(4863, { hide: [...hide] }, (reply) => this.model.postHide(reply));
  }

  sendRecordsMsg(): void {
    this.send(4864, {}, (records) => this.model.postRecords(records));
  }

  sendRankMsg(): void {
    this.send(4865, {}, (ranks) => this.model.postRank(ranks));
  }
}
