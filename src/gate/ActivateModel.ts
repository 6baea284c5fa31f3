import type { redtips, role, role_actmgr } from '../../build/types/messages';
import { BaseModel } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';
import { Log } from '../framework/util/Log';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { RedPointModel } from '../role/RedPointModel';
import { call } from '../framework/event/features';
import { Toast } from '../ui/toast/Toast';
import { ActivateHelper } from './ActivateHelper';
import { ownTips } from './ownTips';
import { PopUpQueue } from './PopUpQueue';
import { specialChecks } from './specialChecks';

/** Activities that are investments, and the kinds of these. */
const INVESTS: Record<number, number> = { 11101: 1, 11102: 2, 11103: 4, 11104: 5, 11107: 6, 11108: 7 };
/** What an activity says that has just begun. */
const IS_NEW = '[1]';
/** What tables name where something has no condition. */
const ALWAYS = -1;
/** Functions that are there while an activity shows them. */
const SHOWN_BY_ACTIVITY = new Set([1072, 1083, 1147, 1276, 1283]);

/** Knows which functions of the game are open to the player, and tells when others open. */
export class ActivateModel extends BaseModel {
  /** What the server has opened. Nothing closes again. */
  readonly openFuncMap: Record<number, true> = {};
  /** What has opened since a new level was celebrated last: it may be more than one. */
  readonly untold = new Set<number>();
  /** Until the first list has come: what it opens is nothing new. */
  isFirstLogin = true;
  /** The last word of the server on each activity. */
  readonly checkOpenObj: Record<number, role_actmgr.S2c_Info> = {};
  /** The last status of each tip of an activity. */
  readonly actTip: Record<number, number> = {};
  private readonly popUps = new PopUpQueue();

  /** Is a function open? `tell` says to the player why not, `special` also asks for what only single ones want. */
  funcIsOpen(id: number, tell = true, special = true): boolean {
    if (id === ALWAYS) return true;
    if (this.openFuncMap[id] && (!special || this.checkSpecialFuncOpen(id))) return true;
    const why = tell && this.getFuncOpenTips(id);
    if (why) Toast.popTip(why);
    return false;
  }

  /** May an open function stay open? Some want more than the server's word. */
  checkSpecialFuncOpen(id: number): boolean {
    if (SHOWN_BY_ACTIVITY.has(id)) return this.getOtherActiveIsOpen(id);
    const check = specialChecks[id];
    if (check) return !!check();
    return !call('ActLimitGiftsModel.isSelfFuncId', id) || !!call('ActLimitGiftsModel.isOpen', id);
  }

  /** What a player reads who comes too early; nothing for what is no function. */
  getFuncOpenTips(id: number): string | undefined {
    const row = ActivateUtils.getDataById(id);
    return row && ((ownTips[id]?.(row) ?? row.Info) || `${Log.LangLog[1278]}:${id}`);
  }

  /** What the server opens; answers what is new in it. */
  @post
  postFuncOpenList({ func_no = [] }: Partial<role.S2c_FuncOpen_List>): number[] {
    const fresh = func_no.filter((id) => !this.openFuncMap[id]);
    for (const id of fresh) this.openFuncMap[id] = true;
    const wasFirst = this.isFirstLogin;
    this.isFirstLogin = false;
    if (wasFirst) return [];
    for (const id of fresh) this.untold.add(id);
    return this.postNewOpenFunc(fresh);
  }

  @post
  postNewOpenFunc(ids: number[]) {
    return ids;
  }

  /** The icons of the main screen look again. */
  updateIcon(): void {
    this.postUpdateIcon();
  }

  @post
  postUpdateIcon() {}

  // Activities

  checkActiveOpen(info: role_actmgr.S2c_Info): void {
    const { act_no: act, isshow, extend } = info;
    this.checkOpenObj[act] = info;
    if (extend === IS_NEW) this.setInvestActivateRP(act);
    if (act in INVESTS) call('PassinvestModel.refreshInvestData', INVESTS[act]!, isshow);
    if (act in ActivateHelper.ACTIVETE_ATTR) this.updateIcon();
  }

  /** An investment is new while it is shown. */
  setInvestActivateRP(act: number): void {
    if (!(act in INVESTS)) return;
    const key = `INVEST${INVESTS[act]}`;
    if (this.checkOpenObj[act]?.isshow) RedPointModel.ins().addNewFuncListRP([key]);
    else RedPointModel.ins().removeNewFuncRP(key);
  }

  /** Does an activity show that this function belongs to? */
  getOtherActiveIsOpen(id: number): boolean {
    const shownBy = Object.entries(ActivateHelper.ACTIVETE_ATTR).filter(([, shown]) => shown === id);
    return shownBy.some(([act]) => this.checkOpenObj[Number(act)]?.isshow === 1);
  }

  @post
  postActTipsSuc(info: redtips.S2c_ActTips_Info) {
    this.actTip[info.acttips_no] = info.status;
    return info;
  }

  // Windows that come unasked

  /** May this window be on the screen now? If not, it waits. */
  openPriorityCheck(window: string, args: unknown[] = []): boolean {
    return this.popUps.mayOpen(window, args);
  }

  /** One of them has closed: another one may come back. */
  closePriorityCheck(window: string): void {
    this.popUps.closed(window);
  }

  override clear(): void {
    super.clear();
    this.popUps.clear();
  }
}
