/*
 * Draws one tab of the orders' window: icon, title and a red dot. The data is an `OrderTab`, which
 * the window builds from the order table, and `isOrderRed` reads the red points that its `redNo`
 * names. The window uses the same test to choose the tab it opens on, so the dot and that choice
 * agree.
 */
import type { OrderCfg } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';
import { fitWords } from '../../ui/kit/fitWords';
import { full, onPaper } from '../../ui/kit/look';

/** An order in the tabs of their window. */
export interface OrderTab {
  readonly id: number;
  readonly index: number;
  readonly title: string;
  readonly redNo: OrderCfg['RedTips'];
  readonly funId: number;
  /**
   * The window hands this and `param` to `addTabPane`, in the order of the tabs, so that a tab and
   * its page share one index.
   */
  readonly className: string;
  readonly param: OrderCfg['Param'];
  readonly icon: string;
}

const skin = {
  self: { is: 'Self', width: 120, height: 104 },
  imgBack: { is: 'Picture', ...full, source: 'kit/slot', in: { selected: { source: 'kit/tab-ink-on' } } },
  icon: { is: 'Picture', midX: 0, top: 6, width: 62, height: 62 },
  label: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, bottom: 8, in: { selected: { colour: 0x5a2c0c } } },
  imgRed: { is: 'RedDot', right: 0, top: -4 },
} satisfies Parts<'selected'>;

/** Does something wait in that order? */
export const isOrderRed = ({ redNo = [], sysRedNo: [system] = [] }: OrderCfg['RedTips']): boolean =>
  RedPointModel.ins().checkArrRP(redNo) || (system !== undefined && RedPointModel.ins().getSysRP(system));

/** The tab of an order. */
export class RewardOrderTab extends BaseItemRender<OrderTab, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Red points change while the data of the tab stays the same, so the dot has to follow their
    // updates by itself.
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    const { icon, label } = this.ui, { title, icon: name } = this.data;
    icon.source = `icon/funcicons/${name}.png`;
    label.text = title;
    fitWords(label, 22, 112, 30);
    this.showRed();
  }

  private showRed() {
    this.ui.imgRed.visible = isOrderRed(this.data.redNo);
  }
}
