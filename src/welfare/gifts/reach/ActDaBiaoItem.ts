/*
 * Draws one goal of the event as a card that is unfinished, ready to claim or already claimed.
 * setData turns the goal's numeric state into a skin state, which decides whether the jump button,
 * the claim button or the badge is seen. A ready card also carries an animated effect, which the
 * card owns and must remove itself. Claims go through ActDaBiaoCtrl, and the card does not mark
 * itself as claimed.
 */
import type { Parts } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { Vclose, Vmgr, Vopen } from '../../../framework/view/ViewMgr';
import { PropItemInfo } from '../../../records/PropItemInfo';
import { PropType } from '../../../records/PropType';
import { full, onPaper } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { ActDaBiaoCtrl } from './ActDaBiaoCtrl';
import { ActDaBiaoModel, ReachState } from './ActDaBiaoModel';
import { DabiaoActConfigHelper } from './DabiaoActConfigHelper';
import type { DabiaoActItemInfo } from './DabiaoActItemInfo';

/**
 * Spread over a part's settings for a skin state, it hides the part there; each of the two buttons
 * and the badge is left visible in just one state.
 */
const absent = { visible: false } as const;
const button = { midX: 0, bottom: 12, width: 170, height: 64 } as const;

const skin = {
  self: { is: 'Self', width: 212, height: 370 },
  imgBack: { is: 'Picture', ...full, top: 44, source: 'kit/paper-small' },
  grpEffect: { is: 'Group', ...full, touchable: false, childrenTouchable: false },
  item: { is: 'BasePropItemBig', midX: 0, y: 0 },
  labName: { is: 'Label', ...onPaper.body, midX: 0, y: 136 },
  labTitle: { is: 'Label', ...onPaper.strong, size: 22, midX: 0, y: 225, width: 196, alignX: 'middle' },
  btnJump: { is: 'BlueButton', ...button, label: '前往', in: { canget: absent, got: absent } },
  btnGetReward: { is: 'GreenButton', ...button, label: '领取', in: { unfinish: absent, got: absent } },
  imgGot: { is: 'Badge', midX: 0, bottom: 28, colour: 'green', text: '已领取', in: { unfinish: absent, canget: absent } },
} satisfies Parts<'unfinish' | 'canget' | 'got'>;

/**
 * Indexed by ReachState, so the order must match its numbers: 0 is unfinish, 1 is canget, 2 is
 * got.
 */
const STATES = ['unfinish', 'canget', 'got'] as const;
const MONTH_CARD = 3;
const CARDS = 1176;

/** A goal of the event: its reward, and the way there. */
export class ActDaBiaoItem extends BaseItemRender<DabiaoActItemInfo, typeof skin> {
  static override skin: object = skin;
  private effect: BaseUIEntity | null = null;

  setData(info: DabiaoActItemInfo): void {
    const { item, labName, labTitle, btnGetReward, grpEffect } = this.ui, { reward, state, title_Y } = info;
    // Only the first reward is shown; an empty list leaves the item without data and the name
    // blank.
    const [first] = PropType.getRewardList(reward);
    item.data = first;
    labName.text = first ? PropItemInfo.getPropData(first).name : '';
    labTitle.runs = TextFlow(CommonUtils.getWordStr(DabiaoActConfigHelper.getTaskTitle(info)));
    if (title_Y) labTitle.y = title_Y;
    btnGetReward.red = state === ReachState.READY;
    // The same card can be filled again. Without this, a second ready state would overwrite the
    // field and leave the earlier effect playing with nothing left to remove it.
    this.removeEffect();
    this.state = STATES[state] ?? 'unfinish';
    if (state === ReachState.READY) this.effect = createDB('fengshenjianglin_daoju', this.width / 2, 60, grpEffect);
  }

  protected override addEvents(): void {
    this.addTouchEvent(this.ui.btnGetReward, this.onGetRewardClick);
    this.addTouchEvent(this.ui.btnJump, this.onJumpClick);
  }

  protected override dataChanged(): void {
    this.setData(this.data);
  }

  /**
   * A card that leaves the stage while ready still holds its effect, so it is dropped here too.
   */
  protected override leftStage(): void {
    super.leftStage();
    this.removeEffect();
  }

  private onGetRewardClick() {
    // The time is checked at the tap, because a card drawn as ready can still be on screen when
    // the event ends.
    if (ActDaBiaoModel.ins().getEndTimeCdMs() <= 0) Toast.popTip(Lang.ACT_DABIAO_TIME_OVER);
    else ActDaBiaoCtrl.ins().requestGetReward(this.data.takeType);
  }

  private onJumpClick() {
    const { takeType } = this.data;
    Vclose('ActReachMainView');
    this.removeEffect();
    // Goal 3 jumps to the view numbered 1176; goals 1 and 2 both lead to the battle view.
    if (takeType === MONTH_CARD) void Vmgr.jump2ViewById(CARDS);
    else Vopen('BattleView');
  }

  private removeEffect() {
    this.effect?.removeSelf();
    this.effect = null;
  }
}
