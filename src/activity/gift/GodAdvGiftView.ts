/*
 * Runs the page of the prize board: it shows coins, round and slots, asks for a draw, spins the
 * board to the result and then opens the rewards. What it shows comes from the model, and a
 * refresh redraws it from there. A draw goes through the shared Drawing, which gets the request
 * first and the animation once the result is in. Won rewards wait in the model until they are
 * shown, so a draw whose page was closed midway is made up for when the page is next added.
 */
import type { godadventure_gift } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { PathUtil } from '../../framework/util/PathUtil';
import { Vopen } from '../../framework/view/ViewMgr';
import { RewardHelp } from '../../records/RewardHelp';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Drawing } from '../../ui/draw/Drawing';
import { drawTime } from '../../ui/draw/drawSkin';
import { full, onInk, onPicture } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { ThemeActBase } from '../theme/ThemeActBase';

const COIN = 'godareacoin';
/** The server's red point that says that there is something to draw. */
const RED = 28901;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/gift_vault.jpg' },
  grpTime: drawTime,
  held: { is: 'MoneySlot', right: 20, top: 14 },
  labRound: { is: 'Label', ...onPicture.title, midX: 0, midY: -425 },
  board: { is: 'GodAdvGiftBoard', midX: 0, midY: -60 },
  panel: {
    is: 'Ink', left: 14, right: 14, bottom: 12, height: 166, parts: {
      grpGet: {
        is: 'Group', midX: 0, top: 16, width: 300, height: 136, parts: {
          cost: { is: 'CostRows', midX: 0, top: 0, isDark: true }, labFree: { is: 'Label', ...onInk.good, midX: 0, top: 6 },
          btnGo: { is: 'GoldButton', midX: 0, bottom: 6, width: 250, label: '抽 奖', tapSound: 103 },
        },
      },
      grNext: { is: 'Group', right: 20, bottom: 22, parts: { btnNext: { is: 'BlueButton', width: 180, label: '下一轮' } } },
    },
  },
} satisfies Parts;

type Drawn = Partial<godadventure_gift.S2c_godadventure_gift_reward>;

/** A board of ten prizes, drawn one after the other; with the great one the way to the next board is open. */
export class GodAdvGiftView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  private draw!: Drawing;

  override onAdded(): void {
    super.onAdded();
    const { btnGo, btnNext, held } = this.ui, { _model } = this;
    // Both buttons are handed over, since going on to the next round during a draw would change
    // the board under it.
    this.draw = new Drawing(this, { question: 1797, buttons: [btnGo, btnNext], takesTouches: true });
    held.icon = PathUtil.getVirtualPath(COIN);
    this.addTouchEvent(held.ui.btnAdd, () => Vopen('ItemGetWayView', COIN));
    this.addTouchEvent(btnGo, () => this.drawGift());
    this.addTouchEvent(btnNext, () => this.goOn());
    this.observeServerRedPoint(btnGo, RED);
    // The observers are set up before the page sends its request below, so that they are in place
    // for the answer.
    this.observe(_model.postGodAdvGiftResult, this.spin);
    this.refreshOn(this.refresh, _model.postGodAdvGiftUi);
    this.sentViewUiMsg();
    // He has left during the last draw.
    this.showRewards();
  }

  private get info() {
    return this._model.godAdvGiftData;
  }

  private get hasSlots(): boolean {
    // A slot without a status, or with 0, is still to be drawn. Without data there are none.
    return !!this.info?.iinfo?.some(({ status }) => !status);
  }

  private refresh() {
    const { info, ui } = this;
    if (!info) return;
    const { amount, consume_cnt, is_first, is_next_round, cur_round, iinfo = [] } = info;
    this.updateTime();
    ui.held.amount = amount;
    ui.labRound.text = Lang.ROUND_DESC.replace('{0}', `${cur_round || 1}`);
    ui.board.show(iinfo);
    ui.grpGet.visible = this.hasSlots;
    // Both groups can be visible at once, when the next round is open and slots are still left.
    ui.grNext.visible = !!is_next_round;
    ui.labFree.text = is_first ? Lang.FREE : '';
    // A free draw shows no cost row, as the word for free takes its place.
    ui.cost.show(is_first ? [] : [{ isVitem: COIN, hadNum: amount, needNum: consume_cnt }]);
  }

  private drawGift() {
    const { info } = this;
    if (!info) return;
    // With 3 coins and a cost of 5 he is shown where to get more, and nothing is sent. A free draw
    // passes both this check and the next.
    if (!info.is_first && info.amount < info.consume_cnt) return void Vopen('ItemGetWayView', COIN);
    if (!info.is_first && !this.hasSlots) return Toast.popTip(Lang.GOD_ADV_GIFT_TIPS6);
    // The request is wrapped in a function, so that Drawing decides when it goes out.
    this.draw.ask(() => this._ctrl.sendGodAdGiftGo());
  }

  private goOn() {
    // An empty board moves on at once; while slots are left, he must confirm first.
    if (!this.hasSlots) this._ctrl.sendGodAdvNext();
    else ConfirmWin.showTips(Lang.GOD_ADV_GIFT_TIPS8, () => this._ctrl.sendGodAdvNext());
  }

  /** Whatever becomes of the board meanwhile, what was won is shown. */
  private spin({ idx = 1 }: Drawn) {
    const { board } = this.ui;
    this.draw.show((end) => {
      // The board gets the end callback before it starts to play, so that it has it when the light
      // stops.
      board.setGetWardFunc(end);
      board.playLotteryResult({ index: idx - 1 });
    }, () => {
      // The board is asked for anew only after the spin, so that it shows the drawn slot as won.
      this.sentViewUiMsg();
      this.showRewards();
    });
  }

  private showRewards() {
    const rewards = RewardHelp.allRewardInfo(this._model.godAdvGiftRewards);
    // Emptied as soon as they are read: both the end of a spin and the adding of the page come
    // here, and the same rewards must not appear twice.
    this._model.godAdvGiftRewards = [];
    if (rewards.length) Vopen('RewardView', { rewards, isShowRarity: true });
  }
}
