import type { List, Parts, Visual } from '../../engine';
import type { PropItemInfo } from '../../records/PropItemInfo';
import type { PayButton, PayOffer } from '../../shop/offer/PayButton';
import { type Goal, GoalRow, goalSkin } from '../../ui/reward/GoalRow';

/** A row of an activity's list. */
export interface ListRow extends Goal {
  /** What its button says; that the reward is taken where nothing is said. */
  readonly button?: string;
  /** What stands there in its place once all was had. */
  readonly over?: string;
  /** Can it be tapped before the goal is reached? So a button leads there. */
  readonly canGo?: boolean;
  /** What is given for the rewards. */
  readonly costs?: readonly PropItemInfo[];
  /** The row sells its rewards for real money. */
  readonly offer?: PayOffer;
  /** The button was tapped. Without it the row has none. */
  tap?(): void;
}

const { list, ...goal } = goalSkin;
const things = { left: 20, bottom: 12 } as const;
/** Beside the button there is room for so many, with the way from costs to rewards. */
const ROOM = 4.1;
const WAY = 0.5;

const skin = {
  ...goal,
  grpThings: {
    is: 'Group', ...things, row: { gap: 10, alignY: 'middle' }, parts: {
      listCosts: { is: 'List', rowClass: 'BasePropItem', row: { gap: 10 } },
      imgTo: { is: 'Picture', source: 'kit/becomes' },
      list: { is: 'List', rowClass: list.rowClass, row: { gap: 10 } },
    },
  },
  btnBuy: { is: 'PayButton', right: 20, bottom: 26, width: 150, height: 64 },
} satisfies Parts;

/** One of them. */
export class ThemeListRow extends GoalRow<ListRow> {
  static override skin: object = skin;

  protected override goal(): Goal {
    return this.data;
  }

  protected override claim(): void {
    this.data.tap?.();
  }

  protected override dataChanged(): void {
    super.dataChanged();
    const { btnTake, imgTaken } = this.ui, { button, over, canGo, costs = [], rewards, offer, isReached, isTaken } = this.data;
    btnTake.label = button ?? '领 取';
    if (!this.data.tap) btnTake.visible = false;
    imgTaken.text = over ?? '已领取';
    if (canGo && !isReached) btnTake.enabled = true;
    // An exchange is nothing that waits for the player.
    if (costs.length) btnTake.red = false;
    this.part<List>('listCosts')!.rows.replaceAll(costs);
    for (const name of ['listCosts', 'imgTo']) {
      const part = this.part<Visual>(name)!;
      part.visible = part.inLayout = costs.length > 0;
    }
    const count = rewards.length + (costs.length && costs.length + WAY);
    this.part<Visual>('grpThings')!.scale = Math.min(0.95, ROOM / count);
    const btnBuy = this.part<PayButton>('btnBuy')!;
    btnBuy.visible = !!offer && !isTaken;
    if (offer) {
      btnTake.visible = false;
      btnBuy.show(offer);
    }
  }
}
