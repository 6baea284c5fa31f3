/*
 * Draws one missed reward and starts the two ways to take it back. The id in the data finds the
 * table row, and the count multiplies both the rewards and the price. Each button asks the player
 * first and then sends its request through FindCtrl; the row itself changes only when new data
 * reaches it.
 */
import type { reback } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { MoneyType } from '../../role/MoneyType';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { FindCtrl } from './FindCtrl';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 190 },
  imgBack: rowBack,
  icon: { is: 'Picture', left: 18, top: 14, width: 56, height: 56 },
  labName: { is: 'Label', ...onPaper.heading, left: 86, top: 24 },
  labCount: { is: 'Label', ...onPaper.note, right: 24, top: 28 },
  list: { is: 'List', rowClass: 'BasePropItem', left: 20, bottom: 14, scale: 0.9, row: { gap: 12 } },
  btnPart: { is: 'GreenButton', ...small, right: 186, bottom: 28, label: '免费找回', red: true },
  btnWhole: { is: 'GoldButton', ...small, right: 20, bottom: 28, label: '全部找回' },
} satisfies Parts;

/** Something that the player missed: what it brings, and the two ways to it. */
export class FindItem extends BaseItemRender<reback.Missed, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnPart, btnWhole } = this.ui;
    this.addTouchEvent(btnPart, () => this.takePart());
    this.addTouchEvent(btnWhole, () => this.buy());
  }

  protected override dataChanged(): void {
    const { icon, labName, labCount, list } = this.ui, { id, count } = this.data, row = Conf.ReBackData[id];
    // For an id that the table doesn't know, the row keeps what it showed before.
    if (!row) return;
    ItemRendererEffect.pullDownAuto(this);
    icon.source = `icon/funcicons/${row.Icon}.png`;
    labName.text = row.Name;
    labCount.text = StringUtils.format(Lang.FIND_COUNT, count);
    list.rows.replaceAll(this.allOf(row.Whole));
  }

  /** That reward for each time that was missed. */
  private allOf(reward: number) {
    // A missing Num counts as 1, so with a count of 2 a Num of 3 becomes 6 and a missing one
    // becomes 2.
    return PropType.getFirstRewardList(reward).map((one) => Object.assign(one, { Num: (one.Num ?? 1) * this.data.count }));
  }

  /** The row shows what diamonds bring. */
  private takePart() {
    const { id } = this.data, awardItems = this.allOf(Conf.ReBackData[id]?.Part ?? 0);
    // Only button 1 sends the request; any other answer leaves the reward where it is.
    const take = (button: number) => button === 1 && FindCtrl.ins().sendGetReward(id, false);
    ConfirmWin.show({ content: Lang.FIND_FREE, awardItems, cbFun: take, cbThisObj: this });
  }

  private buy() {
    // A Price of 15 and a count of 2 ask for 30. The count is read here, when the question is put,
    // and goes along with the request, so the server can refuse if the number has changed before
    // the player agrees.
    const { id, count } = this.data, needNum = (Conf.ReBackData[id]?.Price ?? 0) * count;
    const take = () => FindCtrl.ins().sendGetReward(id, true, count);
    ConfirmBuyUseMonWin.showBuyView(Lang.FIND_BUY, { type: MoneyType.RealYuanBao, needNum }, take);
  }
}
