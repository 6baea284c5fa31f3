import type { Parts } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';
import { RoleModel } from '../../role/RoleModel';
import { uiHooks } from '../uiHooks';
import type { Cost, CostInfo } from './Cost';
import { CostRow } from './CostRow';
import { firstShort } from './firstShort';

const skin = { self: { is: 'Self', row: { gap: 28, alignY: 'middle' } } } satisfies Parts;

/** All that something costs, always against what the player has now. A skin can give it a column in place of the row. */
export class CostRows extends BaseView<typeof skin> {
  static override skin: object = skin;
  /** Do the names of the things stand there too? */
  named = false;
  /** Does it stand on a dark ground? */
  isDark = false;
  private costs: readonly CostInfo[] = [];
  private readonly rows: CostRow[] = [];

  /** What costs nothing is left out. */
  show(costs: readonly CostInfo[]): void {
    this.costs = costs.filter(({ needNum }) => needNum > 0);
    while (this.rows.length < this.costs.length) this.rows.push(new CostRow());
    this.rows.forEach((row, i) => {
      const cost = this.costs[i];
      if (!cost) return row.removeSelf();
      Object.assign(row, { named: this.named, isDark: this.isDark, data: cost });
      if (!row.parent) this.add(row);
    });
  }

  /** What the player lacks; then he is shown the ways to it: `if (costs.firstShort()) return;`. */
  firstShort(tell = true): Cost | undefined {
    return firstShort(this.costs, tell);
  }

  protected override addEvents(): void {
    this.refreshOn(this.refresh, ...RoleModel.ins().on('ATTRS_CHANGED'), ...uiHooks.itemsChanged());
  }

  private refresh() {
    for (const row of this.rows) if (row.parent) row.refresh();
  }
}
