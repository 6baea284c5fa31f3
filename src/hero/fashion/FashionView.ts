/*
 * Runs the carousel of a hero's skins and everything that describes the skin in its middle.
 * `onAdded` resets the pane and `setData` builds the entries; from there a tap, a finished drag or
 * the first choice all go through `turnToIndex`, whose tween ends in `turned`, and only then are
 * picture, attributes, time and button drawn. News from `FashionModel` changes the entries in
 * place and redraws without turning. `lastIndex` and `_isThrow` keep tween and finger from working
 * against each other.
 */
import { type RowTap, type Touch, Tween } from '../../engine';
import { ItemGetWayHelper } from '../../bag/ways/ItemGetWayHelper';
import { ItemGetWayJump } from '../../bag/ways/ItemGetWayJump';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { DateUtils } from '../../framework/util/DateUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { Span } from '../../framework/util/timeStyles';
import { utilHooks } from '../../framework/util/utilHooks';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { liveViewNamed } from '../../framework/view/View';
import { Vclose, Vopen } from '../../framework/view/ViewMgr';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { HeroHelper } from '../HeroHelper';
import { HeroIllustrationStoryHelper } from '../HeroIllustrationStoryHelper';
import { type CarouselEntry, type FashionAvatarItem, ITEM } from './FashionAvatarItem';
import { FashionCtrl } from './FashionCtrl';
import { FashionHelper } from './FashionHelper';
import { FashionModel } from './FashionModel';
import { FashionViewSkin, GAP } from './FashionViewSkin';
import { type SkinPage, type SkinReply, type SkinState, SkinType } from './skinTypes';

/** From one skin of the carousel to the next. */
const STEP = ITEM.width + GAP;
const TURN = 200;
/**
 * Used when the list is at its place already. The short tween still runs, because the details are
 * drawn by the call at its end.
 */
const STAY = 50;
/** Skins beside the middle are so much smaller. */
const SMALLER = 0.1;
const CALL = 0;

/** What a hero can wear: a carousel of his skins, with the chosen one drawn large. */
export class FashionView extends BaseTabPane<typeof FashionViewSkin> {
  static override skin: object = FashionViewSkin;

  private readonly countdown = new TimeDownController(this.ui.lblValid);
  /**
   * In the order of the rows, with the own look at 0. Selected index, row and scroll position
   * (`index * STEP`) all rely on this order.
   */
  private _datas: CarouselEntry[] = [];
  /**
   * The place last turned to; -1 lets the next turn through whatever its index.
   */
  private lastIndex = -1;
  /** The carousel turns by itself. */
  private _isThrow = false;
  private _heroInfo!: HeroItemInfo;
  /**
   * What `btnApply` was last labelled for, kept by `showApply` and read again at the tap.
   */
  private _applyType = 0;

  /**
   * The pane can be shown again, so whatever the last visit left is cleared first. With an old
   * `lastIndex`, a turn to the same place would return at once and the new hero's details would
   * not be drawn.
   */
  override onAdded({ heroInfo, uiData, hideApply, sellFinNO }: SkinPage): void {
    const { list, scroller, rareItem, txtDesc } = this.ui;
    this.state = hideApply ? 'hide' : '';
    list.rowClass = hideApply ? 'FashionAvatarItem1' : 'FashionAvatarItem';
    list.rows.replaceAll([]);
    scroller.halt();
    list.scrollX = 0;
    this.lastIndex = -1;
    this._heroInfo = heroInfo;
    rareItem.setHero(heroInfo);
    txtDesc.text = Lang.FASHION_DESC;
    this.hearTouches();
    const model = FashionModel.ins();
    model.onEv('FASHION_USE', this.onUse, this);
    model.onEv('FASHION_INFO', this.onFashionData, this);
    this.setData(uiData, sellFinNO);
    this.setHidden(false);
  }

  override onRemoved(): void {
    super.onRemoved();
    this.countdown.stop();
    SoundMgr.ins().stopHeroEffect();
    // The skins count as seen on leaving, not on opening, so their red marks stay visible during
    // the visit.
    FashionCtrl.ins().seen(this._heroInfo.HeroNo);
  }

