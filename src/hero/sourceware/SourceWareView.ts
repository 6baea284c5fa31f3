/*
 * Shows the player's wares and one of them in detail, and turns taps into requests to the server.
 * The number in shown is the state that the rest hangs on: the list, the details, the red dots and
 * the requests go by it, and the ware itself is looked up in the model each time. Requests go out
 * through SourceWareCtrl, and the view redraws when the models post a change. go picks the next
 * step for the ware from its state, its chips and the room left.
 */
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';
import { SourceWareViewSkin } from './SourceWareViewSkin';
import { isAwake, isInUse, kindOf, PLACES, type Ware, wareArt } from './SourceWares';
import { WareState } from './WareState';

const { ASLEEP, AWAKE, IN_USE } = WareState;
const HINTS = { [ASLEEP]: '装满六枚芯片即可激活', [AWAKE]: '使用后，六名英雄可以装备这件武魂', [IN_USE]: '' };
const GO = { [ASLEEP]: '激 活', [AWAKE]: '使 用', [IN_USE]: '更 换' };
/**
 * The number of entries in the configuration is the most wares that can be in use at once; it is
 * counted when asked, not when the module loads.
 */
const mostUsed = () => Object.keys(Conf.SourceWareOpen).length;

/** The wares: what the shown one holds, who carries it, and whether it is in use. */
export class SourceWareView extends BaseTabPane<typeof SourceWareViewSkin> {
  static override skin: object = SourceWareViewSkin;
  /** The ware that is shown, by its own number. */
  private shown = 0;

  /** What copies want, as long as they are not open. */
  static getCopyOpen(): string {
    const { CopyRare } = Conf.SourceWareBase;
    const names = Object.values(Conf.SourceWareInfo).filter(({ Rare }) => Rare >= CopyRare).map(({ Name }) => Name);
    return `激活${names.join('或')}后开启武魂镜像`;
  }

  override onAdded(): void {
    const { wares, heroes, btnFit, btnGo, btnOut, btnCopy } = this.ui;
    const model = SourceWareModel.ins(), bag = BagModel.ins();
    this.addTouchList(wares, ({ item }) => this.choose(item.s_source_no));
    // Rows count from 0 and places from 1, so the first row is place 1.
    this.addTouchList(heroes, ({ index }) => this.heroTapped(index + 1));
    for (const position of PLACES) this.addTouchEvent(this.ui[`place${position}`], () => Vopen('SourceChipReplaceView', this.shown, position));
    this.addTouchEvent(btnFit, this.fitBest);
    this.addTouchEvent(btnGo, this.go);
    this.addTouchEvent(btnOut, this.takeOut);
    this.addTouchEvent(btnCopy, () => {
      if (model.copyInfo?.is_open) Vopen('SourceWearCopyView');
      else Toast.popTip(SourceWareView.getCopyOpen());
    });
    this.observe(model.postUnLockWare, () => Vopen('SourceWareWakeView', this.shown));
    this.refreshOn(
      this.refresh, model.postInitInfo, model.postUpdateOneInfo, model.postUpdateWearChip, model.postHeroOnOrOff, bag.postSourceWareChip,
      RoleModel.ins().postSourceMaxCnt, ...HeroModel.ins().on('HERO_FRAME_BAKC', 'HERO_DEL_BAKC', 'HERO_PROP_CHANGE'),
    );
    // Red events redo the dots alone; the list and the details are left as they are.
    this.refreshOn(
      this.showReds,
      model.postChipReplaceRed, model.postSourceWearActRed, model.postSourceWearUseRed, model.postCopyRed, model.postCopyOpen,
    );
  }

  private get ware(): Ware | undefined {
    // Looked up afresh, so an update in the model is seen at once. It is undefined when the shown
    // ware is gone, as after a copy is given up, and callers must allow for that.
    return SourceWareModel.ins().getOneSourceBySNo(this.shown);
  }

  private get awake(): number {
    return SourceWareModel.ins().getSourceList().filter(isAwake).length;
  }

  private get mostAwake(): number {
    return RoleModel.ins().getAttrValue(RoleAttr.MaxSourceCnt);
  }

  private choose(s_source_no: number) {
    this.shown = s_source_no;
    this.refresh();
  }

  /** Those in use first, then those that are awake, the rarest before the others. */
  private refresh() {
    const { wares, grpWare, inkHeroes, paper } = this.ui;
    // The sort is stable, so the reversed order stays within each state. For a, b, c, d with
    // states 0, 2, 1, 2 the result is d, b, c, a.
    const list = SourceWareModel.ins().getSourceList(true).reverse().sort((a, b) => b.ware_state - a.ware_state);
    // When the shown ware no longer exists the first of the list takes its place, or 0 if there is
    // none. This has to come before the selected index and the visibility, which both depend on
    // shown.
    if (!this.ware) this.shown = list[0]?.s_source_no ?? 0;
    wares.rows.replaceAll(list);
    wares.selectedIndex = list.findIndex(({ s_source_no }) => s_source_no === this.shown);
    for (const part of [grpWare, inkHeroes, paper]) part.visible = !!this.ware;
    if (this.ware) this.showWare(this.ware);
    this.showReds();
  }

