/*
 * Runs the kitchen page. The chosen recipe and the foods put in are kept in the model; a tap
 * changes them there, and the model's events bring refresh, which draws the page from the model
 * again. Cooking goes from cook through the request to the answer, which starts play, then
 * showMade, and at last asks for fresh data. The result waits in cardFoodMade until it has been
 * shown.
 */
import { Tween } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { GameSceneModel } from '../../role/GameSceneModel';
import { Share, ShareHelper } from '../../social/share/ShareHelper';
import { Drawing } from '../../ui/draw/Drawing';
import { RewardModel } from '../../ui/reward/RewardModel';
import { Toast } from '../../ui/toast/Toast';
import { CardFoodMaxLimit, Cooked, type FoodMenu } from '../theme/links/ThemeFoodData';
import { ThemeActBase } from '../theme/ThemeActBase';
import { CardFoodHelp } from './CardFoodHelp';
import type { Food } from './CardFoodItem';
import { CardFoodSkin } from './CardFoodSkin';

const POT = 4;
/** One food falls after the other, and then it cooks for a while. */
const [FALL, COOK] = [220, 1500];

/** A kitchen: three foods make a dish, and whoever knows its recipe can teach it. */
export class CardFoodView extends ThemeActBase<typeof CardFoodSkin> {
  static override skin: object = CardFoodSkin;
  private draw!: Drawing;

  override onAdded(): void {
    super.onAdded();
    const { ui, _model, _ctrl } = this;
    ui.pot.show(POT);
    this.draw = new Drawing(this, { question: 1554, buttons: [ui.btnCook, ui.btnFill, ui.grpSlots, ui.grpFoods] });
    this.addEUIEvent(ui.listMenu, 'selected', () => _model.postMakeMenuSelect(ui.listMenu.selectedItem as FoodMenu));
    this.addEUIEvent(ui.listFood, 'rowTap', ({ data }) => this.tapFood(data.item as Food));
    // A slot's place in the row is the index of the food put in. An empty slot gives undefined,
    // which takeOut ignores.
    this.slots.forEach((slot, i) => this.addTouchEvent(slot, () => this.takeOut(_model.getCFPutTagByIndex(i))));
    this.addTouchEvent(ui.btnCook, this.cook);
    this.addTouchEvent(ui.btnFill, this.fill);
    this.addTouchEvent(ui.btnAsk, this.askHelp);
    this.addTouchEvent(ui.btnLog, () => _ctrl.sendCardfoodLogUi());
    this.observe(_model.postCardfoodMake, this.play);
    this.observe(_model.postCardfoodLogUi, this.showLog);
    const { postCardFoodUI, postMakeMenuSelect, postCFSelectItem, postCFClearSelectItems, postCardfoodProReward } = _model;
    this.refreshOn(this.refresh, postCardFoodUI, postMakeMenuSelect, postCFSelectItem, postCFClearSelectItems, postCardfoodProReward);
    // Things may have changed on the server while the line was down, so the tab is asked for
    // again.
    this.refreshOn(this.sentViewUiMsg, ...GameSceneModel.ins().on('EVENT_RECONNECT_SUCESS'));
    // He has left while it cooked.
    this.showMade();
  }

  /**
   * The falling foods and the end of the show are steps of a tween on this view; left running,
   * they would reach for the pot of a page that is gone.
   */
  override onRemoved(): void {
    super.onRemoved();
    Tween.stop(this);
  }

  private get slots() {
    const { slot1, slot2, slot3 } = this.ui;
    return [slot1, slot2, slot3];
  }

  private refresh() {
    const { ui, _model } = this, info = _model.cardFoodUi;
    if (!info) return;
    const { minfo = [], finfo = [], pinfo = [], progress_value, ask_left } = info;
    this.updateTime();
    // Without a choice the first dish is taken. refresh listens to this very event, but with
    // makeMenu set it doesn't choose again.
    if (!_model.makeMenu && minfo[0]) _model.postMakeMenuSelect(minfo[0]);
    // What is used up does not lie there any more.
    for (const { tag, cnt } of finfo) if (!cnt && _model.getCFSelectItemNum(tag)) _model.postCFSelectItem(tag, false, false);
    ui.listMenu.rows.replaceAll(minfo);
    // Looks for the number and not for the object, as the chosen dish may come from an earlier
    // list. If it is missing the index is -1.
    ui.listMenu.selectedIndex = minfo.findIndex(({ no }) => no === _model.makeMenuNo);
    ui.listFood.rows.replaceAll(finfo.map(({ tag, cnt }) => ({ tag, cnt, isPut: _model.getCFSelectItemNum(tag) > 0 })));
    this.showSlots();
    ui.labSkill.text = StringUtils.format(Lang.CARDFOOD_SKILL, progress_value);
    // Turns the server's step into what the chest bar takes: progress 10 with reward_no 7 becomes
    // at 10 with rewId 7.
    const steps = pinfo.map(({ progress: at, reward_no: rewId, is_taken: isTaken }) => ({ at, rewId, isTaken }));
    ui.chests.show(progress_value, steps, ({ at }) => this._ctrl.sendCardfoodProReward(at));
    ui.btnAsk.label = StringUtils.format(Lang.CARDFOOD_ASK, ask_left);
    ui.btnAsk.enabled = ask_left > 0;
  }

