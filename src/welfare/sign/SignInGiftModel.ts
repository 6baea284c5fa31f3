import type { ndaysignin } from '../../../build/types/messages';
import { clamp } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { DAY } from '../../framework/util/seconds';
import { GameSceneModel } from '../../role/GameSceneModel';

const DAYS = 8;

/** The gifts of a new player's first days: when he began, and which he has taken. */
export class SignInGiftModel extends BaseModel {
  /** Has the server told of them? */
  bInit = false;
  /** Since then the days count, in seconds. */
  signinTime = 0;
  takeList: number[] = [];
  selectDay = 1;

  setGiftInfo({ signinTime, takeList = [] }: Partial<ndaysignin.S2c_get_info>): void {
    this.bInit = true;
    this.signinTime = Number(signinTime ?? 0);
    this.takeList = [...takeList];
    this.dispatch('update_gift_info');
  }

  setTake(day: number): void {
    if (this.takeList.includes(day)) return;
    this.takeList.push(day);
    this.dispatch('update_gift_info');
  }

  /** Is there a day whose gift he has not taken? */
  isOpen(): boolean {
    return this.bInit && this.takeList.length < Object.keys(Conf.NDaySigninRewardCnf).length;
  }

  getSignedInfo(): { signedDays: number; nowTime: number } {
    const nowTime = GameSceneModel.ins().serverTime;
    return { signedDays: Math.ceil((nowTime - this.signinTime) / DAY), nowTime };
  }

  getSignStates(day: number, signedDays = this.getSignedInfo().signedDays): { hasGet: boolean; bCanGet: boolean } {
    const hasGet = this.takeList.includes(day);
    return { hasGet, bCanGet: signedDays >= day && !hasGet };
  }

  /** When the gift of a day can be taken, in seconds. */
  opensAt(day: number): number {
    return this.signinTime + (day - 1) * DAY + 1;
  }

  /** The first day whose gift is still to be had; 0 after the last. */
  get nextDay(): number {
    return Object.keys(Conf.NDaySigninRewardCnf).map(Number).find((day) => !this.takeList.includes(day)) ?? 0;
  }

  /** Does a gift wait now? */
  canTake(): boolean {
    return this.isOpen() && this.getSignStates(this.nextDay).bCanGet;
  }

  @post
  postSelectDay(day: number): void {
    this.selectDay = clamp(day, 1, DAYS);
  }
}
