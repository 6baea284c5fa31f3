/*
 * Ties one building's row to the board that shows its name, lock and red dot. The lock badge
 * drives the look: each refresh of it calls back here, greys the name and works out the dot again.
 * Announcements of models lead to the same updateRP, which reads everything afresh and keeps no
 * result. initCfgData has to run before the dot can light, because without cfgData it stays
 * hidden.
 */
import type { Parts } from '../../engine';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseView } from '../../framework/view/BaseView';
import { RedPointHelper } from '../../role/RedPointHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import { type Building, loginRed } from './Building';
import { rules } from './buildingRules';

const skin = {
  self: { is: 'Self', height: 46 },
  imgName: { is: 'Picture' },
  imgRed: { is: 'RedDot', right: -2, top: -8 },
  locker: { is: 'LockBadge', visible: false },
  locked: { is: 'Locked', midX: 0, top: 44, visible: false },
} satisfies Parts;

/** The board of a building: its name, and whether something waits there. */
export class AirshipCommonName extends BaseView<typeof skin> {
  static override skin: object = skin;
  cfgData: Building | null = null;

  initCfgData(building: Building): void {
    this.cfgData = building;
    // cfgData must be set by now: setRefreshFunc calls back at once, and updateRP reads it.
    this.ui.locker.setFuncId(building.FunId);
    this.ui.locker.setRefreshFunc((locked) => {
      this.ui.imgName.greyed = locked;
      this.ui.locked.show(building.FunId);
      this.updateRP();
    });
    // addEvents does not listen while cfgData is null, so a building that arrives on stage starts
    // listening here.
    if (this.stage) this.listen();
  }

  /** Shows the picture of the name. */
  initAirData(name: string): void {
    this.ui.imgName.source = `${name}_png`;
  }

  updateRP(): void {
    this.ui.imgRed.visible = !!this.cfgData && !this.ui.locker.isLocked && this.isOn(this.cfgData);
  }

  /** What lights this building alone: is it on? `subscribe` hears it from now on. */
  customRPHandle(subscribe: boolean, login = false): boolean {
    // A building without a rule hears nothing extra and gets false.
    const rule = rules[this.cfgData?.Id ?? ''];
    if (subscribe) this.refreshOn(this.updateRP, ...(rule?.hears ?? []));
    return !!rule?.isOn(login);
  }

  protected override addEvents(): void {
    if (this.cfgData) this.listen();
  }

  private listen() {
    const red = RedPointModel.ins();
    this.customRPHandle(true);
    this.refreshOn(this.updateRP, red.postServerRPUpdate, red.postNewFuncRPUpdate, red.postLoginRPUpdate, RoleModel.ins().postGrade);
  }

  private isOn(building: Building): boolean {
    const { FuncOpenId = [], FunId, RedNo } = building;
    // New functions light the dot even if the role check below would refuse the building.
    if (RedPointModel.ins().getNewFuncRP(FuncOpenId, true)) return true;
    const { checkRole, isUnlocked } = ActivateUtils.isRoleGradeUnloced(FunId);
    if (checkRole && !isUnlocked && !ActivateUtils.checkIdAndTip(FunId, false)) return false;
    const login = !!building.LoginRed && RedPointModel.ins().getLoginRP(loginRed(building));
    if (RedPointHelper.checkRedTipsNoParams(RedNo) || this.customRPHandle(false, login)) return true;
    // A login point alone counts only where no rule exists; a rule has already had its say through
    // `login`. ADVANCE, for example, also wants an entry in rpMap4UpRare.
    return login && !rules[building.Id] && RedPointHelper.checkIsEmptyRPParams(RedNo);
  }
}
