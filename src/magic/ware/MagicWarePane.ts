/*
 * Shows a strip of wares and, for the chosen one, its picture, stars, skills, the sums of the next
 * step and the price. The choice is kept as a number, and the ware and its price are looked up
 * from it on each redraw. A tap on the strip or on the rise tabs leads to refresh(); a ware event
 * leads to showAll(), which fills the strip first. The button only sends a message: the new state
 * comes back through the events of the model.
 */
import { BagModel } from '../../bag/BagModel';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { PathUtil } from '../../framework/util/PathUtil';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { GameSceneModel } from '../../role/GameSceneModel';
import type { MagicWareInfo } from '../MagicWareInfo';
import { pressAndHold } from '../../ui/kit/pressAndHold';
import { MagicCtrl } from '../MagicCtrl';
import { MagicModel } from '../MagicModel';
import { addsAt, stepAfter } from '../wareSteps';
import { MagicWarePaneSkin } from './MagicWarePaneSkin';
import { SkillType } from './MagicWareSkillButton';
import { nameOfWare } from './MagicWareItemWithName';
import { giftOf } from './wareGift';
import { stepsOf } from './wareSums';

/**
 * Indexes into `rises`, in the order in which showReds fills it.
 */
const Rise = { GRADE: 0, STAR: 1 } as const;
/** The red points of a ware. */
const Red = { GRADE: 5, STAR: 6, RESONANCE: 7 } as const;
const WARES = 2;
/** From one star to the next. */
const STEPS = 5;

/** All magic wares: the shown one wakes, rises and gains stars here. */
export class MagicWarePane extends BaseTabPane<typeof MagicWarePaneSkin> {
  static override skin: object = MagicWarePaneSkin;
  /**
   * 0 until a ware is asked for or tapped; where the model finds no ware for the number, the
   * getter takes the first of the list.
   */
  private shown = 0;
  private list: readonly MagicWareInfo[] = [];

  override onAdded(ware?: number): void {
    const { strip, wares, rises, btnGo, btnTip, btnGMing, btnGift } = this.ui, model = MagicModel.ins();
    if (ware) this.shown = ware;
    this.list = model.getMagicListSort();
    this.addTouchList(wares, ({ item }) => this.choose(item));
    this.addEUIEvent(rises, 'selected', this.refresh);
    this.addTouchEvent(btnTip, () => Vopen('TipMagic2', this.ware, false));
    this.addTouchEvent(btnGMing, () => Vopen('MagicWareGMingView', this.ware.Id));
    // The gift is looked up at the tap, so one that has ended in the meantime gives 0 and not an
    // old target.
    this.addTouchEvent(btnGift, () => Vmgr.jump2ViewById(giftOf(this.ware.Id)?.funcId ?? 0));
    // The last function holds for raising the grade of an awake ware alone, the same case in which
    // go() returns true; waking and stars go one tap at a time.
    pressAndHold(btnGo, () => this.go(), () => this.ware.isAct && rises.selectedIndex === Rise.GRADE);
    this.refreshOn(this.showAll, ...model.on('magicInfo', 'displayerInfo'));
    // Has to come after showAll is registered, which first fills the strip and sets the index that
    // is scrolled to.
    EuiUtils.scrollToIndex(strip, wares, wares.selectedIndex, false, Direction.HORIZONTAL);
    this.refreshOn(this.showGift, ...model.on('magicGift'));
    this.refreshOn(this.showReds, model.postMagic, ...BagModel.ins().on('BAG_INFO_CAHNGE'));
  }

  private get ware(): MagicWareInfo {
    return MagicModel.ins().getMagicInfoById(this.shown) ?? this.list[0]!;
  }

  private choose({ Id }: MagicWareInfo) {
    this.shown = Id;
    this.refresh();
  }

  /** The order stays while the pane is open: what the player looks at doesn't run away. */
  private showAll() {
    this.ui.wares.rows.replaceAll(this.list);
    this.refresh();
  }

