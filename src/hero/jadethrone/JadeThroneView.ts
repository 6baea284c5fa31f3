/*
 * Shows the hall in two faces that share one pane: the slots with the heroes standing above them,
 * and the increase. onAdded clears the parts, picks the face by the tab, then subscribes to the
 * model, the bag, the red points and the heroes; from there on the pane redraws whenever one of
 * them posts. The numbers come from mainInfo of JadeThroneModel, while taps go to JadeThroneCtrl
 * or open a window. A change of a hero does not alter the level here but calls requeseGetInfo
 * again.
 */
import { frames } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { FightNumChangeCom } from '../../ui/power/FightNumChangeCom';
import { HeroModel } from '../HeroModel';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneGradeView } from './JadeThroneGradeView';
import { JadeThroneHelp } from './JadeThroneHelp';
import { JadeThroneIncreaseRenderView } from './JadeThroneIncreaseRenderView';
import { JadeThroneInjectView } from './JadeThroneInjectView';
import { JadeThroneModel } from './JadeThroneModel';
import type { JadeThroneTopItem } from './JadeThroneTopItem';
import { JadeThroneVibratePutInSucView } from './JadeThroneVibratePutInSucView';
import { JadeThroneViewSkin } from './JadeThroneViewSkin';
import { TrainView } from './TrainView';

const RESONANCE = 2;
const Red = { RISE: 20402, INJECT: [20405, 20406], TRAIN: 20407, SLOT: 20401 } as const;
const POWER_Y = 300;

/** The hall of inheritance, under two tabs of the star-rank window: its slots, and the increase. */
export class JadeThroneView extends BaseTabPane<typeof JadeThroneViewSkin> {
  static override skin: object = JadeThroneViewSkin;
  /**
   * Made when the increase is first shown and kept for later visits, so it stays null for a player
   * who sees only the slots.
   */
  private increaseRender: JadeThroneIncreaseRenderView | null = null;
  /**
   * The power as last seen, from which the next change is floated.
   */
  private _currFightNum = 0;

  private get _ctrl() {
    return JadeThroneCtrl.ins();
  }

  private get _model() {
    return JadeThroneModel.ins();
  }

  /** `isTraining` opens the training dummy too. */
  override onAdded(tab: number, isTraining?: unknown): void {
    const { _model: model, ui } = this, role = RoleModel.ins(), red = RedPointModel.ins(), heroes = HeroModel.ins();
    ui.slotsList.rows.replaceAll([]);
    ui.btnInject.visible = false;
    // Slots come first, because onTabHandler leaves the pane as it is when the increase is still
    // closed.
    this.showSlots();
    this.onTabHandler(tab);
    model.mainInfo.upSlots = [];
    for (const place of this.places) place.data = null;
    model.posteSelectEnhance(false);
    // Set before EVENT_ATTR_UPDATE is heard, so that the first change counts from the present
    // power and not from 0.
    this._currFightNum = role.getAttrValue(RoleAttr.CamAttackScore);
    this.addTouchEvent(ui.btnAddSlot, () => this._ctrl.onAddSlotClick());
    // The window opens only if the check passes, although the button is hidden outside the
    // increase anyway.
    this.addTouchEvent(ui.btnInject, () => model.checkIsOpenEnhance(true) && Vopen(JadeThroneInjectView));
    this.addTouchEvent(ui.btntrain, () => Vopen(TrainView));
    this.addTouchEvent(ui.btnRise, () => Vopen(JadeThroneGradeView));
    this.refreshOn(this.refreshView, model.postServerInfo, model.posteUpEnhance, model.postThroneInfo);
    // Seating a hero redraws everything and then reports him in a window of his own; buying or
    // leaving a slot needs only refreshSlots.
    this.observe(model.postPutInSlot, (seated) => {
      this.refreshView();
      Vopen(JadeThroneVibratePutInSucView, seated);
    });
    this.observe(model.postAddSlot, this.refreshSlots);
    this.observe(model.postTakeOutSlot, this.refreshSlots);
    this.refreshOn(this.showCount, ...BagModel.ins().on('BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE'));
    this.refreshOn(this.showReds, red.postServerRPUpdate);
    role.onEv('EVENT_ATTR_UPDATE', this.onAttr, this);
    // The hall follows its heroes.
    this.refreshOn(() => this._ctrl.requeseGetInfo(), ...heroes.on('HERO_GRADE_CHANGE', 'HERO_DEL_BAKC', 'HERO_RESET_SUC'));
    if (isTraining) Vopen(TrainView);
  }

  /** The player goes from one strand to the other. */
  onTabHandler(tab: number): void {
    // Any tab other than RESONANCE means the increase.
    if (tab === RESONANCE) this.onVibrateClick();
    else this.onIncreaseClick();
  }

  private onVibrateClick() {
    this.showSlots();
    this._model.posteSelectEnhance(false);
  }

