import type { redtips } from '../../build/types/messages';
import { Conf } from '../framework/config/Conf';
import { BaseModel } from '../framework/event/BaseModel';
import { post } from '../framework/event/marks';
import { CommonUtils } from '../framework/util/CommonUtils';
import { ActivateUtils } from '../framework/view/ActivateUtils';
import { RedPointHelper } from './RedPointHelper';

/** A function by its number, or one of its tabs by a name. */
type FunctionId = number | string;

const newFunction = (id: FunctionId) => `_NewFunRP${id}`;

/** The red points that no feature works out itself: the server's, those of new functions, those of each login. */
export class RedPointModel extends BaseModel {
  private readonly serverRP = new Map<number, boolean>();
  /** Not shown any more in this login. */
  private readonly shielded = new Set<number>();
  private readonly removedLoginRP = new Set<string>();

  updateInfo(infos: readonly redtips.S2c_Info[] = []): void {
    for (const { redtips_no, isshow } of infos) {
      this.serverRP.set(redtips_no, !!isshow);
      this.postServerRPUpdate(redtips_no);
    }
  }

  /** Each change, with the number where there is one. */
  @post
  postServerRPUpdate(redNo?: number) {
    return redNo;
  }

  getServerRP(redNo: number): boolean {
    return !this.shielded.has(redNo) && !!this.serverRP.get(redNo);
  }

  getSysRP(systemNo: number): boolean {
    return this.checkArrRP(RedPointHelper.getRedNosBySysNo(systemNo));
  }

  getRPByNo(no: number, isSystem = false): boolean {
    return isSystem ? this.getSysRP(no) : this.getServerRP(no);
  }

  /** Is any of them on? */
  checkArrRP(redNos: readonly number[] = []): boolean {
    return redNos.some((redNo) => this.getServerRP(redNo));
  }

  /** Hides it for the rest of this login, whatever the server says. */
  setLoginShieldRP(redNo: number): void {
    this.shielded.add(redNo);
    this.postServerRPUpdate(redNo);
  }

  addNewFuncListRP(ids: readonly FunctionId[]): void {
    for (const id of ids) CommonUtils.saveCheckBState(newFunction(id), true);
    this.postNewFuncRPUpdate();
  }

  removeNewFuncRP(id: FunctionId): void {
    CommonUtils.saveCheckBState(newFunction(id), false);
    this.postNewFuncRPUpdate();
  }

  @post
  postNewFuncRPUpdate() {}

  /** Is one of these functions new? `onlyOpen` passes over those that are closed; a tag writes which one it was. */
  getNewFuncRP(ids: readonly FunctionId[] = [], onlyOpen = false, tag = ''): boolean {
    const isNew = (id: FunctionId) => CommonUtils.getCheckBState(newFunction(id));
    const found = ids.find((id) => isNew(id) && (!onlyOpen || ActivateUtils.checkIdAndTip(Number(id), false)));
    if (found !== undefined && tag) console.info(tag, '红点 新功能开启>>', found);
    return found !== undefined;
  }

  /** On after each login, until it is removed. */
  getLoginRP(key: string): boolean {
    return !this.removedLoginRP.has(key);
  }

  removeLoginRP(key: string): void {
    this.removedLoginRP.add(key);
    this.postLoginRPUpdate();
  }

  @post
  postLoginRPUpdate() {}

  override reset(): void {
    this.serverRP.clear();
  }

  /** Writes which of them are on. */
  static debugRedPoint(redNos: readonly number[]): void {
    for (const no of redNos) {
      const row = Conf.RedTipsData[no];
      const isOn = RedPointModel.ins().getServerRP(no) || RedPointModel.ins().getSysRP(no);
      console.error(no, isOn, row?.SystemDesc ?? '未找到红点配置，有可能是系统红点，不详细处理');
    }
  }

  static checkSysRed(systemNo: number): void {
    RedPointModel.debugRedPoint(RedPointHelper.getRedNosBySysNo(systemNo));
  }
}