  private hearTouches() {
    const { list, scroller, btnApply, btnStroy, btnPlay, btnShop, btnHide, bgImg, up, comCloseTips } = this.ui;
    // A function, so that each button reads the selection at the moment of the tap. Without a
    // selection it falls back to 0, the own look.
    const shown = () => [this._heroInfo.HeroNo, this.selected?.info.fashion_no ?? 0] as const;
    this.addTouchEvent(btnApply, this.onBtnApply);
    this.addTouchEvent(btnStroy, () => Vopen('FashionStoryView', ...shown()));
    this.addTouchEvent(btnPlay, () => Vopen('FashionTryPreView', ...shown()));
    this.addTouchEvent(btnShop, () => Vopen('FashionPreView'));
    this.addTouchEvent(btnHide, () => this.setHidden(true));
    this.addTouchEvent(bgImg, () => this.setHidden(false));
    this.addTouchEvent(up, this.touchSkin);
    this.addEUIEvent(list, 'rowTap', ({ data }: { data: RowTap<CarouselEntry> }) => this.turnToIndex(data.index));
    this.addEUIEvent(scroller, 'dragStart', this.stopTurn);
    this.addEUIEvent(scroller, 'scroll', this.onScrollChange);
    this.addEUIEvent(scroller, 'rest', this.onScrollEnd);
    comCloseTips.setDesc(Lang.CLOSE_EMPTY_TIPS2);
  }

  private get selected(): CarouselEntry | undefined {
    return this._datas[this.ui.list.selectedIndex];
  }

  // The carousel

  /** The hero's own look first, then his skins. The worn one is chosen, or the one that is asked for. */
  setData({ finfo }: SkinReply, sellFinNO = 0): void {
    const heroNo = this._heroInfo.HeroNo;
    const worn = finfo.find(({ type }) => type === SkinType.WORN);
    // The own look is no entry of `finfo` and is made up here: number 0, without an end, and worn
    // exactly when no skin is. So one entry always counts as worn.
    const own = { fashion_no: 0, left_time: -1, type: worn ? SkinType.OWNED : SkinType.WORN };
    const chosen = sellFinNO || (worn?.fashion_no ?? 0);
    this._datas = [own, ...finfo].map((info) => ({ info, heroNo, isSeled: info.fashion_no === chosen, isDefault: info === own }));
    this.ui.list.rows.replaceAll(this._datas);
    const index = this._datas.findLastIndex(({ info }) => info.fashion_no === chosen);
    // A skin that was asked for but isn't in the list gives -1, and the carousel goes to the worn
    // one instead.
    this.turnToIndex(index < 0 ? this._datas.findIndex(({ info }) => info.type === SkinType.WORN) : index);
  }

  turnToIndex(index: number): void {
    const { list, scroller } = this.ui, at = index * STEP;
    if (index === this.lastIndex) return;
    // The selection changes at once, while the details wait for the end of the tween.
    this.lastIndex = list.selectedIndex = index;
    this._isThrow = true;
    scroller.halt();
    // A second tap may come during a turn; two tweens on `scrollX` would pull the list both ways.
    Tween.stop(list);
    Tween.of(list, { onStep: () => this.onScrollChange() })
      .to({ scrollX: at }, list.scrollX === at ? STAY : TURN, 'sineIn')
      .call(() => this.turned());
  }

  private turned() {
    this._isThrow = false;
    this.updateSelInfo();
    this.showMarks();
  }

  /**
   * A stopped tween never reaches `turned`, so the flag has to be cleared here. Otherwise
   * `onScrollEnd` would return early and the list would stay between two skins.
   */
  private stopTurn() {
    Tween.stop(this.ui.list);
    this._isThrow = false;
  }

