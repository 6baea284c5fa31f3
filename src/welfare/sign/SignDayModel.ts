import type { sent } from '../../../build/types/messages';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { GameSceneModel } from '../../role/GameSceneModel';
import type { SignDay } from './DayCell';
import { DayState } from './DayState';

type Event = sent.signday.S2c_signday_mainui;
type Days = sent.signday.S2c_signday_reward;

/** The daily sign: what each day brings, and which were taken or missed. */
export class SignDayModel extends BaseModel {
  mainUiInfo: (Event & { signList: SignDay[] }) | null = null;
  /** When the event is over, in the server's seconds. */
  endTime = 0;

  @post
  postMainUiInfo(event: Event): void {
    this.mainUiInfo = { ...event, signList: this.complete(event.signList, event.rinfo) };
    this.endTime = GameSceneModel.ins().parseToTimeStamp(event.left_time);
  }

  @post
  postgetReward({ signList }: Days): void {
    this.change(signList);
  }

  @post
  postSignBack({ signList }: Days): void {
    this.change(signList);
  }

  private change(days: Days['signList']) {
    const { mainUiInfo } = this;
    if (mainUiInfo) mainUiInfo.signList = this.complete(days, mainUiInfo.rinfo);
  }

  /** The server leaves out the days that are still ahead. */
  private complete(days: Days['signList'] = [], rewards: Event['rinfo'] = []): SignDay[] {
    return [...days, ...rewards.slice(days.length).map((_, i) => ({ day_no: days.length + i + 1, status: DayState.AHEAD }))];
  }
}
