import { Conf } from '../../framework/config/Conf';
import { RoleHelper } from '../../role/RoleHelper';
import { RoleModel } from '../../role/RoleModel';
import { PropItemInfo } from '../../records/PropItemInfo';
import { uiHooks } from '../uiHooks';

/** So much of an item, or of a money by its type. */
export interface CostInfo {
  itemNo?: number;
  type?: number;
  needNum: number;
  /** It counts as too little where nothing would be left. */
  mustLeave?: boolean;
  /** Something that an activity counts: its key, and how many the player has. */
  isVitem?: string;
  hadNum?: number;
}

/** What something costs, against what the player has. */
export class Cost {
  constructor(readonly info: CostInfo) {}

  /** An item's number, or the key of what is counted elsewhere. */
  get key(): number | string {
    const { itemNo, type, isVitem = '' } = this.info;
    return itemNo || (type === undefined ? isVitem : (RoleHelper.getMoneyAttrKey(type)?.toLowerCase() ?? ''));
  }

  get held(): number {
    const { itemNo, type, hadNum = 0 } = this.info;
    if (itemNo) return uiHooks.itemsHeld(itemNo);
    return type === undefined ? hadNum : RoleModel.ins().getMoneyValue(type);
  }

  get isEnough(): boolean {
    const { needNum, mustLeave } = this.info;
    return mustLeave ? this.held > needNum : this.held >= needNum;
  }

  get name(): string {
    return (Conf.ItemData[Number(this.key)] ?? Conf.ItemVirtualData[this.key])?.ItemName ?? '';
  }

  get icon(): string {
    return PropItemInfo.getSmallIconUrl(this.key);
  }

  get record(): PropItemInfo | undefined {
    const { key, info } = this;
    const { needNum, isVitem, hadNum = 0 } = info;
    if (isVitem) return PropItemInfo.createVirtualdItem(isVitem, hadNum);
    return typeof key === 'number' ? PropItemInfo.createCfgItem(key, needNum) : PropItemInfo.createVirtualdItem(key, needNum);
  }
}
