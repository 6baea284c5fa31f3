import { RedPointModel } from '../../role/RedPointModel';
import { CommonIconBtn } from '../../main/icons/CommonIconBtn';

/** Leads to the goals of the day. It is red after each login until the player has looked. */
export class CumulRecharge6RmbIcon extends CommonIconBtn {
  static readonly LoginRpKey = 'CumulRecharge6RmbIcon';

  override get isShowRP(): boolean {
    return super.isShowRP || RedPointModel.ins().getLoginRP(CumulRecharge6RmbIcon.LoginRpKey);
  }

  protected override addEvents(): void {
    super.addEvents();
    this.refreshOn(this.updateRP, RedPointModel.ins().postLoginRPUpdate);
  }
}