  private onIncreaseClick() {
    // Still closed: the slots stay visible under the new tab, and the check, called with true,
    // tells the player why.
    if (!this._model.checkIsOpenEnhance(true)) return;
    const { ui } = this;
    ui.btnInject.visible = true;
    ui.btntrain.visible = ui.grpSlotList.visible = false;
    // One anchor is cleared while the other is set, so that the divider hangs on one edge only:
    // 164 from the bottom here, 88 from the top in showSlots.
    Object.assign(ui.img_line, { top: undefined, bottom: 164 });
    this._model.posteSelectEnhance(true);
    this.increaseRender ??= ui.grpIncrease.add(new JadeThroneIncreaseRenderView());
    this.increaseRender.updateView();
    ui.grpIncrease.visible = true;
  }

  private showSlots() {
    const { ui } = this;
    ui.btnInject.visible = ui.grpIncrease.visible = false;
    ui.btntrain.visible = ui.grpSlotList.visible = true;
    Object.assign(ui.img_line, { top: 88, bottom: undefined });
  }

  private refreshView() {
    // Before the break the hint explains where the level comes from and the button offers the
    // break; after it the hint names the limit throneGradeMax and the button offers a rise. A
    // level of 0 leaves the label blank.
    const { labGrade, labGradeTips, btnRise } = this.ui, { grade, isUnlockedGrade, throneGradeMax } = this._model.mainInfo;
    const limit = StringUtils.format(Lang.JADE_THRONE_GRADE_LIMIT_DESC, ColorUtil.DARK_COMMON_YELLOW, throneGradeMax);
    labGradeTips.runs = TextFlow(isUnlockedGrade ? limit : Lang.JADE_THRONE_HERO_GRADE_TIPS);
    labGrade.text = grade ? StringUtils.format(Lang.LV3, grade) : '';
    btnRise.label = isUnlockedGrade ? '升 级' : '突 破';
    this.refreshSlots();
  }

  private refreshSlots() {
    this.showCount();
    // The count changes at once, but the rows and the places wait for the next frame.
    frames.nextFrame(this.fillPlaces, this);
  }

  private showCount() {
    const { mainInfo } = this._model;
    this.ui.labSlotsCount.text = `${mainInfo.getUsedSlotCnt()}/${mainInfo.slotCount}`;
  }

  private fillPlaces() {
    // The pane may have been taken off the stage since the frame was asked for.
    if (!this.stage) return;
    const { standing, isUnlockedGrade } = this._model.mainInfo, { MaxSlotCount, seqMid, baseCnf } = JadeThroneHelp;
    // After the break the five sit in slots of their own, which lengthens the list: 12 + 5 = 17
    // rows.
    const count = MaxSlotCount + (isUnlockedGrade ? baseCnf.BreakHeroCount : 0);
    // A row gets nothing but its number, counted from 1.
    this.ui.slotsList.rows.replaceAll(Array.from({ length: count }, (_, i) => ({ seq: i + 1 })));
    // filter makes a new array, so sorting it leaves the order of the model's `standing`
    // untouched. The weakest comes first and gets topItem1.
    const others = standing.filter(({ seq }) => seq !== seqMid).sort((a, b) => a.heroGrade - b.heroGrade);
    const [middle, ...rest] = this.places;
    middle!.data = standing.find(({ seq }) => seq === seqMid) ?? null;
    // A place without a hero gets null, which empties it: with three others left, topItem1 to
    // topItem3 are filled and topItem4 is cleared.
    rest.forEach((place, i) => (place.data = others[i] ?? null));
  }

  /**
   * Looked up by name, topItem0 being the middle one. The skin must have as many of them as
   * BreakHeroCount says.
   */
  private get places(): JadeThroneTopItem[] {
    return Array.from({ length: JadeThroneHelp.baseCnf.BreakHeroCount }, (_, i) => this.part<JadeThroneTopItem>(`topItem${i}`)!);
  }

  private showReds() {
    const { btnInject, btntrain, btnRise, btnAddSlot } = this.ui, red = RedPointModel.ins();
    // Two red points share this button, hence the check on a list.
    btnInject.red = red.checkArrRP(Red.INJECT);
    btntrain.red = red.getServerRP(Red.TRAIN);
    btnRise.red = red.getServerRP(Red.RISE);
    btnAddSlot.red = red.getServerRP(Red.SLOT);
  }

  private onAttr({ id }: { id: number }) {
    // Other attributes change too, but only the power is floated.
    if (id === RoleAttr.CamAttackScore) this.floatPower();
  }

  @delayFrame(3)
  private floatPower(): void {
    // Read when the delayed call runs and not taken from the event, so it is the power of that
    // moment.
    const power = RoleModel.ins().getAttrValue(RoleAttr.CamAttackScore);
    if (this.stage) FightNumChangeCom.isShowNumChange(this._currFightNum, power, POWER_Y);
    // Kept even when the pane is off the stage and nothing was floated; otherwise the next float
    // would start from an outdated number.
    this._currFightNum = power;
  }
}
