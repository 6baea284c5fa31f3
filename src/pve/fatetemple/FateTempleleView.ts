/*
 * Runs the fate temple window: a row of temples, five tabs for the chosen one, the chances left,
 * and the box of the day. Answers reach it through the model: new temples go to `showTemples`,
 * which settles the choice and calls `choose`; that asks for the temple's state and, if the temple
 * is another one, calls `turn`. `turn` empties the list and asks for what the tab needs, and the
 * `show...` methods fill it. Since answers can arrive after the player has moved on, each of those
 * checks temple or tab first.
 */
import type { fatetemple } from '../../../build/types/messages';
import type { RowClass } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onNews } from '../../framework/event/onNews';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import type { ViewClass } from '../../framework/view/View';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GameSceneModel } from '../../role/GameSceneModel';
import { FateTempleCtrl } from './FateTempleCtrl';
import { FateTempleFloorItem, type TempleLevel } from './FateTempleFloorItem';
import { FateTempleItemView } from './FateTempleItemView';
import { FateTempleModel, type Temple } from './FateTempleModel';
import { FateTempleRecordItem1 } from './FateTempleRecordItem1';
import { FateTempleRecordItem2 } from './FateTempleRecordItem2';
import { FateTempleRewardBoxItem } from './FateTempleRewardBoxItem';
import { FateTempleSkin } from './FateTempleSkin';
import { type FirstPass, PassType } from './FateTempReachListBaseItem';
import { FateTempReachListItem } from './FateTempReachListItem';
import { FateTempReachListItem2 } from './FateTempReachListItem2';

const Tab = { LEVELS: 0, SERVER: 1, OWN: 2, WEAKEST: 3, FASTEST: 4 } as const;
/** What is won in these changes the temples. */
const WINNING = new Set(['FateTempleFightView', 'FateTempleGradeRewardView']);
/** So many rows from the highest open level the list begins. */
const BEFORE = 2;
const REDS: Readonly<Record<number, number>> = { [Tab.SERVER]: 22305, [Tab.OWN]: 22303 };

/** The fate temples: their levels, who has passed them first, and the records. */
export class FateTempleleView extends BaseWin<typeof FateTempleSkin> {
  static override skin: object = FateTempleSkin;
  static override readonly funcId = Func.FATE_TEMPLE;
  private temple = 0;
  /** The one that the list shows. */
  private shown = 0;
  /** The list has still to come to where the player is. */
  private begins = false;
  private box: FateTempleRewardBoxItem | null = null;
  private readonly model = FateTempleModel.ins();

  override initUI(): void {
    super.initUI();
    const { tabs, listTemples, btnBox, grpBox } = this.ui, { model } = this;
    this.setBtnHelp(Conf.FateTempleCnf.HelpId);
    listTemples.rowClass = FateTempleItemView;
    // Only tabs with an entry in `REDS` get a red point, which are `SERVER` and `OWN`.
    tabs.rows.replaceAll(Lang.FATETEMPLE_TABS.map((title, i) => ({ title, ...(i in REDS && { redNo: REDS[i]! }) })));
    this.addEUIEvent(tabs, 'selected', this.turn);
    this.addEUIEvent(listTemples, 'selected', () => this.choose(listTemples.selectedItem!.temple));
    this.addTouchEvent(btnBox, () => FateTempleCtrl.ins().sendTodayBox(this.temple));
    this.addTouchEvent(grpBox, this.endBox);
    model.onEv('FateTemple_OVER_INFO', this.showTemples, this);
    this.refreshOn(this.showChances, ...model.on('FateTemple_INFO'), BagModel.ins().postUpdateItem);
    model.onEv('FateTemple_INFO', this.showLevels, this);
    this.observe(model.postPasses, this.showPasses);
    this.observe(model.postRecords, this.showRecords);
    this.observe(model.postTodayBox, this.openBox);
    onNews(GameSceneModel.ins().newDay, () => FateTempleCtrl.ins().getOverInfo(), this);
    // Boxes that could not be opened there wait here.
    this.addEUIEvent(Vmgr, 'close', ({ data }) => WINNING.has((data as ViewClass).name) && FateTempleCtrl.ins().getOverInfo());
  }

  /** At that temple, or the first one that is open. */
  override open(temple = 0): void {
    super.open();
    this.temple = temple;
    FateTempleCtrl.ins().getOverInfo();
  }

  private showTemples() {
    // The list still holds the temples of the answer before, so `isOpen` can compare then with
    // now; this has to happen before the rows are replaced. A temple that was closed already stays
    // chosen.
    const { listTemples } = this.ui, { temples } = this.model, isOpen = ({ temple, open }: Temple) => temple === this.temple && !!open;
    // Whoever looks at a temple as it closes goes on to one that is open.
    if (listTemples.rows.items.some(isOpen) && !temples.some(isOpen)) this.temple = 0;
    // With `temple` 0 the first open one is taken. If none fits, `findIndex` gives -1 and the
    // first row is shown.
    const at = temples.findIndex(({ temple, open }) => (this.temple ? temple === this.temple : open)), shown = Math.max(0, at);
    listTemples.rows.replaceAll([...temples]);
    listTemples.selectedIndex = shown;
    if (temples[shown]) this.choose(temples[shown].temple);
  }

  private choose(temple: number) {
    const { btnBox } = this.ui;
    this.temple = temple;
    btnBox.visible = btnBox.red = this.model.getRedPointTodayBox(temple);
    FateTempleCtrl.ins().getTempleInfo(temple);
    // News of the same temple does not turn the page, so the rows and the place the player has
    // scrolled to are kept.
    if (temple !== this.shown) this.turn();
  }

