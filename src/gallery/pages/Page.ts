import type { Fits, Group, TabBar } from '../../engine';
import { BaseView } from '../../framework/view/BaseView';

/** A page of the gallery. Where its skin has `tabs`, each shows one of the groups named after them: "tab0", "tab1". */
export abstract class Page<S extends Fits<S> = any> extends BaseView<S> {
  /** Does it need the place of the title? */
  readonly isWide: boolean = false;

  constructor(protected readonly firstTab = 0) {
    super();
    this.percentWidth = 100;
    this.percentHeight = 100;
  }

  protected override addEvents(): void {
    const tabs = this.part<TabBar>('tabs');
    if (!tabs) return;
    this.addEUIEvent(tabs, 'selected', ({ data }) => this.turn(data));
    tabs.selectedIndex = this.firstTab;
    this.turn(this.firstTab);
  }

  private turn(to: number) {
    for (let i = 0, group; (group = this.part<Group>(`tab${i}`)); i++) group.visible = i === to;
  }
}
