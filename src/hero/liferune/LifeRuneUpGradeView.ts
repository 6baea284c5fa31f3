/*
 * Runs one window for two jobs: raising the life rune of the current hero, or swapping it for
 * another of his at the same level. The open method stores mode and rune, refresh reads the rune
 * anew from the model and fills both cards, and the button sends the request. Answers come back
 * through the model, whose post methods set off refresh or goBack, so nothing here changes the
 * rune itself.
 */
import type { Touch, Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmBuyUseMonWin1 } from '../../ui/dialog/ConfirmBuyUseMonWin1';
import { Toast } from '../../ui/toast/Toast';
import type { MeterialRow } from '../equip/potential/PotentialCoMeterialItem';
import { HeroModel } from '../HeroModel';
import { LifeRuneCtrl } from './LifeRuneCtrl';
import { type LifeRune, LifeRuneHelper, type RuneShow } from './LifeRuneHelper';
import { LifeRuneUpExchangeViewSkin } from './LifeRuneUpExchangeViewSkin';

const RULE = 138;
/** The group of a hero's red points for it. */
const RED = 8;
/**
 * TipLifeRune passes the same number as the mode; any other value is handled as an exchange.
 */
const UPGRADE = 0;

/** Raises the life rune of the current hero by a level (0), or exchanges it for his other one (1). */
export class LifeRuneUpGradeView extends BaseWin<typeof LifeRuneUpExchangeViewSkin> {
  static override skin: object = LifeRuneUpExchangeViewSkin;
  override background = true;
  override showStyle = 3;
  override titNameSource = 'img_biaoti_stxz_ysz_png';
  /** Has the last level been reached? */
  fullGrade = false;
  private mode = UPGRADE;
  private rune: LifeRune | undefined;
  /**
   * This and the next field hold the pair last shown. The celebration of the last level is built
   * from them, so they must outlive the upgrade that leads to it.
   */
  private now: RuneShow | undefined;
  private after: RuneShow | undefined;

  override initUI(): void {
    super.initUI();
    const { btnDo, btnTips } = this.ui;
    const model = LifeRuneCtrl.ins().getModel();
    this.addTouchEvent(btnDo, () => (this.mode === UPGRADE ? this.upgrade() : this.exchange()));
    this.addTouchEvent(btnTips, ({ stageX: x, stageY: y }) => Vopen('RuleTipsView', { x, y }, 1, RULE));
    this.refreshOn(this.refresh, model.postLifeRuneAll, model.postLifeRuneUpdate);
    // Diamonds and materials can change while the rune stays the same, so the costs are redrawn
    // apart from the cards.
    this.refreshOn(this.showCosts, ...RoleModel.ins().on('ATTRS_CHANGED'), 'BagModel.postUpdateItem');
    this.refreshOn(this.showRed, HeroModel.ins().postLifeRune);
    // An exchange ends the window instead of redrawing it, which is why it is not among the news
    // for refresh.
    this.observe(model.postExchange, this.goBack);
  }

  override open(rune: LifeRune, mode = UPGRADE): void {
    super.open();
    this.mode = mode;
    this.state = mode === UPGRADE ? 'upGrade' : 'exchange';
    this.rune = rune;
    this.refresh();
  }

  /** The close button leads back to the rune, a tap beside the window does not. */
  override onTouchTap(touch: Touch): void {
    const isBack = [this.btnClose, this.part<Visual>('backBtn')].some((button) => button?.holds(touch.hit));
    if (isBack) this.goBack();
    else super.onTouchTap(touch);
  }

  private get heroId(): number {
    return HeroModel.ins().currentHeroId;
  }

  /**
   * The stored rune only shows that the window has been opened; what is drawn is read from the
   * model by the current hero. When the model no longer has a rune for him, the window closes.
   */
  private refresh() {
    if (!this.rune || this.fullGrade) return;
    this.rune = LifeRuneCtrl.ins().getModel().getSerLifeRune(this.heroId);
    if (!this.rune) return this.closeSelf();
    if (this.mode === UPGRADE) this.showUpgrade(this.rune);
    else this.showExchange(this.rune);
    this.ui.item0.data = this.now ?? null;
    this.ui.item1.data = this.after ?? null;
    this.showCosts();
    this.showRed();
  }

  /**
   * At level 8 the cards show 8 and 9. When the level above is missing, finish takes over before
   * either field is overwritten.
   */
  private showUpgrade({ lifeRuneNo, Streng }: LifeRune) {
    const next = LifeRuneHelper.setLifeRuneInfo(lifeRuneNo, Streng + 1);
    if (!next) return this.finish();
    this.now = LifeRuneHelper.setLifeRuneInfo(lifeRuneNo, Streng);
    this.after = { ...next, isNext: true };
  }

