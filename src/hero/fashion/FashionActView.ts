import { type Picture, type RowTap, type Touch, Tween } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { ActivateModel } from '../../main/gate/ActivateModel';
import { Func } from '../../main/gate/Func';
import { PropItemInfo } from '../../records/PropItemInfo';
import { PropType } from '../../records/PropType';
import { MoneyType } from '../../role/MoneyType';
import { PayConfigsHelper } from '../../role/PayConfigsHelper';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleCtrl } from '../../main/self/RoleCtrl';
import { type heroicPainting, HeroHelper } from '../HeroHelper';
import { FashionActViewSkin } from './FashionActViewSkin';
import { FashionCtrl } from './FashionCtrl';
import { FashionHelper } from './FashionHelper';
import { FashionModel } from './FashionModel';
import type { FashionTabItem, SaleTab } from './FashionTabItem';
import { GetFashionActType, type SkinReply, SkinType } from './skinTypes';

const SALE_RED = 23201;
const CALL = 0;
const LEFT_TIME = 7;
const FADE = 500;
const ENTER = 400;

/** The skins that are for sale, one at a time. */
export class FashionActView extends BaseWin<typeof FashionActViewSkin> implements heroicPainting {
  static override skin = FashionActViewSkin;
  static override readonly funcId = Func.FASHION_OFFER;

  dbBody: BaseUIEntity[] = [];
  img_draw: Picture | null = null;
  private readonly countdown = new TimeDownController(this.ui.lblTime);
  private _actArr: SaleTab[] = [];
  private _actInfo!: SaleTab;
  private lastIndex = -1;
  private _currShowHNo = 0;
  private _currShowFNo = 0;
  private _isPreview = false;
  private _twing = false;
  private _titleEff: BaseUIEntity | null = null;
  private _limitEff: BaseUIEntity | null = null;

  override initUI(): void {
    super.initUI();
    const { ui } = this, model = FashionModel.ins();
    const shown = () => [this._actInfo.hero_no, this._actInfo.fashion_no] as const;
    this.addEUIEvent(ui.listTab, 'rowTap', ({ data }: { data: RowTap<SaleTab> }) => this.onBarItemTap(data.index));
    this.addTouchEvent(ui.btnStroy, () => Vopen('FashionStoryView', ...shown()));
    this.addTouchEvent(ui.btnPlay, () => Vopen('FashionTryPreView', ...shown()));
    this.addTouchEvent(ui.btnPreview, this.togglePreview);
    this.addTouchEvent(ui.btnDetail, this.openBook);
    this.addTouchEvent(ui.btnCharge, () => RoleCtrl.ins().pay(this._actInfo.chongzhi_id));
    this.addTouchEvent(ui.grpFree, () => FashionCtrl.ins().sendGetFreeReward(this._actInfo.sell_no));
    this.addTouchEvent(ui.grpContent, this.leavePreview);
    ui.cmnTopBar.initMoneyTypes([MoneyType.RealYuanBao]);
    ui.comCloseTips.setDesc(Lang.CLOSE_EMPTY_TIPS2);
    this.observe(model.postBuyFashion, () => this.closeSelf());
    this.observe(model.postGetFree, this.refreshSales);
    this.observe(model.postFashionData, this.showOwned);
    model.onEv('SALES', this.refreshSales, this);
  }

  override open(): void {
    super.open();
    RedPointModel.ins().setLoginShieldRP(SALE_RED);
    this.takeSales();
    const [first] = this._actArr;
    if (!first) return this.closeSelf();
    this._isPreview = this._twing = false;
    this.lastIndex = 0;
    this.choose(first);
    this.markFirst();
  }

  override close(): void {
    super.close();
    const { grpTw, grpContent, grpTitleEff, backBtn, comCloseTips } = this.ui;
    this.countdown.stop();
    SoundMgr.ins().stopHeroEffect();
    for (const part of [grpTw, grpContent, grpTitleEff, backBtn, comCloseTips]) Tween.stop(part);
    for (const effect of [this._titleEff, this._limitEff]) effect?.removeSelf();
    this._titleEff = this._limitEff = null;
    HeroHelper.removeHeroDrawing(this);
  }

  @delayFrame(3)
  private markFirst(): void {
    if (this.stage) this.showMarks();
  }

  // The sales

  private takeSales() {
    const { listTab, grpTab } = this.ui;
    this._actArr = FashionModel.ins().getActInfo().sinfo.sort((a, b) => a.sort - b.sort || a.sell_no - b.sell_no);
    listTab.rows.replaceAll(this._actArr);
    grpTab.visible = this._actArr.length > 1;
  }

  /** A sale that is over stays before the eyes of the player; it can only not be bought any more. */
  private refreshSales() {
    if (!this._actInfo) return;
    this.takeSales();
    const found = this._actArr.findIndex(({ sell_no }) => sell_no === this._actInfo.sell_no);
    this.lastIndex = found;
    if (found >= 0) {
      this._actInfo = this._actArr[found]!;
      this.onData();
    } else if (this._actArr.length) this.ui.grpTab.visible = true;
    this.showMarks();
  }

  private onBarItemTap(index: number) {
    if (index === this.lastIndex) return;
    this.countdown.stop();
    this.lastIndex = index;
    this.choose(this._actArr[index]!);
    this.showMarks();
  }

  private choose(sale: SaleTab) {
    const { btnCharge, imgOwned } = this.ui;
    this._actInfo = sale;
    btnCharge.visible = imgOwned.visible = false;
    FashionCtrl.ins().getFashionInfoNew(sale.hero_no, GetFashionActType.FashionAct);
    this.onData();
  }

