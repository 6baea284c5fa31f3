/*
 * Fits the view around recorded battles to the foreign land: which teams are shown, whose name
 * stands there, and what may be skipped. Both ways out go through leave, which reports the battles
 * of the queue and then closes the view. Fighting again starts the same chapter and pass once that
 * is done.
 */
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { BATTLESTATE } from '../../../battle/sim/fightTypes';
import { FightRecordQueueUIView } from '../../../battle/view/replay/FightRecordQueueUIView';
import { Conf } from '../../../framework/config/Conf';
import { DisplayUtils } from '../../../framework/util/DisplayUtils';
import { Vclose } from '../../../framework/view/ViewMgr';
import { RoleAttr } from '../../../role/RoleAttr';
import { RoleModel } from '../../../role/RoleModel';
import { FH } from '../FH';
import { ForeignModel } from '../ForeignModel';
import { FOREIGN } from '../resultOf';

/** Around the battles for a pass of the foreign land. */
export class ForeignQueueFightUIView extends FightRecordQueueUIView {
  override init(): void {
    super.init();
    this.part('gpImgRes')!.top = 120;
    // Teams 1 and 2 are shown in any case, team 3 only if isNewScene is set at this moment; a
    // later change of the flag does not come through here.
    for (const team of [1, 2, 3]) DisplayUtils.setVisibleAndLayout(this.part(`gpTeam${team}`)!, team < 3 || ForeignModel.ins().isNewScene);
  }

  protected override setNameInfo(): void {
    super.setNameInfo();
    const { labName, labDes0 } = this.ui;
    labName.text = RoleModel.ins().getAttrValue<string>(RoleAttr.Name) || '';
    labDes0.text = Conf.HeroArrayName[this.view.getRecordData().fightType]?.Name ?? '';
  }

  protected override isCanSkipStyleBtn(): boolean {
    return FH.checkCanSkip(false);
  }

  protected override checkCanSkipFight(): boolean {
    return FH.checkCanSkip();
  }

  protected override onBtnAgain(): void {
    // Taken before leave closes the view, so that nothing which closing does to the model can
    // change the pass that is fought again.
    const { selChap, selPass } = ForeignModel.ins();
    this.leave(BATTLESTATE.AGAIN);
    FightCtrl.ins().setNextOpenWait(false).openFight(FOREIGN, {}, selChap, selPass);
  }

  protected override onBtnExit(): void {
    this.leave(BATTLESTATE.EXIT);
  }

  /** The server hears it of all battles, also of those that the player has not seen yet. */
  private leave(state: number) {
    const fight = FightCtrl.ins();
    // A place in the queue can be empty and is passed over; each of the others is reported under
    // its own fid.
    for (const one of fight.getModel().getQueueRp(FOREIGN)) if (one) fight.sendBattleState(one.fid, state);
    Vclose(this.view);
  }
}