  /**
   * Both fields still hold the step just made: after a rise from 9 to 10, with no level 11, they
   * are 9 and 10. A fresh window opened at the last level has neither, so it closes without a
   * celebration.
   */
  private finish() {
    const { now, after } = this;
    // Set before closing, so that a later update does not pass refresh and celebrate a second
    // time.
    this.fullGrade = true;
    this.closeSelf();
    if (now && after) Vopen('LifeUpSucView', now, after, LifeRuneHelper.setSkillDes(after), LifeRuneHelper.setUpGradeAttr(after));
  }

  private showExchange({ lifeRuneNo, Streng }: LifeRune) {
    // All runes are looked up at the present level, so the exchange shows and keeps that level.
    const runes = LifeRuneHelper.getHeroActiveLifeRune(HeroModel.ins().currentHeroInfo?.HeroNo ?? 0, Streng);
    const other = runes.findLast(({ runeNo }) => runeNo !== lifeRuneNo);
    this.now = runes.find(({ runeNo }) => runeNo === lifeRuneNo);
    // With no other rune this is undefined: the second card gets null and the button does nothing.
    this.after = other && { ...other, isExchange: true };
  }

  private showCosts() {
    if (this.rune) this.ui.listMeterial.rows.replaceAll(this.mode === UPGRADE ? this.materials(this.rune) : this.diamonds(this.rune));
  }

  private materials({ lifeRuneNo, Streng }: LifeRune): MeterialRow[] {
    return LifeRuneHelper.getUpGardeCost(lifeRuneNo, Streng).map(({ itemNo, num, hasNum }) => (
      { data: PropItemInfo.createCfgItem(itemNo, 0), hadNum: hasNum, needNum: num }
    ));
  }

  /**
   * The currency is named by a word and not by an item number, so it needs a virtual item. The
   * diamonds() called inside is the function at the end, not this method.
   */
  private diamonds({ lifeRuneNo, Streng }: LifeRune): MeterialRow[] {
    return LifeRuneHelper.getExchangCost(lifeRuneNo, Streng).map(({ itemNo, num }) => (
      { data: PropItemInfo.createVirtualdItem(`${itemNo}`, 0), hadNum: diamonds(), needNum: num }
    ));
  }

  private showRed() {
    this.ui.btnDo.red = this.mode === UPGRADE && HeroModel.ins().getRedPoint(RED, this.heroId);
  }

  private upgrade() {
    const { lifeRuneNo, Streng } = this.rune!;
    // The first material that falls short leads to its sources, and no request is sent.
    const short = LifeRuneHelper.getUpGardeCost(lifeRuneNo, Streng).find(({ num, hasNum }) => hasNum < num);
    if (short) return Vopen('ItemGetWayView', short.itemNo);
    LifeRuneCtrl.ins().sendUpgradeLifeRune(this.heroId, 1);
  }

  private exchange() {
    // Hero and target are held from here on, because the player answers later and the getter would
    // read whoever is current by then.
    const { heroId, after } = this, { lifeRuneNo, Streng } = this.rune!;
    const [{ num: needNum } = { num: 0 }] = LifeRuneHelper.getExchangCost(lifeRuneNo, Streng);
    if (!after) return;
    ConfirmBuyUseMonWin1.show({
      // The picture of the money comes with its amount.
      content: Lang.LIFE_EXCHANGE_CONFIRM.replace('{0}', '{0}{1}'),
      moneyInfo: { type: MoneyType.RealYuanBao, needNum },
      btnLabels: [Lang.CANCEL, Lang.CONFIRM],
      // Buttons count from 0, so 1 is the confirm label. The diamonds are counted at the answer,
      // not at the question: with a price of 80, a balance of 80 passes and 79 brings the toast.
      cbFun: (button) => {
        if (button !== 1) return;
        if (diamonds() < needNum) Toast.popTip(Lang.LIFE_EXCHANGE_TIP1);
        else LifeRuneCtrl.ins().sendExchangeLifeRune(heroId, after.runeNo);
      },
    });
  }

  /**
   * After an exchange the model already holds the new rune, so the tip opens with that one.
   * Without a rune the window just closes.
   */
  private goBack() {
    const rune = LifeRuneCtrl.ins().getModel().getSerLifeRune(this.heroId);
    this.closeSelf();
    if (rune) Vopen('TipLifeRune', rune);
  }
}

/**
 * Declared after the class, which works because the methods call it only once the module has
 * loaded.
 */
const diamonds = () => RoleModel.ins().getMoneyValue(MoneyType.RealYuanBao);