  /** Those on the screen are smaller the farther they are from the middle. */
  private onScrollChange() {
    const { list } = this.ui;
    for (let i = 0; i < this._datas.length; i++) {
      const row = list.rowAt(i) as FashionAvatarItem | null;
      // The scale falls from 1 in the middle to 0.9 at one `STEP` away and stays there. Halfway
      // between two skins both have 0.95.
      if (row) row.setScale(1 - Math.min(1, Math.abs(i * STEP - list.scrollX) / STEP) * SMALLER);
    }
  }

  /** It settles on the nearest, even where that is chosen already. */
  @delayFrame(3)
  private onScrollEnd(): void {
    // This runs later than the event, and by then a tap may have started a turn or the pane may
    // have left the stage.
    if (this._isThrow || !this.stage) return;
    // On a tie the first one.
    const nearest = Math.ceil(this.ui.list.scrollX / STEP - 0.5);
    // Without this a short drag that ends nearest to the same skin would be turned away by
    // `turnToIndex` and not slide back. With a `STEP` of 196, a stop at 180 gives 1, and one at 98
    // gives 0.
    this.lastIndex = -1;
    this.turnToIndex(Math.max(0, Math.min(this._datas.length - 1, nearest)));
  }

  private showMarks() {
    const { list } = this.ui;
    // The mark is kept in the entry as well, since `rowAt` may have no row for it at the moment.
    this._datas.forEach((entry, i) => {
      entry.isSeled = i === list.selectedIndex;
      (list.rowAt(i) as FashionAvatarItem | null)?.setSeleced(entry.isSeled);
    });
  }

  // The chosen skin

  private updateSelInfo() {
    const { selected, _heroInfo: { HeroNo } } = this;
    if (!selected) return;
    const { middle, Qmodel, bgImg, btnStroy, btnPlay, lblAttr } = this.ui, { info } = selected, { fashion_no } = info;
    middle.show(HeroNo, fashion_no);
    Qmodel.initHero(HeroNo, fashion_no);
    this.showLeftTime(info);
    // The own look has no row here, so it shows neither story nor trial, and `NOTHING` in place of
    // attributes.
    const row = Conf.FashionData[HeroNo]?.[fashion_no];
    for (const button of [btnStroy, btnPlay]) button.visible = button.inLayout = !!row;
    const attrs = FashionHelper.getAttrs(HeroNo, fashion_no);
    lblAttr.text = row ? attrs.map(({ attrName, attrValue }) => `${attrName}+${attrValue}  `).join('') : Lang.NOTHING;
    this.showApply(info);
    bgImg.source = HeroHelper.getHeroBg(HeroNo, fashion_no);
  }

  /** When its time is over the server knows what the hero wears now. */
  private showLeftTime({ type, left_time, end = 0 }: SkinState) {
    const { imgTime, lblValid } = this.ui, { HeroNo } = this._heroInfo;
    // The clock of the skin chosen before would go on writing into the same label.
    this.countdown.stop();
    imgTime.visible = lblValid.visible = type !== SkinType.MISSING;
    if (left_time === -1) {
      lblValid.text = Lang.FOREVER;
      return;
    }
    // Seconds, rounded up, so 119.2 left starts at 120. An `end` that is missing or past gives 0:
    // the label shows that and no countdown starts.
    const left = Math.max(0, Math.ceil(end - utilHooks.serverTime()));
    lblValid.text = DateUtils.getFormatBySecond(left, Span.DAYS_AND_CLOCK);
    if (!left) return;
    const tick = (_: unknown, ms: number) => (lblValid.text = DateUtils.getFormatBySecond(Math.round(ms / 1000), Span.DAYS_AND_CLOCK));
    this.countdown.start(left * 1000, tick, () => FashionCtrl.ins().getFashionInfo(HeroNo));
  }

  private showApply({ fashion_no, type }: SkinState) {
    const { btnApply } = this.ui, { HeroNo } = this._heroInfo;
    const wayId = Conf.FashionData[HeroNo]?.[fashion_no]?.GetWayId;
    this._applyType = type;
    btnApply.label = type === SkinType.MISSING ? Lang.GETWAY2 : Lang.APPLY;
    // Needs the hero himself and a skin he isn't wearing. One that he lacks also needs a way to
    // get it, and isn't offered while `HeroIllustrationHeroMainView` is open.
    btnApply.visible = FashionHelper.isHasHero(HeroNo) && type !== SkinType.WORN &&
      (type === SkinType.OWNED || (!!wayId && !liveViewNamed('HeroIllustrationHeroMainView')));
  }