  /** Asks for what the chosen tab shows of the chosen temple. */
  private turn() {
    const { tabs, list, scroll } = this.ui, ctrl = FateTempleCtrl.ins(), { temple } = this;
    // Set even when no temple is known yet: `shown` is then 0, so the first real temple counts as
    // a change and `choose` turns again.
    this.shown = temple;
    this.begins = true;
    list.rows.replaceAll([]);
    scroll.scrollY = 0;
    // The temples have still to come.
    if (!temple) return;
    // Levels known from before show at once; otherwise the list stays empty until the answer to
    // `getTempleInfo` brings `FateTemple_INFO`.
    if (tabs.selectedIndex === Tab.LEVELS) this.showLevels();
    else if (tabs.selectedIndex >= Tab.WEAKEST) ctrl.sendRecords(temple);
    else ctrl.sendPasses(temple);
  }

  private fill<T>(rowClass: RowClass<T>, rows: readonly T[]) {
    const { list } = this.ui;
    if (list.rowClass !== rowClass) {
      // Old rows go before the class changes, so that no row of the new class is given data of the
      // old kind.
      list.rows.replaceAll([]);
      list.rowClass = rowClass;
    }
    list.rows.replaceAll([...rows]);
  }

  private showChances() {
    const { labChances, labTickets } = this.ui, { battleTimes, privTimes } = this.model.templeInfo, { FItemNo } = Conf.FateTempleCnf;
    const tickets = BagModel.ins().getGoodsNumByNo(FItemNo);
    // Both kinds of free challenge count together; only a sum of 0 turns the number red.
    const free = battleTimes + privTimes, colour = free ? ColorUtil.NEW_COMMON_GREEN : ColorUtil.NEW_COMMON_RED;
    labChances.runs = TextFlow(StringUtils.format(Lang.FATETEMPLE_CHANCES, colour, free));
    labTickets.text = StringUtils.format(Lang.FATETEMPLE_TICKETS, Conf.ItemData[FItemNo]!.ItemName, tickets);
  }

  private showLevels() {
    const { levels = [], maxLevel = 0 } = this.model.infoOf(this.temple) ?? {};
    // This runs on every `FateTemple_INFO`, also while another tab is chosen, whose rows it must
    // not replace.
    if (this.ui.tabs.selectedIndex !== Tab.LEVELS || !levels.length) return;
    this.fill(FateTempleFloorItem, levels.map(({ level, bestRating }): TempleLevel => {
      // A level without a rating gets `Infinity`, as 0 would rank before the best rating, 1.
      return { id: this.temple, level, canChall: level <= maxLevel, bestRating: bestRating || Infinity };
    }));
    // Scrolls only at the first filling after `turn`: with `maxLevel` 5 the list begins at the
    // place of 3. Later answers leave the scrolling alone.
    if (this.begins) this.ui.scroll.scrollY = this.ui.list.placeOf(maxLevel - BEFORE);
    this.begins = false;
  }

  private showPasses({ temple: id, own = [], first = [] }: fatetemple.S2c_passes) {
    const { selectedIndex: tab } = this.ui.tabs, isOwn = tab === Tab.OWN;
    if (id !== this.temple || (!isOwn && tab !== Tab.SERVER)) return;
    const passes = isOwn ? own : first, type = isOwn ? PassType.OWN : PassType.SERVER;
    const rows = Object.entries(Conf.FateTempleBattleCnf[id]!).map(([key, conf]): FirstPass => {
      const level = Number(key);
      // Each level of the table gets a row; `pass` is undefined where nobody has passed it yet.
      return { type, id, level, conf, pass: passes.find((pass) => pass.level === level) };
    });
    this.fill<FirstPass>(isOwn ? FateTempReachListItem2 : FateTempReachListItem, rows);
  }

  private showRecords({ temple, weakest = [], fastest = [] }: fatetemple.S2c_records) {
    const { selectedIndex: tab } = this.ui.tabs;
    if (temple !== this.temple || tab < Tab.WEAKEST) return;
    if (tab === Tab.WEAKEST) this.fill(FateTempleRecordItem1, weakest);
    else this.fill(FateTempleRecordItem2, fastest);
  }

  /** What waited in the temple comes out of one box. A tap shows it at once. */
  private openBox({ temple, boxes }: fatetemple.S2c_open_boxes) {
    // Needs at least one box. The contents of all are put together, while the last digit of the
    // first one's `rewardNo` gives the rating: 123 would give 3.
    const { grpBox } = this.ui, rinfo = boxes.flatMap((box) => box.rinfo ?? []), rating = boxes[0]!.rewardNo % 10;
    // A box still opening is ended first, which brings up its rewards before the new one takes its
    // place.
    this.endBox();
    this.box = grpBox.add(Object.assign(new FateTempleRewardBoxItem(), { midX: 0, midY: -40 }));
    this.box.onSeen = () => this.endBox();
    // The data must be there before `startEffect`, as the animation is chosen by its rating.
    this.box.data = { id: temple, rating, box: { rinfo } };
    this.box.startEffect();
    grpBox.visible = true;
  }

  private endBox() {
    this.ui.grpBox.visible = false;
    // Taking the box off the stage makes it show its rewards if it has not yet. Called again with
    // no box, this does nothing more.
    this.box?.removeSelf();
    this.box = null;
  }
}