  private showWare(ware: Ware) {
    const { plate, imgWare, labInfo, labCounts, heroes, labHeroes, attrs, btnFit, btnGo, btnOut } = this.ui;
    const { s_source_no, ware_state } = ware, state = ware_state as keyof typeof GO;
    const model = SourceWareModel.ins(), isUsed = isInUse(ware);
    plate.text = model.getSourceName(s_source_no);
    imgWare.source = wareArt(ware);
    imgWare.greyed = !isAwake(ware);
    labInfo.text = kindOf(ware).Info;
    labCounts.text = `已激活 ${this.awake}/${this.mostAwake}　使用中 ${model.getOpenLen()}/${mostUsed()}`;
    for (const position of PLACES) this.ui[`place${position}`].data = { s_source_no, position };
    // Heroes can be placed only while the ware is in use, so their row and the button that ends
    // its use appear together; in the other states labHeroes gives a hint instead.
    heroes.visible = btnOut.visible = isUsed;
    labHeroes.text = HINTS[state];
    // Every place gets a row, with null where no hero stands, so that the row index still tells
    // the place when it is tapped.
    heroes.rows.replaceAll(PLACES.map((position) => ({ s_source_no, hero: model.getHeroBySNoAndPos(s_source_no, position)[0] ?? null })));
    attrs.rows.replaceAll(AttrUtil.getAttrArr(model.attrsOf(ware)));
    btnGo.label = GO[state];
    [btnFit.midX, btnGo.midX] = isUsed ? [-226, 0] : [-120, 120];
  }

  private showReds() {
    const { btnFit, btnGo, btnCopy } = this.ui, { shown } = this, model = SourceWareModel.ins();
    btnFit.red = model.getRedPoint(7, shown);
    btnGo.red = model.getRedPoint(2, shown) || model.getRedPoint(4, shown);
    btnCopy.red = model.copyBtnRp || model.getRedPoint(9);
  }

  // What the player does with it

  /** Fills it and wakes it, puts it into use, or lets it change with another one; where there is no room, one must go for it. */
  private go() {
    const { ware } = this, model = SourceWareModel.ins(), ctrl = SourceWareCtrl.ins();
    if (!ware) return;
    const { s_source_no } = ware;
    // A null marks an empty place. While a sleeping ware has one, the tap fits chips and ends
    // there; waking takes another tap.
    if (!isAwake(ware) && model.getChipBySNoAndPos(s_source_no).includes(null)) return this.fitBest();
    if (isInUse(ware) && !model.getSwitchList(s_source_no).length) return Toast.popTip('没有其他使用中的武魂');
    // A sleeping ware needs room among those awake, an awake one among those in use: with 2 of 3
    // in use it goes straight in, with 3 of 3 the switch window opens. A ware already in use
    // counts as having no room, which leads it to the exchange.
    const hasRoom = isAwake(ware) ? !isInUse(ware) && model.getOpenLen() < mostUsed() : this.awake < this.mostAwake;
    if (!hasRoom) return Vopen('SourceWareSwitchView', s_source_no);
    if (isAwake(ware)) ctrl.sendUse(s_source_no);
    else ctrl.sendActivate(s_source_no);
  }

  private takeOut() {
    const { shown } = this, out = () => SourceWareCtrl.ins().sendTakeOut(shown);
    // Without heroes nobody loses anything, so the question is skipped.
    if (!SourceWareModel.ins().getHeroBySNoAndPos(shown).length) return out();
    ConfirmWin.showTips('停用后，装备这件武魂的英雄会将它卸下，是否继续？', out);
  }

  /** The best free chip for each place, where it is better. */
  private fitBest() {
    const { shown } = this, model = SourceWareModel.ins(), free = model.getChipsFromBag();
    // An empty place scores -1, so even a chip with a score of 0 is better than none.
    const scoreOf = (chip: BagItemInfo | null | undefined) => (chip ? (chip.Appreisal ?? 0) : -1);
    const held = model.getChipBySNoAndPos(shown), better = held.flatMap((worn, i) => {
      const chips = model.getChipsFromBag(false, { sourceSNo: shown, chipPos: PLACES[i]! }, free);
      // The worn chip is the starting value and only a higher score replaces it. With 50 worn and
      // 50 and 70 free, the 70 wins; with only the 50 free nothing changes, and flatMap drops the
      // empty array.
      const best = chips.reduce((top, chip) => (scoreOf(chip) > scoreOf(top) ? chip : top), worn);
      return best && best !== worn ? best.Id : [];
    });
    // One request carries the new chips for all places. If there are none, the message depends on
    // whether a place is still empty or the worn chips are simply the best at hand.
    if (better.length) SourceWareCtrl.ins().sendWearChip(shown, better);
    else Toast.popTip(held.includes(null) ? HINTS[ASLEEP] : '没有更好的芯片');
  }

  private heroTapped(position: number) {
    // The same tap does two things: a hero in the place is taken off at once, an empty place opens
    // the choice of heroes for it.
    const { shown } = this, [hero] = SourceWareModel.ins().getHeroBySNoAndPos(shown, position);
    if (hero) SourceWareCtrl.ins().sendHeroOff(shown, hero.Id, position);
    else Vopen('SourceWareHeroView', shown, position);
  }
}
