import type { bigpay } from '../../../../build/types/messages';
import { Conf } from '../../../framework/config/Conf';
import { BaseModel } from '../../../framework/event/BaseModel';
import { post } from '../../../framework/event/marks';
import { ActivateModel } from '../../../gate/ActivateModel';
import { GameSceneModel } from '../../../role/GameSceneModel';

const READY = 1;

/** The event in which whoever pays enough gets a hero. */
export class GiftBag328Model extends BaseModel {
  /** Is the player in the city, where the window may open by itself? */
  isLoginViewOpend = false;
  uiInfo: Partial<bigpay.S2c_Big_Pay> = {};

  @post
  postUpdateInfo(info: bigpay.S2c_Big_Pay): void {
    this.uiInfo = info;
    ActivateModel.ins().updateIcon();
  }

  @post
  postTakeReward(info: bigpay.S2c_Big_Pay): void {
    this.postUpdateInfo(info);
  }

  get isOpen(): boolean {
    return this.canGetReward || this.getEndTimeCdMs() > 0;
  }

  get canGetReward(): boolean {
    return this.uiInfo.state === READY;
  }

  getEndTimeCdMs(): number {
    return 1000 * GameSceneModel.ins().getLeftTime(this.uiInfo.end_time ?? 0);
  }

  getHeroNo(): number {
    return Conf.GiftBagBase.ShowHero ?? 0;
  }
}
