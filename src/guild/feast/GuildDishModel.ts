import type { gluttonfeast, limitfeast } from '../../../build/types/messages';
import { ActivityStatus, LimitActivateModel } from '../../welfare/limited/LimitActivateModel';
import { Conf } from '../../framework/config/Conf';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { GameSceneModel } from '../../role/GameSceneModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { type Base, type Feast, type Foods, guildFeast, type Steps } from './feasts';

export type Notice = gluttonfeast.Notice;

/** When a feast is: `status` 2 while it runs, `end_time` in seconds, and how many milliseconds longer it can be seen. */
export interface FeastTime {
  status: number;
  end_time: number;
  fullTime?: number;
}

/** The feast of the player's guild: its pot, and what he has done for it. */
export class GuildDishModel extends BaseModel {
  readonly feast: Feast = guildFeast;
  pot: gluttonfeast.Pot = { level: 1, exp: 0 };
  /** The experience that the player has brought, in all and today. */
  given = 0;
  dayExp = 0;
  /** The levels of the pot, and the steps of his own, whose rewards he has taken. */
  levels: readonly number[] = [];
  gifts: readonly number[] = [];
  /** Who has put in what, the last first. */
  notices: readonly Notice[] = [];
  shop: readonly limitfeast.Pack[] = [];

  override init(): void {
    LimitActivateModel.ins().onEv('LIMIT_ACTIVE_UPDATE', () => this.postTime(), this);
    RoleModel.ins().onEv('EVENT_ATTR_UPDATE', ({ id }: { id: number }) => void (id === RoleAttr.ClubId && this.postTime()), this);
  }

  get baseCfg(): Base {
    return Conf[this.feast.tables.base];
  }
  get foodCfg(): Foods {
    return Conf[this.feast.tables.foods];
  }
  get gxCfg(): Steps {
    return Conf[this.feast.tables.gifts];
  }
  get lvCfg(): Steps {
    return Conf[this.feast.tables.levels];
  }

  /** When it is; nothing for who cannot be there. */
  get time(): FeastTime | undefined {
    const act = LimitActivateModel.ins().getLimitActiveInfo(this.feast.actId);
    if (!act || act.status === ActivityStatus.ANNOUNCED || !this.isGuest) return undefined;
    return { status: act.status, end_time: act.end_time, fullTime: this.baseCfg.FullTime };
  }

  get isRunning(): boolean {
    return this.time?.status === ActivityStatus.RUNNING;
  }

  /** Does it run, or was it over just now? */
  get isShown(): boolean {
    const { end_time = 0, fullTime = 0 } = this.time ?? {};
    return end_time + fullTime / 1000 > GameSceneModel.ins().serverTime;
  }

  /** Does the player know of the one that runs? The device keeps it. */
  get isInvited(): boolean {
    return CommonUtils.getCheckBState(this.inviteKey);
  }
  set isInvited(value: boolean) {
    CommonUtils.saveCheckBState(this.inviteKey, value);
  }

  private get inviteKey() {
    return `${this.feast.saveCheckName}_${this.time?.end_time}`;
  }

  /** When it begins or ends for the player. */
  @post
  postTime(): void {}

  @post
  postMain({ pot, given, day_exp, levels, gifts, notices }: gluttonfeast.S2c_MainUi): void {
    Object.assign(this, { pot, given, dayExp: day_exp, levels: levels ?? [], gifts: gifts ?? [], notices: notices ?? [] });
  }

  /** Others have put something in: answers what. */
  @post
  postNews({ pot, notices = [] }: gluttonfeast.S2c_PushData): readonly Notice[] {
    this.pot = pot;
    this.notices = [...notices, ...this.notices];
    return notices;
  }

  @post
  postLimit({ day_exp }: gluttonfeast.S2c_PushDailyLimitExp): void {
    this.dayExp = day_exp;
  }

  @post
  postTaken(what: 'levels' | 'gifts', { nos = [] }: Partial<gluttonfeast.S2c_Taken>): void {
    this[what] = nos;
  }

  @post
  postShop({ list = [] }: Partial<limitfeast.S2c_heroshop_ui>): void {
    this.shop = list;
  }

  protected get isGuest(): boolean {
    return !!RoleModel.ins().getAttrValue(RoleAttr.ClubId);
  }
}