  /** Where a slot is empty, the recipe shows what belongs there. */
  private showSlots() {
    // Only the first prize of the first group is shown. Without a recipe or a reward row the
    // fallbacks leave prize undefined instead of failing.
    const { ui, _model } = this, menu = _model.makeMenu, [prize] = Conf.RewardData[menu?.reward_no ?? 0]?.[0] ?? [];
    this.slots.forEach((slot, i) => {
      // A food put in goes before the recipe. With one food in and a recipe of three, slot 1 is
      // drawn full with rank 2, while slots 2 and 3 show the recipe's foods at alpha 0.4 with rank
      // 0.
      const put = _model.getCFPutTagByIndex(i), tag = put ?? menu?.material?.[i];
      Object.assign(slot, { icon: tag ? PropItemInfo.getIoncUrl(tag) : null, rank: put ? 2 : 0 });
      slot.ui.imgIcon.alpha = put ? 1 : 0.4;
    });
    ui.icon.data = prize && PropItemInfo.createInfo(prize.RewardTag ?? 'item', prize.AmountMin, prize.ItemNo);
  }

  /**
   * The order matters: a food already put in is taken out, one that is at hand is put in, and only
   * one that is used up leads to the ways to get it.
   */
  private tapFood({ tag, cnt }: Food) {
    if (this._model.getCFSelectItemNum(tag)) this.takeOut(tag);
    else if (cnt) this._model.postCFSelectItem(tag, true);
    else Vopen('ItemGetWayView', tag);
  }

  private takeOut(tag: string | undefined) {
    if (tag) this._model.postCFSelectItem(tag, false);
  }

  /** All that the recipe wants. */
  private fill() {
    const { _model } = this, { material = [], unlock } = _model.makeMenu ?? {};
    // With no recipe chosen unlock is undefined, so the player gets the same tip as for a dish he
    // hasn't learnt.
    if (!unlock) return Toast.popTip(Lang.CARDFOOD_LACKS);
    // Looks through the whole recipe before anything is cleared; if a food is lacking, what lies
    // in the slots stays as it was.
    const missing = material.find((tag) => !_model.cardFoodUi?.finfo?.some((food) => food.tag === tag && food.cnt));
    if (missing) return void Vopen('ItemGetWayView', missing);
    _model.postCFClearSelectItems();
    for (const tag of material) _model.postCFSelectItem(tag, true, false);
  }

  private cook() {
    // Too few foods end here with a tip, and no request goes out.
    const foods = this._model.getCfselectItems();
    if (foods.length < CardFoodMaxLimit) Toast.popTip(StringUtils.format(Lang.CARDFOOD_FEW, CardFoodMaxLimit));
    else this.draw.ask(() => this._ctrl.sendCardfoodMake(foods));
  }

  private askHelp() {
    const { makeMenu } = this._model;
    if (makeMenu) ShareHelper.open({ shareType: Share.FOOD, shareData: makeMenu });
    else Toast.popTip(Lang.CARDFOOD_CHOOSE);
  }

  private play() {
    // The foods have to be read before the selection is cleared in the next line, or nothing would
    // be left to drop into the pot.
    const { ui, _model } = this, foods = _model.getCfselectItems();
    _model.postCFClearSelectItems();
    // Each food waits 220 after its fall and the pot 1500 after the last: three foods take 3 * 220
    // + 1500 = 2160 until end is called.
    this.draw.show((end) => {
      const show = Tween.of(this);
      for (const tag of foods) show.call(() => ui.pot.drop(PropItemInfo.getIoncUrl(tag))).wait(FALL);
      show.wait(COOK).call(end);
    }, () => {
      // Steps still left in the tween must not run once the result is shown. The request
      // afterwards brings the new amounts of food.
      Tween.stop(this);
      this.showMade();
      this.sentViewUiMsg();
    });
  }

  /**
   * Called at the end of play and again whenever the page is added. Emptying cardFoodMade before
   * anything is shown keeps a result from appearing twice.
   */
  private showMade() {
    const { _model } = this, made = _model.cardFoodMade;
    if (!made) return;
    _model.cardFoodMade = null;
    if (made.type === Cooked.NONE) return Toast.popTip(Lang.CARDFOOD_FAILED);
    // A dish just learnt gets its tip in addition to the reward; only a failed one ends above
    // without a reward window.
    if (made.type === Cooked.NEW && made.one_minfo) {
      Toast.popTip(StringUtils.format(Lang.CARDFOOD_LEARNT, CardFoodHelp.getMenuName(made.one_minfo)));
    }
    RewardModel.ins().showRewardInfo(made.rinfo);
  }

  /**
   * Runs when the log has arrived, not at the tap, so it can tell whether there is anything to
   * list.
   */
  private showLog() {
    if (this._model.carFoodLogs.length) Vopen('CardFoodLogView');
    else Toast.popTip(Lang.CAPTCULE_LOG_TIP);
  }
}
