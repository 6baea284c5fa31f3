/*
 * Lets the player pour hero experience into the furnace, take back what is not refined and collect
 * finished crystals. The furnace's state lives in the model's mainInfo; refresh copies it into the
 * window and starts the countdown. The amount bar counts crystals, and heroExp turns that count
 * into the experience that is both priced and sent. Taps go through putIn, askBack and
 * takeCrystals, which check the state before they call the controller. When a crystal falls due
 * the window asks the server for the new state instead of reckoning it itself.
 */
import type { Label, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { utilHooks } from '../../framework/util/utilHooks';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { BaseWin } from '../../framework/view/BaseWin';
import { PropItemInfo } from '../../records/PropItemInfo';
import { RoleModel } from '../../role/RoleModel';
import { Cost } from '../../ui/cost/Cost';
import { price } from '../../ui/cost/price';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { across, onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneHelp } from './JadeThroneHelp';
import { JadeThroneModel } from './JadeThroneModel';

const TITLE = '提炼结晶';

const skin = {
  backRect: { is: 'Veil' },
  groupBg: {
    is: 'WinFrame', midX: 0, midY: 0, width: 660, height: 860, title: TITLE, parts: {
      well: {
        is: 'Inset', ...across, top: 84, height: 360, parts: {
          bottle: {
            is: 'Group', x: 54, y: 34, width: 220, height: 230, touchable: true, childrenTouchable: false, parts: {
              imgGlow: { is: 'Picture', midX: 0, midY: 0, width: 220, height: 220, source: 'kit/glow' },
              imgBottle: { is: 'Picture', midX: 0, midY: 0, width: 176, height: 176, source: 'icon/itemBig/essence_potion.png' },
              labBottle: { is: 'Label', ...onPaper.strong, midX: 0, bottom: 0 },
            },
          },
          labBottleTips: { is: 'Label', ...onPaper.note, x: 54, width: 220, alignX: 'middle', y: 272 },
          imgTo: { is: 'Picture', x: 296, y: 134, source: 'kit/becomes', scale: 1.3 },
          crystal: { is: 'BasePropItem', x: 392, y: 92 },
          labRate: { is: 'Label', ...onPaper.note, x: 340, width: 200, alignX: 'middle', y: 206 },
          grpLeft: {
            is: 'Group', midX: 0, bottom: 18, row: { gap: 10, alignY: 'middle' }, parts: {
              imgClock: { is: 'Picture', source: 'kit/clock' }, labLeft: { is: 'Label', ...onPaper.strong },
            },
          },
        },
      },
      btnTake: { is: 'GreenButton', midX: 0, top: 466, label: '提取结晶' },
      labAmount: { is: 'Label', ...onPaper.body, midX: 0, top: 570 },
      amount: { is: 'AmountBar', midX: 0, top: 612 },
      costs: { is: 'CostRows', midX: 0, bottom: 120 },
      btnPutIn: { is: 'GoldButton', midX: 0, bottom: 32, label: '放 入' },
    },
  },
} satisfies Parts;

/** Hero experience becomes crystals for the increase, one after the other. What is not refined yet can be taken back. */
export class JadeThroneInjectView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const { bottle, btnTake, btnPutIn, amount, labRate, well } = this.ui, model = JadeThroneModel.ins();
    // Written once, since the time for a crystal comes from the table and not from the furnace's
    // state.
    labRate.text = StringUtils.format(Lang.JADE_THRONE_ENHANCE_RATE_EFFICIENCY, JadeThroneHelp.baseCnf.CrystalTime);
    well.touchable = true;
    // The bottle has two uses: with experience in the furnace a tap asks to take it back, and with
    // none it does the same as the button below.
    this.addTouchEvent(bottle, () => (model.mainInfo.furnaceExp ? this.askBack() : this.putIn()));
    this.addTouchEvent(btnPutIn, () => this.putIn());
    this.addTouchEvent(btnTake, () => this.takeCrystals());
    this.addEUIEvent(amount, 'change', () => this.showCosts());
    // The role's attributes are listened to as well, so that the costs are shown again when what
    // the player owns changes.
    this.refreshOn(this.refresh, model.postePutInExp, ...RoleModel.ins().on('ATTRS_CHANGED'));
    // Sent after the listeners are in place, so that a state posted in answer finds them ready.
    JadeThroneCtrl.ins().requeseRefreshExp();
  }

  /** So many more find room. */
  private get room() {
    const { CrystalExp, CrystalMax } = JadeThroneHelp.baseCnf;
    // A crystal that is partly refined takes a whole place. If a crystal needed 1000 and the
    // maximum were 10, 2500 in the furnace would count as 3 and leave room for 7. Finished
    // crystals do not count against the room.
    return CrystalMax - Math.ceil(JadeThroneModel.ins().mainInfo.furnaceExp / CrystalExp);
  }

  private refresh() {
    const { labBottle, labBottleTips, crystal, grpLeft, labLeft, btnTake, labAmount, amount, btnPutIn } = this.ui, { room } = this;
    const { furnaceExp, crystalls, furnaceTime } = JadeThroneModel.ins().mainInfo, { CrystalItem } = JadeThroneHelp.baseCnf;
    // Of the text for putting in, just the last two characters are used as the word in the tip;
    // the one for taking back is used whole.
    const action = furnaceExp ? Lang.JADE_THRONE_BOTTLE_TAKEBACK : Lang.JADE_THRONE_BOTTLE_PUTIN.slice(-2);
    labBottle.text = `${furnaceExp}`;
    labBottleTips.text = StringUtils.format(Lang.JADE_THRONE_BOTTLE_TIPS, action);
    crystal.data = PropItemInfo.createCfgItem(CrystalItem, crystalls);
    btnTake.greyed = !crystalls;
    grpLeft.visible = !!furnaceExp;
    labAmount.text = StringUtils.format(Lang.JADE_THRONE_INJECT_SLECTL_LIMIT_NUM, room);
    // The bar's maximum stays at 1 even when there is no room, so the refusal has to come from
    // putIn, not from the bar.
    amount.max = Math.max(1, room);
    btnPutIn.greyed = !room;
    // Comes after the new maximum, because the costs are worked out from the bar's value.
    this.showCosts();
    // The countdown runs to the next crystal, and its end asks the server for the new state. The
    // label meanwhile shows the time to the last crystal, which showLeft reckons for itself. An
    // empty furnace passes 0, so there is nothing to wait for.
    TimeDownController.until(labLeft, furnaceExp ? furnaceTime : 0, this.showLeft, () => JadeThroneCtrl.ins().requeseRefreshExp());
  }

  /** Until the last one is ready. */
  private readonly showLeft = (label: Label) => {
    const { furnaceExp, furnaceTime } = JadeThroneModel.ins().mainInfo, { CrystalExp, CrystalTime } = JadeThroneHelp.baseCnf;
    // furnaceTime already covers the first crystal, hence the minus one. With 2500 in the furnace,
    // 1000 and 600 seconds for a crystal and furnaceTime at 5000, three are due and the last is
    // ready at 5000 + 2 × 600 = 6200.
    const end = furnaceTime + (Math.ceil(furnaceExp / CrystalExp) - 1) * CrystalTime;
    // Held at 0, so a moment that has just passed does not show as negative time.
    label.text = DateUtils.getFormatBySecond1(Math.max(0, Math.ceil(end - utilHooks.serverTime())));
  };

  /**
   * Whole crystals' worth of experience. The price shown and the amount sent both come from here,
   * so they cannot differ.
   */
  private get heroExp() {
    return this.ui.amount.value * JadeThroneHelp.baseCnf.CrystalExp;
  }

  private showCosts() {
    this.ui.costs.show([price('heroexp', this.heroExp)]);
  }

  private putIn() {
    // Room is checked before the price. The check is needed here besides the greyed button,
    // because the bottle leads to this method too.
    if (!this.room) Toast.popTip(StringUtils.format(Lang.JADE_THRONE_INJECT_SLECTL_LIMIT_NUM, 0));
    else if (this.ui.costs.firstShort(false)) Toast.popTip(Lang.JADE_THRONE_INJECT_NOT_ENOUGH);
    else JadeThroneCtrl.ins().requesePutinExp(this.heroExp);
  }

  private askBack() {
    const { furnaceExp } = JadeThroneModel.ins().mainInfo;
    // The price of 0 is made merely to get the name of the experience for the question.
    const question = StringUtils.format(Lang.JADE_THRONE_TAKE_BACK_EXP, furnaceExp, new Cost(price('heroexp', 0)).name);
    ConfirmWin.showTips(question, () => JadeThroneCtrl.ins().requeseTakebackExp());
  }

  private takeCrystals() {
    if (JadeThroneModel.ins().mainInfo.crystalls) JadeThroneCtrl.ins().requeseTakeoutCrystalls();
    else Toast.popTip(Lang.JADE_THRONE_CRYSTALLSETMPTY_TIPS);
  }
}
