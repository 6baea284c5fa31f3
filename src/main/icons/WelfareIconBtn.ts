import { Conf } from '../../framework/config/Conf';
import { call } from '../../framework/event/features';
import { RedPointModel } from '../../role/RedPointModel';
import { CommonIconBtn } from './CommonIconBtn';

/** Leads to a window of welfare: it is there while one of its pages is, and red while one of them is new. */
export class WelfareIconBtn extends CommonIconBtn {
  /** Which pages of `WelfareData` stand behind it; 0 for none that it knows of. */
  static readonly kind: number = 0;

  static _checkIsOpen(kind: number): boolean {
    return pagesOf(kind).some((page) => !!call('WelfareView.checkOpen', page));
  }

  static checkIsOpen(): boolean {
    return !this.kind || this._checkIsOpen(this.kind);
  }

  override get isShowRP(): boolean {
    return super.isShowRP || pagesOf((this.constructor as typeof WelfareIconBtn).kind).some(isNew);
  }
}

const pagesOf = (kind: number) =>
  Object.entries(Conf.WelfareData[kind] ?? {}).map(([id, page]) => Object.assign(page, { Id: Number(id) }));

const isNew = ({ Effective, Special, FunId }: ReturnType<typeof pagesOf>[number]) =>
  Effective !== 0 && Special === 1 && !!FunId && RedPointModel.ins().getNewFuncRP([FunId], true);
