/*
 * Shows the soul disk of one hero and opens the windows that change it. initView chooses the hero
 * and draws him; after that, posts of the models call refresh, which builds the disk anew from the
 * hero and his worn pieces and hands it to the parts of the page. Turning the core is the one
 * request sent from here: it locks the core, plays the turn, asks the server, and is ended by
 * coreTurned, whether the answer was a yes or a refusal.
 */
import type { Label } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { HeroModel } from '../../hero/HeroModel';
import { AttrUtil } from '../../records/AttrUtil';
import type { BagItemInfo } from '../../records/BagItemInfo';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { MoneyType } from '../../role/MoneyType';
import { Toast } from '../../ui/toast/Toast';
import { type Disk, diskOf, gradeOf, openRings, ringState } from './disk';
import { elementGrades, leadingOf } from './elementGrades';
import { UniverRedType } from './elements';
import { ShenPoViewSkin } from './ShenPoViewSkin';
import { Asked, UniverseCtrl } from './UniverseCtrl';
import { UniverseModel } from './UniverseModel';

/** The sixth page of the hero window: his soul disk. */
export class ShenPoView extends BaseTabPane<typeof ShenPoViewSkin> {
  static override skin: object = ShenPoViewSkin;
  /**
   * Read at the moment of a tap by the handlers below, so they follow a change of hero.
   */
  private heroId = 0;

  override onAdded([hero]: readonly HeroItemInfo[]): void {
    const { btnsj, btncz, btnxy, btnhp, btnxz, disk, moneyBar } = this.ui;
    const model = UniverseModel.ins(), heroes = HeroModel.ins();
    // A turn that was still waiting when the page closed may have left this false, and turnCore
    // would then ignore its button.
    disk.ui.core.touchable = true;
    this.addTouchEvent(btnsj, () => Vopen('ShenPoPanUpLevelView', [this.heroId, gradeOf(this.hero!)]));
    this.addTouchEvent(btncz, this.resetPlate);
    this.addTouchEvent(btnxy, () => Vopen('StarDomainView'));
    this.addTouchEvent(btnhp, () => Vopen('ShenPoBasePane'));
    this.addTouchEvent(btnxz, this.turnCore);
    this.observe(heroes.setSelectHeroId, this.initView);
    this.observe(model.coreRotate, this.coreTurned);
    // Without this a refused turn would leave the core locked.
    onSetback(this.noAnswer, this);
    moneyBar.initMoneyTypes([MoneyType.Cash, MoneyType.RealYuanBao]);
    this.initView(hero?.Id ?? this.heroId);
    // coreRotate is missing here because coreTurned refreshes by itself. godsoulOff also stands
    // for a plate that was raised or reset.
    this.refreshOn(
      this.refresh, model.godsoulOff, model.godsoulWear, model.univerRed, model.coreSuit, model.changeCoreGodSoulInfoPush,
      model.changeGodSoulGradeInfoPush, ...heroes.on('HERO_PROP_CHANGE', 'HERO_FRAME_BAKC'), ...BagModel.ins().on('BAG_ALL_INFO_BACK'),
    );
    disk.ui.core.turnBack();
  }

  override onRemoved(): void {
    super.onRemoved();
    this.ui.disk.ui.core.turnBack();
  }

  /** Shows the disk of that hero. */
  initView(id: number): void {
    // Set before refresh, which finds the hero through it.
    this.heroId = id;
    this.ui.destiny.data = id;
    HeroModel.ins().currentHeroId = id;
    this.refresh();
  }

  private get hero(): HeroItemInfo | undefined {
    return HeroModel.ins().heroInfo[this.heroId];
  }

  private refresh() {
    const { hero } = this;
    // For an unknown hero the page keeps what it showed.
    if (!hero) return;
    const disk = diskOf(hero, UniverseModel.ins().wornBy(hero.Id));
    this.showDisk(disk);
    this.showGrades(hero);
    this.showBonuses(disk);
    this.showReds();
    this.ui.labScore.text = CommonUtils.transNum(hero.Score);
  }

