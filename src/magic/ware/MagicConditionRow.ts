/*
 * Draws one condition with its reward, its progress and a button that asks the server side of
 * MagicCtrl for the reward. The row keeps no state of its own: the button and the taken mark
 * follow the flags in the data, and exactly one of the two is visible.
 */
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropItemInfo } from '../../records/PropItemInfo';
import { colours, onPaper, rowBack, small } from '../../ui/kit/look';
import { MagicCtrl } from '../MagicCtrl';
import { Condition } from '../MagicModel';

/** A condition of a place of the box, and the reward that it pays once. */
export interface PlaceCondition {
  readonly place: number;
  readonly kind: number;
  readonly has: number;
  readonly needs: number;
  readonly isMet: boolean;
  readonly isTaken: boolean;
  readonly reward: number;
}

/**
 * Each kind that reaches a row needs an entry here, since the lookup in dataChanged takes it for
 * granted.
 */
const words: Readonly<Record<number, string>> = {
  [Condition.ROLE_LEVEL]: '角色等级', [Condition.WARES]: '激活法宝', [Condition.WARE_LEVELS]: '法宝总等级',
};

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: rowBack,
  item: { is: 'BasePropItem', left: 16, midY: 0, scale: 0.86 },
  labName: { is: 'Label', ...onPaper.strong, left: 118, top: 22 },
  labCount: { is: 'Label', ...onPaper.strong, left: 118, bottom: 22 },
  btnTake: { is: 'GreenButton', ...small, right: 16, midY: 0, label: '领取' },
  imgTaken: { is: 'Picture', right: 30, midY: 0, height: 46, source: 'img_public_yilingqu_ysz_png', visible: false },
} satisfies Parts<'selected'>;

export class MagicConditionRow extends BaseItemRender<PlaceCondition, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // The place and the kind are read at the touch, so a row that has been given other data sends
    // the present ones.
    this.addTouchEvent(this.ui.btnTake, () => MagicCtrl.ins().sendMagicBoxUnLockRew(this.data.place, this.data.kind));
  }

  protected override dataChanged(): void {
    const { item, labName, labCount, btnTake, imgTaken } = this.ui, { kind, has, needs, isMet, isTaken, reward } = this.data;
    // Only the first item of the first group is shown, and the reward must have a row with at
    // least that one entry.
    const { ItemNo = 0, AmountMin } = Conf.RewardData[reward]![0]![0]!;
    item.data = PropItemInfo.createCfgItem(ItemNo, AmountMin);
    labName.text = words[kind]!;
    labCount.text = `${has}/${needs}`;
    // The colour follows isMet and not the two numbers beside it.
    labCount.colour = isMet ? colours.paper.good : colours.paper.bad;
    btnTake.visible = !isTaken;
    // The button lights up and gets its red point together; before the condition is met it stays
    // visible but disabled.
    btnTake.enabled = btnTake.red = isMet;
    imgTaken.visible = isTaken;
  }
}
