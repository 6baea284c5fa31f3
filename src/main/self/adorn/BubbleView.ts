/*
 * Builds a grid with one row per bubble in the config table, marked with what the player's own
 * list says about it, and turns a tap into a request or a hint. The data comes from RoleModel: its
 * signals rebuild the rows, while a tap comes back through the list as `bubbleSel`. Choosing a
 * bubble changes nothing here. The request goes out through RoleCtrl, and the rows are rebuilt
 * once `postSetBubble` fires.
 */
import type { Parts, Signal } from '../../../engine';
import { ItemGetWayView } from '../../../bag/ways/ItemGetWayView';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { full } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { RoleCtrl } from '../RoleCtrl';
import { RoleModel } from '../../../role/RoleModel';

declare module '../../../engine/core/Emitter' {
  interface Signals {
    /** A bubble was tapped. */
    bubbleSel: Signal<{ data: ChatBubble }>;
  }
}

export interface ChatBubble {
  Id: number;
  /** The player speaks in it. */
  Use: boolean;
  HideBg: boolean;
  /**
   * True when the player's list holds the bubble, whether or not it is in use.
   */
  Active: boolean;
}

const skin = {
  self: { is: 'Self', ...full },
  scroll: { is: 'ListBox', ...full, parts: {
    list: { is: 'List', rowClass: 'BubbleItemView', grid: { columns: 2, gap: 12, gapY: 12, alignX: 'middle', pad: { top: 4, bottom: 8 } } },
  } },
} satisfies Parts;

/** The bubbles that the player can speak in. */
export class BubbleView extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  static readonly BUBBLE_SEL = 'bubbleSel';

  override onAdded(): void {
    const role = RoleModel.ins();
    this.addEUIEvent(this.ui.list, BubbleView.BUBBLE_SEL, ({ data }) => this.choose(data.data));
    this.refreshOn(this.refreshView, role.postBubble, role.postSetBubble);
    // Kept apart from the refresh above, so that the tip follows a changed bubble and not the
    // plain arrival of the list.
    this.observe(role.postSetBubble, () => Toast.popTip(Lang.ADORN_BUBBLE_TIPS));
    // Sent last, when the listeners that take the answer are already in place.
    RoleCtrl.ins().sendBubbleMsg();
  }

  private refreshView() {
    const { bubbleList } = RoleModel.ins();
    const bubbles = Object.keys(Conf.BubbleData).map((key): ChatBubble => {
      // Config keys are strings and the ids are compared strictly, hence `Number`. A bubble that
      // is not found gets false for both Use and Active.
      const owned = bubbleList.find(({ id }) => id === Number(key));
      return { Id: Number(key), Use: !!owned?.use, HideBg: false, Active: !!owned };
    });
    // The sort is stable, so each half keeps the table's order: with bubbles 1, 2 and 3, of which
    // only 3 is owned, the list reads 3, 1, 2.
    this.ui.list.rows.replaceAll(bubbles.sort((a, b) => Number(b.Active) - Number(a.Active)));
  }

  private choose({ Id, Use, Active }: ChatBubble) {
    const { ActivationItem } = Conf.BubbleData[Id]!;
    // A tap on the bubble already in use matches none of the three cases and does nothing.
    if (Active && !Use) RoleCtrl.ins().sendSetBubbleMsg(Id);
    else if (!Active && ActivationItem) ItemGetWayView.showView(ActivationItem);
    else if (!Active) Toast.popTip(Lang.ACTIVE_STATE_NEVER);
  }
}
