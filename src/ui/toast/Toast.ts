import { errorText } from '../../framework/config/ErrorMessage';
import { Singleton } from '../../framework/event/Singleton';
import { netHooks, SILENT } from '../../framework/net/netHooks';
import { viewHooks } from '../../framework/view/viewHooks';
import type { Goods } from '../../records/goodsKinds';
import { GoodsToastView } from './GoodsToastView';
import { Marquee, type MarqueeMessage } from './Marquee';
import { NormalToastView } from './NormalToastView';
import { RisingNotices } from './RisingNotices';
import { TaskBanners } from './TaskBanners';
import type { TaskDone } from './TaskDoneCom';

/** Shows short notices above all windows. Nobody waits for them. */
export class Toast extends Singleton {
  private readonly tips = new RisingNotices(120, 50, NormalToastView);
  private readonly goods = new RisingNotices(300, 80, GoodsToastView);
  private readonly tasks = new TaskBanners();
  private readonly marquee = new Marquee();

  /** Lets windows and the connection speak through it. */
  static init(): void {
    viewHooks.toast = (text) => this.popTip(text);
    viewHooks.closeMarquee = () => void this.closeMarquee();
    netHooks.refused = (code) => this.popError(code);
  }

  /** A styled text; what a player typed in it passes through `asText` first. */
  static popTip(text: string): void {
    if (text) this.ins().tips.add(text);
  }

  /** What a result code of the server means. */
  static popError(code: number): void {
    if (code !== SILENT) this.popTip(errorText(code));
  }

  /** What the player got, one after another. */
  static popGoods(list: readonly Goods[]): void {
    for (const goods of list) this.ins().goods.add(goods);
  }

  static popTask(task: TaskDone): void {
    this.ins().tasks.add(task);
  }

  /** News of the server, where the player is in a window that shows them. */
  static popMarquee(message: MarqueeMessage): void {
    this.ins().marquee.add(message);
  }

  /** Ends the news unless the player is where they may go on; false when they do. */
  static closeMarquee(): boolean {
    return this.ins().marquee.close();
  }

  static clearMarquee(): void {
    this.ins().marquee.clear();
  }
}
