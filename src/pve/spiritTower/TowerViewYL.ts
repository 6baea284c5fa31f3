/*
 * Runs the tower's main window: the list of floors, the prize of the next one, the attempts left
 * and the buttons to fight, begin again, buy and see the ranking. initUI binds the taps, and open
 * binds the news of the models, on which show redraws all of it. Fights, purchases and requests go
 * through TowerYLCtrl, whose results come back by way of TowerYLModel. The window also starts the
 * replays that its rows ask for.
 */
import type { Parts } from '../../engine';
import { FightCtrl } from '../../battle/flow/FightCtrl';
import { FightModel } from '../../battle/flow/FightModel';
import { Lang } from '../../framework/config/Lang';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import { MoneyType } from '../../role/MoneyType';
import { ConfirmBuyUseMonWin } from '../../ui/dialog/ConfirmBuyUseMonWin';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { onInk } from '../../ui/kit/look';
import { PropType } from '../../records/PropType';
import { Toast } from '../../ui/toast/Toast';
import { TowerHelperYL } from './TowerHelperYL';
import { TowerYLCtrl } from './TowerYLCtrl';
import { TowerYLModel } from './TowerYLModel';

const skin = {
  imgBg: { is: 'Scenery', midY: 0, source: 'ui2/bg/tower_of_elves.jpg' },
  scroll: {
    is: 'Scroller', left: 24, right: 24, top: 100, bottom: 330, scrollsX: false, parts: {
      list: { is: 'List', rowClass: 'TowerItemYL', column: {} },
    },
  },
  grpDown: {
    is: 'Ink', left: 24, right: 24, bottom: 118, height: 198, touchable: true, parts: {
      labPrize: { is: 'Label', ...onInk.note, x: 20, y: 16, text: '通关奖励' },
      listPrize: { is: 'List', rowClass: 'BasePropItem', x: 124, y: 10, scale: 0.72, row: { gap: 10 } },
      labCount: { is: 'Label', ...onInk.body, right: 70, y: 32 },
      btnAdd: { is: 'PlusButton', right: 14, y: 24, width: 44, height: 44 },
      btnAgain: { is: 'BlueButton', midX: -130, bottom: 18, label: '重新挑战' },
      btnFight: { is: 'GoldButton', midX: 130, bottom: 18, label: '挑 战' },
    },
  },
  comTopView: { is: 'TopStrip', title: '精灵塔', moneys: [2] },
  btnRank: { is: 'BlueButton', right: 24, bottom: 26, label: '排行奖励' },
  backBtn: { is: 'BackButton', left: 18, bottom: 18 },
} satisfies Parts;

/** The spirit tower: a boss on each floor, who keeps his wounds until he falls. */
export class TowerViewYL extends BaseWin<typeof skin> {
  static override skin: object = skin;

  override initUI(): void {
    super.initUI();
    const { btnFight, btnAgain, btnAdd, btnRank } = this.ui, model = TowerYLModel.ins(), ctrl = TowerYLCtrl.ins();
    // The attempts are looked up at the tap, not when the window is built, so a purchase or a
    // fight in between counts.
    this.addTouchEvent(btnFight, () => (model.mainUIInfo.battle_cnt > 0 ? ctrl.fight() : this.buy()));
    // Beginning again doesn't look at battle_cnt, so it can be chosen with no attempt left; it
    // asks first, since it sets a wounded boss against the team whole.
    this.addTouchEvent(btnAgain, () => ConfirmWin.showTips(Lang.TOWERYL_AGAIN, () => ctrl.fight(true)));
    this.addTouchEvent(btnAdd, () => this.buy());
    this.addTouchEvent(btnRank, () => Vopen('TowerRankViewYL'));
  }

  override open(): void {
    super.open();
    const model = TowerYLModel.ins();
    this.refreshOn(this.show, ...model.on('REFRESH_TOWER_LIST'), model.postSetBuyBattleBack);
    // Answers the replay button of TowerItemYL, which sends its request under this same window
    // name.
    this.observe(FightModel.ins().postRequestFightRecord, (asked) => FightCtrl.ins().onRequestFightRecord(asked, 'TowerViewYL'));
    // Attempts and floors can both change with the day, so a window left open asks for the two
    // anew.
    this.refreshOn(this.ask, ...GameSceneModel.ins().newDay);
  }

  private ask() {
    TowerYLCtrl.ins().requestMainUIInfo();
    TowerYLCtrl.ins().requestPassInfo();
  }

  private show() {
    const { list, listPrize, labPrize, labCount, btnAdd, btnFight, btnAgain } = this.ui, model = TowerYLModel.ins(), { isOver } = model;
    const { battle_cnt, max_hp, left_hp } = model.mainUIInfo, { FreeBattleCnt } = TowerHelperYL.getTowerBaseConf();
    list.rows.replaceAll(model.towerList);
    // Behind the last floor there is no table row, so the prize is undefined: the list is emptied
    // and the label says that all is done.
    const prize = TowerHelperYL.getTowerDataYLByKey(model.currTowerNum)?.Reward;
    listPrize.rows.replaceAll(prize ? PropType.getFirstRewardList(prize) : []);
    labPrize.text = prize ? Lang.TOWERYL_PRIZE : Lang.TOWERYL_DONE;
    const colour = battle_cnt > 0 ? ColorUtil.DARK_COMMON_GREEN : ColorUtil.DARK_COMMON_RED;
    // Once climbing is closed, the closing text takes the place of the count, whatever attempts
    // are left.
    labCount.runs = TextFlow(isOver ? Lang.TOWERYL_OVER : StringUtils.format(Lang.TOWERYL_COUNT, battle_cnt, FreeBattleCnt, colour));
    btnAdd.visible = !isOver;
    // Off both behind the last floor and after the closing. With no attempts it stays on, because
    // the tap then offers to buy one.
    btnFight.enabled = !model.isAtTop && !isOver;
    // Beginning again makes sense once the boss has lost hit points; an unhurt one is whole
    // already.
    btnAgain.visible = left_hp < max_hp && !isOver;
    // Must follow the line above, whose result it reads: the button moves to the middle when it
    // stands alone, and to the right beside btnAgain.
    btnFight.midX = btnAgain.visible ? 130 : 0;
  }

  private buy() {
    // buy_cnt is what may still be bought, so the purchases made are the rest of the price list.
    // With 5 prices and 3 left, 2 are bought, and getBuySpend(2) gives the third price.
    const { buy_cnt } = TowerYLModel.ins().mainUIInfo, bought = TowerHelperYL.getTowerBaseConf().BattlePrices.length - buy_cnt;
    // With nothing left to buy a short message ends it here, before a price is worked out.
    if (buy_cnt <= 0) return Toast.popTip(Lang.SWEEP_COUNT_USE_END);
    const left = StringUtils.format(Lang.STRING_FORMAT2, ColorUtil.NEW_COMMON_GREEN, buy_cnt);
    const buyLimitDesc = StringUtils.format(Lang.TOWERYL_BUY_TIPS1, left), needNum = TowerHelperYL.getBuySpend(bought);
    const cost = { type: MoneyType.RealYuanBao, needNum, buyLimitDesc };
    // The purchase is sent from the callback of the dialog; opening the dialog alone costs
    // nothing.
    ConfirmBuyUseMonWin.showBuyView(Lang.TOWERYL_BUY_TIPS2, cost, () => TowerYLCtrl.ins().buyBattle());
  }
}