  private refresh() {
    const { plate, imgWare, labGrade, stars, skillMain, skillHelp, wares, rises, labWake } = this.ui, { ware } = this;
    // A ware without MagicInfo counts as grade 1 and star 1 with no small step, so the sums show
    // what it adds at its start.
    const { isAct, cfg, MagicInfo: { Grade = 1, Star = 1, SmallStarLv = 0 } = {} } = ware;
    // indexOf compares by identity: a ware object other than the one in `list` gives -1.
    wares.selectedIndex = this.list.indexOf(ware);
    plate.text = nameOfWare(ware, ware.lines?.MagicRare).text;
    imgWare.source = PathUtil.getBigIconPath(cfg.MagicImg);
    imgWare.greyed = !isAct;
    labGrade.text = isAct ? `${Grade}级　升星进度 ${SmallStarLv}/${STEPS}` : '未激活';
    stars.value = isAct ? Star : 0;
    skillMain.show(ware, SkillType.MAIN);
    skillHelp.show(ware, SkillType.HELP);
    rises.visible = isAct;
    labWake.visible = !isAct;
    this.showRise({ Grade, Star, SmallStarLv });
    this.showReds();
    this.showGift();
  }

  /** Where the ware can be had for a while, and how long. */
  private showGift() {
    const { btnGift, labGift } = this.ui, { leftTime = 0 } = giftOf(this.ware.Id) ?? {};
    btnGift.visible = leftTime > 0;
    // leftTime is in milliseconds and serverTime in seconds: 5000 left means an end 5 seconds from
    // now. At the end showGift runs once more, so the button goes without an event of the server.
    showTimeLeft(labGift, GameSceneModel.ins().serverTime + leftTime / 1000, { words: '礼包剩余 {0}', done: () => this.showGift() });
  }

  private showRise(now: { Grade: number; Star: number; SmallStarLv: number }) {
    const { steps, costs, btnGo, labMost, rises } = this.ui, { ware } = this, { isAct, Id } = ware;
    const isStar = rises.selectedIndex === Rise.STAR, price = this.price;
    // Holds only what changes, and is spread over `now` below. If the small steps of star 1 end at
    // 4, { Grade: 2, Star: 1, SmallStarLv: 4 } becomes star 2 with step 0 and keeps its grade.
    const next = isStar ? stepAfter(now) : { Grade: now.Grade + 1 };
    // The end is known by an empty price, not by a highest level. A sleeping ware is never at its
    // end, so its button stays.
    const isLast = isAct && !price.length;
    // Without a second argument stepsOf compares the sums with themselves, so a sleeping ware or
    // one at its end shows no growth.
    steps.rows.replaceAll(stepsOf(addsAt(Id, now), isAct && !isLast ? addsAt(Id, { ...now, ...next }) : undefined));
    costs.show(price);
    btnGo.visible = !isLast;
    labMost.visible = isLast;
    labMost.text = isStar ? '已达最高星级' : '已达最高等级';
    btnGo.label = isAct ? (isStar ? '升 星' : '升 级') : '激 活';
  }

  /** What the button asks for. */
  private get price() {
    // Follows the ware and the chosen rise tab, which is why a change of either has to run
    // showRise again.
    const { ware } = this;
    if (!ware.isAct) return ware.actCosts;
    return this.ui.rises.selectedIndex === Rise.STAR ? ware.starCosts : ware.gradeCosts;
  }

  private showReds() {
    const { btnGo, btnGMing, rises } = this.ui, { ware } = this, { Id } = ware, model = MagicModel.ins();
    // Kept over the replacement of the rows and set again at the end, since price and button text
    // depend on it.
    const { selectedIndex } = rises, isStar = selectedIndex === Rise.STAR;
    btnGMing.red = model.getRedPoint(WARES, Id, Red.RESONANCE);
    btnGo.red = ware.isAct ? model.getRedPoint(WARES, Id, isStar ? Red.STAR : Red.GRADE) : ware.canAct;
    const entry = (title: string, red: number) => ({ title, isShowRed: model.getRedPoint(WARES, Id, red) });
    rises.rows.replaceAll([entry('升级', Red.GRADE), entry('升星', Red.STAR)]);
    rises.selectedIndex = selectedIndex;
  }

  private go() {
    const { ware: { Id, isAct } } = this, ctrl = MagicCtrl.ins();
    // Checks the costs that showRise has put on the screen. If one is short, nothing is sent and
    // false is returned.
    if (this.ui.costs.firstShort()) return false;
    if (isAct && this.ui.rises.selectedIndex === Rise.GRADE) {
      ctrl.sendUpGrade(Id);
      return true;
    }
    if (isAct) ctrl.sendUpStar(Id);
    else ctrl.sendUnlock(Id);
    return false;
  }
}
