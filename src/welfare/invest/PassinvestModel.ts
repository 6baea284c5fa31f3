import type { sent } from '../../../build/types/messages';
import type { FundMonthCnfData } from '../../../build/types/tables';
import { BaseModel } from '../../framework/event/BaseModel';
import { post } from '../../framework/event/marks';
import { GameSceneModel } from '../../role/GameSceneModel';
import { InvestHelp, type InvestRecord } from './InvestHelp';
import { InvestToPassType, PassInvestTaskTypes, PassInvestViewTypes, TaskTypeToFreeType } from './investTabs';

const OPEN = 0;
const BOUGHT = 1;
const OVER = 2;
const TAKEN = 2;

/** The investments of the player, by their type. */
export class PassinvestModel extends BaseModel {
  /** Nothing until the server was asked. */
  investObj: Record<number, InvestRecord> | undefined;
  /** The fund that the player looked at last. */
  confData: FundMonthCnfData | undefined;

  /** The level of the campaign that an investment pays for since the last battle, by its task. */
  tipTaskNo = 0;

  getInvestData(type: number): InvestRecord | undefined {
    return this.investObj?.[type];
  }

  /** The tiers of the investment in levels that are there, by what they show. */
  getPassInvestList(): number[] {
    return PassInvestViewTypes.filter((viewType) => this.getInvestData(InvestToPassType[viewType]!));
  }

  /** Has a tier paid everything? */
  isPassInvestDrawALl(viewType: number): boolean {
    return this.getInvestData(InvestToPassType[viewType]!)?.is_get === TAKEN;
  }

  /** A goal of an investment in levels is reached. False where the task is another one. */
  hearReached(taskType: number, id: number): boolean {
    const isOwn = PassInvestTaskTypes.some((type) => taskType === type || taskType === TaskTypeToFreeType[type]);
    if (isOwn) this.tipTaskNo = id;
    return isOwn;
  }

  setConfData(row: FundMonthCnfData): void {
    this.confData = row;
  }

  setAll(records: readonly sent.invest.Record[] = []): void {
    this.investObj = Object.fromEntries(records.map((told) => [told.invest_type, read(told)]));
    this.dispatch('GET_ALL_INVEST');
  }

  setRecord(told: sent.invest.Record | undefined): void {
    if (!told) return;
    const { invest_type: type } = told, before = this.getInvestData(type), now = read(told);
    this.investObj = { ...this.investObj, [type]: now };
    this.dispatch('MAINUIBACK', now);
    if (before?.act_state === OPEN && now.act_state === BOUGHT) {
      this.dispatch('BUY_BACK', type);
      if (PassInvestViewTypes.some((viewType) => InvestToPassType[viewType] === type)) this.dispatch('LEVELBUYBACK', type);
    }
    if (InvestHelp.getActivateIsOpen(before) !== InvestHelp.getActivateIsOpen(now)) this.dispatch('REFRESH_INVEST');
  }

  /** The server shows an investment, or ends it. */
  refreshInvestData(type: number, isShown: number): void {
    const record = this.getInvestData(type);
    if (record && !isShown) record.act_state = OVER;
    this.dispatch('REFRESH_INVEST');
  }

  /** A reward for both funds was taken. */
  @post
  getFundReachReawardCB(record: sent.invest.Record) {
    this.setRecord(record);
  }
}

/** The time that is left becomes the moment when it is over: later it can still be read. */
function read({ left_time, ...record }: sent.invest.Record): InvestRecord {
  const left = parseInt(left_time ?? '') || 0;
  return { ...record, end_time: left > 0 ? GameSceneModel.ins().serverTime + left : 0 };
}
