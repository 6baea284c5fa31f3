import type { BaseModel } from '../../framework/event/BaseModel';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { RedPointModel } from '../../role/RedPointModel';

/** A red point that a feature works out itself, see `BaseModel.getRedPoint`. */
export interface ModelRedPoint {
  redCls: BaseModel;
  id: number;
}

/** What a window says of a tab. It may add fields of its own. */
export interface TabEntry {
  title?: string;
  /** The picture over its words. */
  icon?: string;
  /** Of its words, in place of the skin's. */
  size?: number;
  /** The function that must be open to the player. */
  fundId?: number;
  /** A red point of the server; pop-up tabs take one of a model too. */
  redNo?: number | ModelRedPoint;
  redArr?: readonly number[];
  /** All red points of a system. */
  redSysNo?: number;
  isShowRed?: boolean;
  /** The picture, and the one while it is chosen; what follows their names is added. */
  darkImg?: string;
  lightImg?: string;
  width?: number;
  height?: number;
  textColor?: number;
  strokeColor?: number;
  imgBg?: string;
}

/** May the player choose that tab? If not, he hears why. */
export function mayChoose(entry: unknown): boolean {
  const { fundId } = Object(entry) as TabEntry;
  return !fundId || ActivateUtils.checkIdAndTip(fundId);
}

/** Does something wait behind it that can be used? The first that decides has the word. */
export function isRed({ fundId, redNo, redArr, redSysNo, isShowRed = false }: TabEntry): boolean {
  const model = RedPointModel.ins();
  if (fundId && !ActivateUtils.checkIsOpen(fundId)) return false;
  if (typeof redNo === 'number' && model.getServerRP(redNo)) return true;
  if (redArr) return model.checkArrRP(redArr);
  return (typeof redSysNo === 'number' && model.getSysRP(redSysNo)) || isShowRed;
}