  private isRed(type: number): boolean {
    return UniverseModel.ins().getRedByType(this.heroId, type);
  }

  private showDisk(disk: Disk<BagItemInfo>) {
    // Both maps are filled by univerRed for heroes of the line-up. A worn piece is red if it can
    // be strengthened or replaced, an empty place if a piece could go there.
    const { canUpRpMap, repleaceRpMap } = UniverseModel.ins();
    const canEquip = this.isRed(UniverRedType.CANEQUIP);
    this.ui.disk.show(disk, { Id: this.heroId, red: this.isRed(UniverRedType.SHENPO) }, (item) => (
      { item, red: item ? !!canUpRpMap[item.Id] || !!repleaceRpMap[item.Id] : canEquip }
    ));
  }

  private showGrades(hero: HeroItemInfo) {
    const { listLevel, labelAtt } = this.ui;
    const grades = elementGrades(hero), leading = leadingOf(grades);
    listLevel.rows.replaceAll(grades);
    // indexOf compares by identity, so leading has to be one of the objects in grades; -1 selects
    // no row.
    listLevel.selectedIndex = leading ? grades.indexOf(leading) : -1;
    labelAtt.text = StringUtils.format(Lang.SHENPO_MAXLV, leading?.Name ?? Lang.SHENPO_WU);
  }

  /** What each ring brings, or why it does not yet. */
  private showBonuses(disk: Disk) {
    // Holds rows for open rings alone. At plate grade 1 an incomplete ring 1 reads +400 with the
    // note that it is not active, while ring 2 has no row, hence no value, and reads as locked.
    const open = openRings(disk.heroNo, disk.grade);
    for (const ring of [1, 2, 3, 4]) {
      const row = open[ring], [attr] = AttrUtil.getAttrArr(Conf.GodSoulAttrs[row?.Attr ?? 0] ?? {});
      const value = attr ? `${attr.attrName}+${attr.attrValue}` : '';
      const state = ringState(ring, disk).isActivate ? value : StringUtils.format(row ? Lang.SHENPO_NOACTIVATE : Lang.SHENPO_LOCK, value);
      this.part<Label>(`att_${ring}`)!.runs = TextFlow(`${Conf.Ring[ring]!.Name}：${state}`);
    }
  }

  private showReds() {
    const { btnsj, btnxy } = this.ui;
    btnsj.red = this.isRed(UniverRedType.SHENPAN);
    btnxy.red = this.isRed(UniverRedType.EXPLORE);
  }

  private resetPlate() {
    const grade = this.hero?.GodPlateGrade ?? 0;
    // A plate of grade 1 has had nothing spent on it, and a missing hero counts as 0.
    if (grade > 1) Vopen('ShenPoPanResetView', this.heroId, grade);
    else Toast.popTip(Lang.SHENPO_NORESET);
  }

  /** Until the server has said what came of it, nothing else can be done with the core. */
  private turnCore() {
    // Kept from before the turn, so that the request still names this hero if another is chosen
    // while the core moves.
    const id = this.heroId, { core } = this.ui.disk.ui;
    if (!core.touchable || !this.hero?.core_godsoul_info) return;
    // Locked before the turn starts: a second tap in the same moment already finds it and sends
    // nothing.
    core.touchable = false;
    core.turn(() => UniverseCtrl.ins().coreRotateReq(id));
  }

  /**
   * Called without a number, it counts as the turn's own setback. Other refusals must not unlock a
   * core whose answer is still on its way.
   */
  private noAnswer(refused: number = Asked.TURN) {
    if (refused === Asked.TURN) this.coreTurned();
  }

  /** With the new elements, or with the old ones where the server has refused. */
  private coreTurned() {
    const { core } = this.ui.disk.ui;
    core.touchable = true;
    // The turn is undone and the elements are drawn again in one go. With the turn undone alone,
    // the core would show its old elements.
    core.turnBack();
    this.refresh();
  }
}
