import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import { onNews } from '../../framework/event/onNews';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Toast } from '../../ui/toast/Toast';
import { ArenaModel } from './ArenaModel';

/** How long the curtain stays before the result of a skipped battle, in seconds. */
const CURTAIN = { least: 2, most: 8 } as const;

/** The arena of the player's server. */
export class ArenaCtrl extends BaseController<ArenaModel> {
  constructor() {
    super(ArenaModel.ins());
    this.listen(625, (list) => this.model.postChallenge(list));
    this.listen(624, (result) => this.model.skipFightSuc(result));
    this.listen(2295, ({ win_battle_cnt }) => this.model.setWinCnt(win_battle_cnt));
    onNews(GameSceneModel.ins().newDay, this.beginDay, this);
  }

  /** There are challenges for nothing again, and with a new week no box is open any more. */
  private beginDay() {
    if (ActivateUtils.checkIsOpen(Func.ARENA)) this.sendChallengeMsg();
  }

  sendEnter(): void {
    this.send(184, {}, (info) => this.model.postEnter(info));
  }

  /** Asks for the opponents; `refresh` wants others, and tells the player when they are there. */
  sendChallengeMsg(refresh = false): void {
    this.send(182, {}, (list) => {
      if (refresh) Toast.popTip(Lang.REFRESH_SUCCESS);
      this.model.postChallenge(list);
    });
  }

  sendRankMsg(): void {
    this.send(185, {}, (ranks) => this.model.postRank(ranks));
  }

  sendReportMsg(): void {
    this.send(186, {}, (records) => this.model.postReport(records));
  }

  sendGetBoxMsg(box_no: number): void {
    this.send(623, { box_no }, (boxes) => this.model.postBox(boxes));
  }

  /** 0 skips battles from now on, 1 shows them. */
  sendSkipMsg(type: number): void {
    this.send(627, { type }, (reply) => this.model.skipSuc(reply));
  }

  /** Fights without showing it: the result comes by itself. */
  sendSkipFightMsg(uid: string): void {
    this.model.isCutOut = false;
    InBattleWin2.show(CURTAIN.least, CURTAIN.most);
    this.send(626, { uid }, undefined, (code) => {
      Toast.popError(code);
      InBattleWin2.hide();
    });
  }

  /** Asks for the contest that runs, or comes next. */
  jingJiDisPlayPreviewReq(): void {
    this.send(2293, {}, (info) => this.model.jingJiDisPlayPreview(info));
  }
}
