import type { pyx } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import { BaseModel } from '../../framework/event/BaseModel';
import { post, postRedPoint } from '../../framework/event/marks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { ActivateModel } from '../../gate/ActivateModel';
import { Func } from '../../gate/Func';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { RoleModel } from '../../role/RoleModel';
import { HoTemCnf } from './HoTemCnf';

/** An answer about a weapon, with the weapon as it was when the player asked. */
export type Changed = { item_id: number; $arg: BagItemInfo };

/** Knows the holy weapons, and which of them the temple works on. */
export class HolyTempleModel extends BaseModel {
  /** The number of that one. */
  current = 0;

  override onInitAssociatedRP(): void {
    const bag = BagModel.ins();
    this.associated(
      this.postTempTab, bag.postUpdateItem, bag.postUpdateEquipItem, ...bag.on('BAG_ALL_INFO_BACK'),
      RoleModel.ins().postGrade, ActivateModel.ins().postNewOpenFunc,
    );
  }

  /** Always as the bag holds it. */
  get _Info(): BagItemInfo {
    return HoTemCnf.armOf(this.current || HoTemCnf.all[0]!);
  }

  /** By weapon: can it be woken, or made better? */
  @postRedPoint(3)
  postTempTab() {
    if (!ActivateUtils.checkIsOpen(Func.HOLY_TEMPLE)) return {};
    const isDue = (no: number) => HoTemCnf.unlockRed(no) || Object.values(HoTemCnf.checkUp(HoTemCnf.armOf(no))).some(Boolean);
    return Object.fromEntries(HoTemCnf.all.map((no) => [no, isDue(no)]));
  }

  /** The pages go on with another weapon. */
  @post
  setCurrent(itemNo: number) {
    this.current = itemNo;
    return itemNo;
  }

  /** A weapon is awake. */
  @post
  onActBa(reply: pyx.S2c_UnLock) {
    return reply;
  }

  /** One star more. */
  @post
  onUpHo(reply: Changed) {
    return reply;
  }

  /** Remoulded. */
  @post
  onChangeHo(reply: Changed) {
    return reply;
  }

  /** All remoulding was taken back. */
  @post
  reHoly(reply: pyx.S2c_Reset) {
    return reply;
  }

  @post
  onRefineHoly(reply: Changed) {
    return reply;
  }

  /** All refining was taken back. */
  @post
  DelRefine(reply: pyx.S2c_DelRefine) {
    return reply;
  }

  /** The server has refused one of these. */
  @post upOrChaFaile() {}
}
