/*
 * Shows one round with its chosen prize, or a plus where none is chosen yet. What the player can
 * do follows from two facts in the data: whether `rewardNo` yields an item, and the state in
 * `gtype`. Taps either open the choice for this round or ask for its reward, and `dataChanged`
 * sets each part anew, so a row can pass from any state to another.
 */
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { buttonSkin } from '../../ui/kit/buttonSkin';
import { onInk, rowInk, small } from '../../ui/kit/look';
import { BoxState } from '../../ui/reward/CmnRewBox';
import type { PuzzleRound } from '../theme/links/ThemePuzzleData';
import { ThemeActBaseItemRender } from '../theme/ThemeActBaseItemRender';

/**
 * Both skins are made once and shared by the rows, which only switch between them.
 */
const take = buttonSkin('gold');
const other = buttonSkin('blue');

const skin = {
  self: { is: 'Self', height: 132 },
  imgBack: rowInk,
  icon: { is: 'BasePropItem', left: 20, midY: 0 },
  grp_add: {
    is: 'Group', left: 20, midY: 0, width: 96, height: 96, touchable: true, childrenTouchable: false, parts: {
      imgSlot: { is: 'Picture', left: 0, right: 0, top: 0, bottom: 0, source: 'kit/slot' },
      imgAdd: { is: 'Picture', midX: 0, midY: 0, width: 48, height: 48, source: 'kit/plus' },
    },
  },
  labTitle: { is: 'Label', ...onInk.heading, left: 138, top: 24 },
  labName: { is: 'Label', ...onInk.note, left: 138, bottom: 26, maxWidth: 210 },
  btn_change: { is: 'PaperButton', right: 184, midY: 0, width: 104, height: 64, label: '更换' },
  btn_get: { is: 'GoldButton', ...small, right: 20, midY: 0 },
  grpGet: { is: 'Badge', right: 34, midY: 0, width: 122, height: 40, colour: 'green', text: '已领取' },
} satisfies Parts;

/** What a round of the puzzle brings; the player chooses it before. */
export class SpringPuzzleRoundRewardItem extends ThemeActBaseItemRender<PuzzleRound, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btn_change, icon, grp_add, btn_get } = this.ui;
    // The icon, the plus and the change button all lead to the choice. `choose` itself refuses
    // once the round is taken, so the handlers can stay in place in every state.
    for (const part of [btn_change, icon, grp_add]) this.addTouchEvent(part, () => this.choose());
    this.addTouchEvent(btn_get, () => {
      // The state is read at the tap and not when the handler is added, because the row's data
      // changes later.
      if (this.data.gtype === BoxState.READY) this._ctrl.springGetRoundRewardReq(this.data.RewardTabNo);
      else this.choose();
    });
  }

  protected override dataChanged(): void {
    const { ui } = this, { RewardTabNo, rewardNo = 0, gtype } = this.data;
    // An unset `rewardNo` becomes 0. The first item of the list stands for the whole reward; with
    // an empty list `item` is undefined, and the row shows the plus and the request to choose.
    const [item] = PropType.getFirstRewardList(rewardNo), isTaken = gtype === BoxState.TAKEN, isReady = gtype === BoxState.READY;
    ui.labTitle.runs = TextFlow(StringUtils.format(Lang.SUM_PUZZLE_ROUND_TITLE, RewardTabNo));
    ui.labName.text = item ? PropItemInfo.getPropData(item).name : Lang.SPRING_PUZZLE_CHOOSE;
    // The icon gets its own click only after the prize is taken; until then a tap on it means
    // choosing. `Object.assign` writes the flag into the item itself.
    ui.icon.data = item && Object.assign(item, { isCanClick: isTaken });
    // Icon and plus share one place, so just one of them may be visible.
    ui.icon.visible = !!item;
    ui.grp_add.visible = !item;
    ui.btn_change.visible = !!item && !isTaken;
    ui.btn_get.visible = !isTaken;
    ui.grpGet.visible = isTaken;
    ui.btn_get.skin = isReady ? take : other;
    ui.btn_get.label = item ? Lang.PICK : Lang.GOSELBTN;
    // Without a prize the button is enabled and leads to the choice. With one it stays disabled
    // until the round is ready: chosen but closed gives false, chosen and ready gives true.
    ui.btn_get.enabled = !item || isReady;
    ui.btn_get.red = isReady;
  }

  private choose() {
    if (this.data.gtype !== BoxState.TAKEN) Vopen('SpringPuzzleSelectRewardView', this.data.RewardTabNo);
  }
}
