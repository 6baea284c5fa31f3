import { type Parts, Widget } from '../../engine';
import type { CostInfo } from '../../ui/cost/Cost';
import { LifeRuneHelper, type RuneShow } from './LifeRuneHelper';

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 14, alignX: 'middle' } },
  list: { is: 'List', rowClass: 'LifeRuneOption', width: 560, reuse: false, column: { gap: 10 } },
  costs: { is: 'CostRows' },
} satisfies Parts;

/** The runes that a hero chooses between, with what the chosen one costs. */
export class LifeRuneChoice extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor(runes: readonly RuneShow[]) {
    super();
    const { list, costs } = this.ui;
    costs.isDark = true;
    list.rows.replaceAll(runes);
    list.selectedIndex = 0;
    list.on('selected', this.showCosts, this);
    this.showCosts();
  }

  get chosen(): RuneShow {
    return this.ui.list.selectedItem;
  }

  /** What the player lacks for it; then he is shown the ways there. */
  isShort(): boolean {
    return !!this.ui.costs.firstShort();
  }

  private showCosts() {
    const costs = LifeRuneHelper.getUpGardeCost(this.chosen.runeNo, 0);
    this.ui.costs.show(costs.map(({ itemNo, num }): CostInfo => ({ itemNo, needNum: num })));
  }
}
