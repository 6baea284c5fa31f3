import type { Parts } from '../../engine';
import { AppVars } from '../../framework/util/AppVars';
import { BaseView } from '../../framework/view/BaseView';
import { MoneyType } from '../../role/MoneyType';
import { CommonMoneyBarItem } from './CommonMoneyBarItem';
import type { MoneyRecord } from './MoneyRecord';

const CommonMoneyBarSkin = {
  dgMoney: { is: 'List', rowClass: 'CommonMoneyBarItem', row: { gap: 8 } },
} satisfies Parts;

const usual: readonly number[] = [MoneyType.Cash, MoneyType.RealYuanBao];
/** Where hosts have buttons of their own in the corner. */
const FROM_LEFT = 217;

/** What the player has of some moneys and items, side by side. A new one shows gold and diamonds. */
export class CommonMoneyBar extends BaseView<typeof CommonMoneyBarSkin> {
  static override skin: object = CommonMoneyBarSkin;
  moneyTypes: readonly number[] = usual;
  bagItemsTypes: readonly number[] = [];
  dgMoneyDatas: readonly MoneyRecord[] = this.createList(usual, usual);

  /** Has the player all that these records ask for? He learns what is missing first. */
  static checkCostItemsEnough(records: readonly MoneyRecord[], tip = true): boolean {
    return records.every((record) => CommonMoneyBarItem.checkEnough(record, tip));
  }

  /** Shows these moneys and nothing else; those of `withAdd` can be got here. */
  initMoneyTypes(types: readonly number[], withAdd: readonly number[] = []): void {
    this.moneyTypes = types;
    this.show(this.createList(types, withAdd));
  }

  /** Shows items as well, behind the others or in front of them. */
  showBagItems(items: readonly number[], withAdd: readonly number[] = [], inFront = false): void {
    this.bagItemsTypes = items;
    const added = this.createList(items, withAdd, 'item');
    this.show(inFront ? [...added, ...this.dgMoneyDatas] : [...this.dgMoneyDatas, ...added]);
  }

  createList(values: readonly number[], withAdd: readonly number[] = [], kind: 'money' | 'item' = 'money'): MoneyRecord[] {
    return values.map((value) => {
      const bShowAddBtn = usual.includes(value) || withAdd.includes(value);
      return kind === 'item' ? { id: value, bShowAddBtn } : { moneyType: value, bShowAddBtn };
    });
  }

  protected override partsReady(): void {
    this.ui.dgMoney.onRowMade = (_, slot) => (slot as CommonMoneyBarItem).setEventDispatcher(this);
  }

  protected override enteredStage(): void {
    super.enteredStage();
    this.show(this.dgMoneyDatas);
    if (!AppVars.isMiniGame && !AppVars.isH5SDK) return;
    this.right = NaN;
    this.left = FROM_LEFT;
  }

  private show(records: readonly MoneyRecord[]) {
    this.dgMoneyDatas = records;
    this.ui.dgMoney.rows.replaceAll(records);
  }
}
