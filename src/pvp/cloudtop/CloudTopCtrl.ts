import type { battle } from '../../../build/types/messages';
import { InBattleWin2 } from '../../battle/curtain/InBattleWin2';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { Lang } from '../../framework/config/Lang';
import { BaseController } from '../../framework/event/BaseController';
import type { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { openDefence } from '../platform/openDefence';
import { CLOUD_FIGHT, CloudTopModel } from './CloudTopModel';

/** Asks for the ladder of the cloud top. */
export class CloudTopCtrl extends BaseController<CloudTopModel> {
  constructor() {
    super(CloudTopModel.ins());
    this.listen(2750, (result) => {
      this.model.setFinish(result);
      this.sendCloudMatchUi();
    });
  }

  /** The player has come into the world of the contests, and left it. */
  sendEnterCloudTop(): void {
    this.send(2751, {});
  }

  sendLeaveCloudTop(): void {
    this.send(2752, {});
  }

  sendSomeCloudInfo(): void {
    this.send(2756, {}, (info) => this.model.postCloudInfoBack(info));
  }

  sendCloudMatchUi(): void {
    this.send(2745, {}, (ladder) => this.model.postCloudMatchUi(ladder));
  }

  /** Asks for others on the ladder. */
  sendRefRankInfo(): void {
    this.send(2749, {}, (ladder) => this.model.postRefList(ladder));
  }

  /** Opens the line-up that defends the player's place. */
  sendDefArray(asker: BaseView): void {
    openDefence(asker, CLOUD_FIGHT, 'CloudTopArrayView');
  }

  /** Its window opens with the answer. */
  sendCloudTopFightRecord(type: number): void {
    this.send(2748, { type }, (records) => void Vopen('CloudTopRecordView', records));
  }

  /** Opens the line-up against who holds that place. */
  sendCloudTopBattlePreview(rank: number): void {
    const fights = FightCtrl.ins();
    if (fights.returnFightView(CLOUD_FIGHT)) return;
    this.send(2746, { rank }, (display) => fights.onRequestDisplay(display, rank), (code) => this.refused(code));
  }

  /** Whoever cannot be challenged may stand elsewhere by now. */
  private refused(code: number) {
    Toast.popError(code);
    this.sendCloudMatchUi();
  }

  /** The battle comes by itself, behind the curtain. */
  sendCloudTopBattle(rank: number, owarlist: battle.unit[], assist_id?: number): void {
    InBattleWin2.show();
    this.send(2753, { rank, owarlist, ...(assist_id && { assist_id }) }, undefined, (code) => {
      InBattleWin2.hide();
      this.refused(code);
    });
  }

  sendCloudBuyCnt(cnt: number): void {
    this.send(2754, { cnt }, (counts) => {
      this.model.postCloudBuyCnt(counts);
      Toast.popTip(Lang.ABATTOIR_TIP17);
    });
  }

  sendCloudtoparenaRank(): void {
    this.send(2747, {}, (ranks) => this.model.postCloudtoparenaRank(ranks));
  }
}