  private showMarks() {
    const { listTab } = this.ui;
    this._actArr.forEach((sale, i) => {
      sale.isChoose = i === this.lastIndex;
      (listTab.rowAt(i) as FashionTabItem | null)?.setSeleced(sale.isChoose);
    });
  }

  private showOwned({ $arg, hero_no, finfo }: SkinReply) {
    if ($arg !== GetFashionActType.FashionAct || hero_no !== this._actInfo?.hero_no) return;
    const skin = finfo.find(({ fashion_no }) => fashion_no === this._actInfo.fashion_no);
    this.ui.btnCharge.visible = skin?.type === SkinType.MISSING;
    this.ui.imgOwned.visible = !!skin?.type;
  }

  // The chosen one

  private onData() {
    const { ui, _actInfo: { hero_no: hero, fashion_no: fashion, reward_no, chongzhi_id, freeyb_type, sell_no } } = this;
    const row = Conf.FashionData[hero]?.[fashion];
    if (!row) return;
    ui.txtPoinit.text = StringUtils.format(Lang.FASHION_BOOK_ADD_POINT, row.CollectPoint ?? 0);
    if (hero !== this._currShowHNo || fashion !== this._currShowFNo) this.enter(hero, fashion);
    ui.bgImg.source = HeroHelper.getHeroBg(hero, fashion);
    ui.imgLimitBg.source = row.LimitBg ? `${row.LimitBg}_png` : `img_fashion_actlimitbg_${hero}_${fashion}_png`;
    ui.txtName.runs = TextFlow(FashionHelper.getName(hero, fashion));
    if (row.NameTextColor) ui.txtName.colour = row.NameTextColor;
    ui.imgNameBg.source = row.NameBg ? `${row.NameBg}_png` : `img_fashion_actpushtitlebg_${hero}_${fashion}_png`;
    ui.imgLimit.visible = row.IsLimit === 1;
    ui.listAttr.rows.replaceAll(FashionHelper.getAttrs(hero, fashion));
    ui.listReward.rows.replaceAll(PropType.getRewardList(reward_no));
    ui.btnCharge.label = StringUtils.format(Lang.COST_MONEY, PayConfigsHelper.getChargeRmb(chongzhi_id));
    ui.reward.data = PropItemInfo.createVirtualdItem('realyuanbao', Conf.FashionShopData[sell_no]?.RewardNum ?? 0);
    ui.grpFree.visible = !freeyb_type;
    this.showLeftTime();
  }

  /** Another skin comes in, with everything around it. */
  private enter(hero: number, fashion: number) {
    const { grpTw, grpModel } = this.ui;
    this._currShowHNo = hero;
    this._currShowFNo = fashion;
    FashionHelper.showModel(hero, fashion, grpModel, this);
    this.showEffects(hero, fashion);
    Tween.stop(grpTw);
    Tween.of(grpTw).set({ alpha: 0 }).to({ alpha: 1 }, ENTER, 'sineOut');
    SoundMgr.ins().stopHeroEffect();
    SoundMgr.ins().playCViewSound(CALL, hero, fashion, this);
  }

  private showEffects(hero: number, fashion: number) {
    const { imgTit, grpTitleEff, grpLimit } = this.ui, { TitileRes, LimitEff } = Conf.FashionData[hero]![fashion]!;
    imgTit.source = TitileRes ? `${TitileRes}_png` : null;
    grpTitleEff.visible = !TitileRes;
    if (!TitileRes) {
      const title = { dbName: `fashion_acttitle_${hero}_${fashion}`, aniName: 'in', loopTime: 1, onLoop: () => this._titleEff?.play('loop') };
      if (this._titleEff) this._titleEff.refresh(title);
      else this._titleEff = createDB(title, 360, 720, grpTitleEff);
    }
    const limit = LimitEff ?? `fashion_actlimit_${hero}_${fashion}`;
    if (this._limitEff) this._limitEff.refresh(limit);
    else this._limitEff = createDB(limit, 190, 70, grpLimit);
  }

  /** At its end nothing can be paid any more, and the server knows what else is for sale. */
  private showLeftTime() {
    const { btnCharge, lblTime } = this.ui, { left_time } = this._actInfo;
    btnCharge.enabled = left_time > 0;
    this.countdown.stop();
    lblTime.text = DateUtils.getFormatBySecond(Math.round(left_time), LEFT_TIME);
    if (left_time <= 0) return;
    this.countdown.start(
      left_time * 1000,
      (_, ms) => (lblTime.text = DateUtils.getFormatBySecond(Math.round(ms / 1000), LEFT_TIME)),
      () => {
        btnCharge.enabled = false;
        FashionCtrl.ins().getActInfo();
      },
    );
  }

  // Preview, and the other windows

  private togglePreview() {
    if (this._twing) return;
    const { grpContent, grpTitleEff, backBtn, comCloseTips } = this.ui, isOn = (this._isPreview = !this._isPreview);
    this._twing = true;
    grpContent.childrenTouchable = !isOn;
    backBtn.touchable = backBtn.childrenTouchable = !isOn;
    for (const part of [grpContent, grpTitleEff, backBtn]) Tween.of(part).to({ alpha: isOn ? 0 : 1 }, FADE, 'sineIn');
    Tween.of(comCloseTips).to({ alpha: isOn ? 1 : 0 }, FADE, 'sineIn').call(() => (this._twing = false));
  }

  private leavePreview({ hit }: Touch) {
    if (this._isPreview && hit === this.ui.grpContent) this.togglePreview();
  }

  private openBook() {
    if (!ActivateModel.ins().funcIsOpen(Func.FASHION_BOOK)) return;
    Vopen('FashionBookWin');
    this.closeSelf();
  }
}
