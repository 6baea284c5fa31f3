/*
 * Runs the spirit draw of a theme event, paid for with the item elfFightCoin. A tap goes through
 * call, which checks the coins and hands the request to Drawing; the answer comes back as
 * postElfFightDraw, on which play runs the effect and showRewards opens the result. The rewards
 * wait in the model in between, so a draw that was cut short by leaving is still shown at the next
 * visit. Until elfFightUI is there, refresh and call do nothing.
 */
import type { Parts } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { playOnce } from '../../framework/anim/playOnce';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RewardHelp } from '../../records/RewardHelp';
import { price } from '../../ui/cost/price';
import { Drawing } from '../../ui/draw/Drawing';
import { drawPanel, drawTime } from '../../ui/draw/drawSkin';
import { full, onPaper } from '../../ui/kit/look';
import { ThemeActBase } from '../theme/ThemeActBase';
import { ElfFightLogView } from './ElfFightLogView';
import { ElfFightPickView } from './ElfFightPickView';

const RULE = 390;

const skin = {
  self: { is: 'Self', ...full },
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/spirit_bamboo.jpg' },
  figure: { is: 'HeartFigure', midX: 0, bottom: 352 },
  grpTime: drawTime,
  held: { is: 'MoneySlot', right: 20, top: 14 },
  btnHelp: { is: 'IconButton', left: 10, top: 76, icon: 'icon/funcicons/book.png', label: '概率' },
  btnLog: { is: 'IconButton', left: 10, top: 196, icon: 'icon/funcicons/mail.png', label: '记录' },
  slot: { is: 'HeartSlot', right: 24, top: 90 },
  grpGoals: {
    is: 'Card', left: 14, right: 14, bottom: 176, height: 150, parts: {
      labCount: { is: 'Label', ...onPaper.strong, size: 22, left: 22, top: 12 }, chests: { is: 'ChestBar', left: 26, right: 26, top: 36 },
    },
  },
  panel: drawPanel,
  cover: { is: 'Plate', ...full, colour: 0, alpha: 0.7, visible: false },
  grpEffect: { is: 'Group', midX: 0, midY: 0, touchable: false, childrenTouchable: false },
} satisfies Parts;

/** Spirits are called with bells; the one at heart comes within so many draws. */
export class ElfFightDrawView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;
  private draw!: Drawing;

  /**
   * The Drawing has to exist before the buttons and play can use it. A draw is observed twice:
   * once to play the effect and once to refresh the counts. The bag is listened to as well, since
   * the coins held can change without a draw.
   */
  override onAdded(): void {
    super.onAdded();
    const { ui, _model } = this;
    this.draw = new Drawing(this, { question: 2138, buttons: [ui.btnOne, ui.btnTen], cover: ui.cover });
    this.addTouchEvent(ui.btnOne, () => this.call(1));
    this.addTouchEvent(ui.btnTen, () => this.call(10));
    this.addTouchEvent(ui.held.ui.btnAdd, () => Vopen('ItemGetWayView', _model.elfFightCoin));
    // Picking a spirit and reading the rates both need elfFightUI, so these taps do nothing until
    // it has come.
    this.addTouchEvent(ui.slot, () => _model.elfFightUI && Vopen(ElfFightPickView));
    this.addTouchEvent(ui.btnHelp, () => _model.elfFightUI && Vopen('LotteryHelpView', RULE, _model.elfFightUI.rates));
    this.addTouchEvent(ui.btnLog, () => Vopen(ElfFightLogView));
    this.observe(_model.postElfFightDraw, this.play);
    this.refreshOn(
      this.refresh, _model.postElfFightUI, _model.postElfFightDraw, _model.postElfFightChangeElf, _model.postElfFightGoal,
      BagModel.ins().postUpdateItem,
    );
    this.sentViewUiMsg();
    // He has left during the last draw.
    this.showRewards();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.ui.grpEffect.clear();
  }

  private refresh() {
    const { ui, _model: { elfFightUI: info, elfFightCoin } } = this;
    if (!info) return;
    const { drawCount, luckyValue, maxLucky, elf_no = 0, goals = [] } = info;
    this.updateTime();
    ui.held.icon = PropItemInfo.getSmallIconUrl(elfFightCoin);
    ui.held.amount = BagModel.ins().getGoodsNumByNo(elfFightCoin);
    // The words tell how many draws are left at most: with maxLucky 80 and luckyValue 35 they say
    // 45.
    ui.figure.show(elf_no, StringUtils.format(Lang.LIMIT_CARD_HEART, maxLucky - luckyValue));
    ui.slot.show(elf_no);
    // One draw costs one coin, so the count serves as the label, as the price and, in call, as the
    // amount to check.
    for (const [button, cost, count] of [[ui.btnOne, ui.cost1, 1], [ui.btnTen, ui.cost10, 10]] as const) {
      button.label = StringUtils.format(Lang.LIMIT_CARD_DRAW, count);
      cost.show([price(elfFightCoin, count)]);
    }
    ui.labCount.text = StringUtils.format(Lang.LIMIT_CARD_DRAWN, drawCount);
    // The drawCount of a goal is renamed to at, which keeps it apart from the player's own
    // drawCount that the bar is measured against. A claim sends this threshold, not the index of
    // the chest.
    const chests = goals.map(({ drawCount: at, reward_no: rewId, is_taken: isTaken }) => ({ at, rewId, isTaken }));
    ui.chests.show(drawCount, chests, ({ at }) => this._ctrl.sendElfFightGoal(this.themeId, this.tab_no, at));
  }

  /**
   * With 7 coins a tap on ten opens the ways to get more and sends nothing; with 10 or more the
   * request goes to Drawing.
   */
  private call(count: number) {
    const { elfFightUI, elfFightCoin } = this._model;
    if (!elfFightUI) return;
    if (BagModel.ins().getGoodsNumByNo(elfFightCoin) < count) return void Vopen('ItemGetWayView', elfFightCoin);
    this.draw.ask(() => this._ctrl.sendElfFightDrawMsg(this.themeId, this.tab_no, count));
  }

  /**
   * Drawing gets two functions: the first starts the effect and reports its end, the second clears
   * the effect and shows what was won.
   */
  private play() {
    const { grpEffect } = this.ui;
    this.draw.show((end) => playOnce(grpEffect, { dbName: 'chongwuzhaohuan', aniName: 'effect', done: end }), () => {
      grpEffect.clear();
      this.showRewards();
    });
  }

  /**
   * The model's list is emptied before the window opens, so the same rewards are not shown twice.
   * An empty list opens nothing, which lets onAdded call this on each visit.
   */
  private showRewards() {
    const rewards = this._model.elfFightRewards.flatMap(RewardHelp.disposeRewardInfo);
    this._model.elfFightRewards = [];
    if (rewards.length) Vopen('LimitedTimeDrawRewView', { rewards, noSort: true });
  }
}