  private onBtnApply() {
    const { selected, _heroInfo: { HeroNo } } = this;
    if (!selected) return;
    const { fashion_no, type } = selected.info;
    if (type === SkinType.WORN) Toast.popTip(Lang.FASHION_USED);
    else if (this._applyType === SkinType.OWNED) FashionCtrl.ins().useFashion(HeroNo, fashion_no);
    else this.goGet(Conf.FashionData[HeroNo]?.[fashion_no]?.GetWayId);
  }

  private goGet(wayId = 0) {
    // Skins without a way give 0 and end here, as does any number without a row.
    const way = ItemGetWayHelper.getCnf(wayId);
    if (!way) return;
    if (way.FuncOpenNo && !ActivateUtils.checkIsOpen(way.FuncOpenNo)) return Toast.popTip(Lang.ACT_NOT_OPEN);
    ItemGetWayJump.jumpFun(way);
    for (const window of ['HeroIllustrationHeroMainView', 'HeroIllustrationHeroMainView2'] as const) Vclose(window);
  }

  /**
   * Only a tap on `up` itself counts, and a skin that he lacks doesn't answer.
   */
  private touchSkin({ hit }: Touch) {
    const { selected, ui: { up, middle }, _heroInfo: { HeroNo } } = this;
    if (hit !== up || !selected || selected.info.type === SkinType.MISSING) return;
    HeroHelper.playEffectAction(HeroNo, selected.info.fashion_no, middle, middle);
  }

  /**
   * `up` and `down` lie over `bgImg`; with them gone, a tap on the background brings everything
   * back. When nothing is hidden such a tap changes nothing.
   */
  private setHidden(on: boolean) {
    const { btnHide, up, down, comCloseTips } = this.ui;
    for (const part of [btnHide, up, down]) part.visible = !on;
    comCloseTips.visible = on;
  }

  // News

  private onUse({ hero_no, fashion_no }: { hero_no: number; fashion_no: number }) {
    if (hero_no !== this._heroInfo.HeroNo) return;
    for (const entry of this._datas) {
      const { info } = entry;
      // Serves here to find the skin now worn. `showMarks`, at the end of `redraw`, sets it again
      // by the selected place.
      entry.isSeled = info.fashion_no === fashion_no;
      if (entry.isSeled) info.type = SkinType.WORN;
      else if (info.type === SkinType.WORN) info.type = SkinType.OWNED;
    }
    this.redraw();
    SoundMgr.ins().playCViewSound(CALL, hero_no, fashion_no, this);
    // The handbook walks through a list of heroes of its own, so the record it stands at has to
    // learn of the skin too.
    const { tempAllHeros, tempSelectedIdx } = HeroIllustrationStoryHelper, walked = tempAllHeros[tempSelectedIdx];
    if (walked?.HeroNo === hero_no) walked.FashionNo = fashion_no;
  }

  /**
   * Takes new states for the entries that are there and adds none. A skin that the answer leaves
   * out keeps its old state, and the own look is worked out from the others.
   */
  private onFashionData({ hero_no, finfo }: SkinReply) {
    if (hero_no !== this._heroInfo.HeroNo) return;
    const isDressed = finfo.some(({ type }) => type === SkinType.WORN);
    for (const entry of this._datas) {
      if (entry.isDefault) entry.info.type = isDressed ? SkinType.OWNED : SkinType.WORN;
      else entry.info = finfo.find(({ fashion_no }) => fashion_no === entry.info.fashion_no) ?? entry.info;
    }
    this.redraw();
  }

  private redraw() {
    this.ui.list.rows.replaceAll(this._datas);
    this.updateSelInfo();
    this.showMarks();
  }
}
