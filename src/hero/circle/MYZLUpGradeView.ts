/*
 * Lets the player pick items and bones, previews the grade they would bring, and sends the
 * upgrade. The selection lives in MYZLModel as counts by stack id; taps and quick select post to
 * it, and the posts lead to showSelection(), which redraws bars, attributes and cost from a fresh
 * projection. turnTo() switches the circle and empties the selection, while updateView() rebuilds
 * the window for the current circle, also after the model posts an upgrade. upgrade() splits the
 * selection into bones and the circle's own item before sending.
 */
import { frames, type RowTap } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { ItemGetWayView } from '../../bag/ways/ItemGetWayView';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { delayFrame } from '../../framework/event/marks';
import { SoundMgr } from '../../framework/sound/SoundMgr';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vopen } from '../../framework/view/ViewMgr';
import { type AttrRow, AttrUtil } from '../../records/AttrUtil';
import { BagItemInfo } from '../../records/BagItemInfo';
import { MoneyType } from '../../role/MoneyType';
import { RoleModel } from '../../role/RoleModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import type { AttrChange } from '../../ui/attr/AttrAddRednerCom';
import { Toast } from '../../ui/toast/Toast';
import { expOf, itemsBack, type Projection, project } from './circleRules';
import { MYZLCtrl } from './MYZLCtrl';
import { MYZLHelp } from './MYZLHelp';
import { MYZLModel } from './MYZLModel';
import type { MYZLUpGradeItemRenderer } from './MYZLUpGradeItemRenderer';
import { MYZLUpGradeViewSkin } from './MYZLUpGradeViewSkin';

const TAP = 100;
const COLUMNS = 6;
const NOTHING = { MaxHp: 0, Ack: 0 };

/** Feeds a circle with its own item and with bones that nobody needs. */
export class MYZLUpGradeView extends BaseWin<typeof MYZLUpGradeViewSkin> {
  static override skin: object = MYZLUpGradeViewSkin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;
  override titNameSource = 'img_chuanchenshengji_ysz_png';
  circleId = 0;
  /** Those that are open, and the place of the shown one among them. */
  circleIds: number[] = [];
  selIdx = 0;
  /**
   * ItemNo of the circle's own feeding item, set in turnTo() along with circleId. upgrade() uses
   * it to tell that item from bones, so the two must change together.
   */
  expItemNo = 0;
  /** The cells, by the id of what they show. */
  slotMap: Record<number, MYZLUpGradeItemRenderer> = {};

  private get model(): MYZLModel {
    return MYZLModel.ins();
  }

  private get info() {
    // Stands in for a circle without info, so that the callers can read grade and exp without
    // checks.
    return this.model.getCircleInfo(this.circleId) ?? { grade: 1, exp: 0, score: 0, setSelectRare: [] };
  }

  override initUI(): void {
    super.initUI();
    const { model, ui } = this;
    ui.labTitle1.text = Lang.NCIRCLE_GRADE_TITLE1;
    ui.labTitle2.text = Lang.NCIRCLE_GRADE_TITLE2;
    ui.btnUpGrade.label = Lang.MENU_UPGRADE;
    ui.btnQuickSelect.label = Lang.MENU_QUICK_SELECT;
    ui.proExp.ui.track.visible = false;
    // Notes the renderer for each stack as its row is filled; addOne() looks it up here.
    ui.itemList.onRowFilled = (_, row) => (this.slotMap[(row.data as BagItemInfo).Id] = row as MYZLUpGradeItemRenderer);
    this.addTouchList(ui.itemList, this.addOne);
    this.addTouchEvent(ui.btnUpGrade, this.upgrade);
    this.addTouchEvent(ui.btnQuickSelect, this.quickSelect);
    this.addTouchEvent(ui.btnSetting, () => Vopen('MYZLUpGradeChooseView', this.circleId));
    this.addTouchEvent(ui.btnLeft, () => this.turnTo(this.selIdx - 1));
    this.addTouchEvent(ui.btnRight, () => this.turnTo(this.selIdx + 1));
    this.observe(model.postSelectItem, this.selectionChanged);
    this.observe(model.postClearSelectItems, this.selectionChanged);
    // Both posts can change the grade and the stock, so the feed is rebuilt as well, not just the
    // preview.
    for (const news of [model.postUpCircle, model.setCircles]) this.observe(news, this.updateView);
    this.observe(model.postCircleUpGradeRed, this.showRed);
  }

  override open(circle: number): void {
    super.open();
    this.circleIds = [1, 2, 3, 4].filter((id) => this.model.isCircleFuncOpen(id, false));
    // A circle that isn't open gives -1 and falls back to the first open one. If none is open,
    // turnTo() finds no circle and returns.
    this.turnTo(Math.max(0, this.circleIds.indexOf(circle)));
  }

  override close(): void {
    super.close();
    // The selection is held by the model and would otherwise outlast the window.
    this.model.postClearSelectItems();
  }

  /** What the selection makes of the circle. */
  getUpCnfs(circle: number, grade: number, added: number, held: number): Projection {
    return project(circle, grade, added, held);
  }

  /** Shows the circle as it is now, with what it can be fed. */
  updateView(): void {
    const { circleId: circle, info: { grade }, ui } = this;
    const isMax = MYZLHelp.isMaxGrade(circle, grade), isQuick = MYZLHelp.checkSettingVis(circle);
    // The top grade wins over the quick-select setting, so a finished circle gets the 'max' state
    // in either case.
    this.state = isMax ? 'max' : isQuick ? '' : 'plain';
    ui.labLv.text = `${MYZLHelp.circleNames[circle - 1]}   ${StringUtils.format(Lang.LV3, grade)}`;
    ui.btnQuickSelect.visible = ui.btnSetting.visible = isQuick;
    // Emptied before the list is refilled, so that ids of stacks no longer offered don't keep
    // pointing at cells.
    this.slotMap = {};
    if (!isMax) this.showFeed();
    this.showSelection();
    this.enterRows();
  }

  private turnTo(index: number) {
    const { model, ui, circleIds } = this, circle = circleIds[index];
    // An index beyond either end yields undefined and leaves everything as it is.
    if (!circle) return;
    Object.assign(this, { selIdx: index, circleId: circle, expItemNo: MYZLHelp.getInfoCnf(circle).SubItem });
    // Counts chosen for the previous circle must not feed this one. The map is replaced without a
    // post, and updateView() below draws the empty selection.
    model.selectItemsMap = {};
    model.curCircleId = circle;
    ui.btnLeft.visible = index > 0;
    ui.btnRight.visible = index < circleIds.length - 1;
    ui.imgBg.source = `img_sxcc_${MYZLHelp.getNameStr(circle - 1)}_png`;
    ui.scroll.scrollY = ui.scrollAttr.scrollY = 0;
    this.updateView();
    this.showRed();
  }

  private showFeed() {
    const { itemList } = this.ui;
    // An empty stack keeps the own item in the list when the bag has none; tapping it leads to the
    // ways of getting it.
    const none = Object.assign(new BagItemInfo(), { Id: 0, ItemNo: this.expItemNo, Amount: 0 });
    const [own = none] = BagModel.ins().getGoodsDataByNo(this.expItemNo, true);
    const feed = [own, ...this.model.getFeed(this.circleId)];
    // The own item is there in any case, so there is at least one column: 4 entries give 4
    // columns, 9 give 6.
    itemList.arrange!.columns = Math.min(COLUMNS, feed.length);
    itemList.rows.replaceAll(feed);
  }

  private selectionChanged() {
    frames.beforeDraw(this.showSelection, this);
  }

  /** How far the selection brings it, and what that costs. */
  private showSelection() {
    const { ui, circleId: circle, info: { grade, exp } } = this;
    const reached = this.projected, gained = reached.nextGrade - grade, added = this.model.getAddExp();
    // Comes before the return for the top grade, because the attributes are shown there too while
    // bars and cost are not.
    this.showAttrs(reached.nextGrade);
    if (MYZLHelp.isMaxGrade(circle, grade)) return;
    const { TotalExp = 0 } = Conf.Ncircle_UpCircle[circle]?.[grade] ?? {};
    ui.labCur.text = `${Lang.LV}：${grade}`;
    ui.labNext.text = gained ? `+${gained}` : '';
    ui.labAddExp.text = added ? `+${added}` : '';
    Object.assign(ui.proExp, { max: TotalExp, value: exp });
    // The bar is scaled to the present grade, so a selection that gains a level fills it; below
    // that it shows the projected value against the plain exp bar.
    Object.assign(ui.proAddExp, { max: TotalExp, value: gained ? TotalExp : reached.pValue });
    ui.moneyItem.visible = reached.needCash > 0;
    ui.moneyItem.data = { moneyType: MoneyType.Cash, NoshowBack: true, compareParams: { num: reached.needCash, showCompareType: 2 } };
  }

  private get projected(): Projection {
    // Worked out anew on each read from the current selection, so callers take it once and use
    // that result.
    const { circleId, info: { grade, exp } } = this;
    return this.getUpCnfs(circleId, grade, this.model.getAddExp(), exp);
  }

  private showAttrs(nextGrade: number) {
    const { circleId: circle, info: { grade }, ui: { attrList } } = this;
    const rowsAt = (level: number): AttrRow[] => {
      // A grade without attributes still gives rows, with MaxHp and Ack at 0, so there is
      // something to compare against.
      const rows = AttrUtil.getAttrArr(MYZLHelp.getCircleCnf(circle, level) ?? {});
      return rows.length ? rows : AttrUtil.getAttrArr(NOTHING, true);
    };
    const now = rowsAt(grade);
    // Only compared rows carry beforValue. Without a gained grade the rows are plain, and addAttr
    // below becomes null.
    const rows = nextGrade > grade ? AttrUtil.compareAttrArr(now, rowsAt(nextGrade)) : now;
    const heroes = StringUtils.format(Lang.NCIRCLE_HERO, MYZLHelp.careerName(circle));
    // The first two rows keep the full hero wording in front of the attribute name, and later rows
    // lose the Lang.YINGXIONG part of it.
    attrList.rows.replaceAll(rows.map(({ key, attrName, attrValue, beforValue }, i): AttrChange => ({
      key, attrName: (i < 2 ? heroes : heroes.replace(Lang.YINGXIONG, '')) + attrName, backVisible: true,
      baseAttr: beforValue ?? attrValue, addAttr: beforValue === undefined ? null : attrValue,
    })));
  }

  @delayFrame(3)
  private enterRows() {
    const { attrList } = this.ui;
    attrList.visible = true;
    attrList.rows.items.forEach((_, i) => {
      // A row may have no renderer yet, and is then skipped. The delay grows by 40 per row: 0, 40,
      // 80.
      const row = attrList.rowAt(i);
      if (row) ItemRendererEffect.pullDown(row, i * 40);
    });
  }

  private showRed() {
    const { btnQuickSelect } = this.ui;
    // Reads the button's visibility, which updateView() sets, so turnTo() calls this after it.
    btnQuickSelect.red = btnQuickSelect.visible && this.model.getRedPoint(3, this.circleId);
  }

  private addOne({ item }: RowTap<BagItemInfo>) {
    // count is what the stack would have after this tap, hence the check against Amount before
    // posting.
    const { Id, ItemNo, Amount } = item, count = this.model.getSelectItemNum(Id) + 1;
    SoundMgr.ins().playSoundById(TAP);
    if (this.slotMap[Id]?.ui.imgChoose.visible) return;
    if (!Amount) ItemGetWayView.showView(ItemNo);
    else if (count <= Amount) this.model.postSelectItem(Id, count);
  }

  /** Chooses what is still missing for the level that the selection reaches. */
  private quickSelect() {
    const { model, circleId: circle, info: { grade }, ui: { itemList } } = this;
    if (MYZLHelp.isMaxGrade(circle, grade)) return;
    // What is already chosen by hand counts as used, so quick select adds to the selection and
    // never exceeds a stack.
    const leftOf = ({ Id, Amount }: BagItemInfo) => Amount - model.getSelectItemNum(Id);
    const candidates = (itemList.rows.items as BagItemInfo[]).filter((stack) => leftOf(stack) > 0 && model.isQuick(circle, stack));
    if (!candidates.length) return Toast.popTip(Lang.NCIRCLE_QUICKSELCET_TIPS1);
    const { pMax, pValue } = this.projected;
    // Tracked locally from here on, because projected was read before the loop posts new counts.
    let missing = pMax - pValue;
    for (const stack of candidates) {
      if (missing <= 0) return;
      // Rounded up so that the last stack covers the rest: with 250 missing, 100 exp each and 5
      // left, 3 are taken, missing drops to -50 and the loop ends.
      const exp = expOf(stack.ItemNo), more = Math.min(leftOf(stack), Math.ceil(missing / exp));
      model.postSelectItem(stack.Id, model.getSelectItemNum(stack.Id) + more);
      missing -= more * exp;
    }
  }

  private upgrade() {
    const { model, circleId: circle, expItemNo, projected: reached } = this;
    // Having exactly the needed cash is enough.
    if (reached.needCash > RoleModel.ins().getMoneyValue(MoneyType.Cash)) {
      Toast.popTip(Lang.MONEY_NOT_ENOUGH);
      return ItemGetWayView.showView('cash');
    }
    // Taking a stack back leaves a count of 0 in play, so such entries are dropped. Object keys
    // are strings and have to become numbers again for the bag lookup.
    const chosen = Object.entries(model.selectItemsMap).filter(([, count]) => count).map(([id, count]) => ({ id: Number(id), count }));
    const isOwn = ({ id }: { id: number }) => BagModel.ins().getBagInfoById(id)?.ItemNo === expItemNo;
    // Bones are sent by id alone and the own item by its count: with 12 and 15 as bones and 3
    // pieces of the own item chosen, bones is [12, 15] and items is 3.
    const bones = chosen.filter((one) => !isOwn(one)).map(({ id }) => id), items = chosen.find(isOwn)?.count ?? 0;
    if (!chosen.length) {
      Toast.popTip(Lang.NCIRCLE_GRADE_NEED_NOT_ENOUGH);
      return ItemGetWayView.showView(expItemNo);
    }
    // Taken from the same projection as the cash check. Anything above 0 means that part of the
    // feed comes back, and the player has to confirm before send() runs; otherwise it runs at
    // once.
    const back = itemsBack(circle, reached);
    const send = () => MYZLCtrl.ins().sendUpCircle(circle, bones, items, back);
    if (!back) return send();
    const { ItemName = '' } = Conf.ItemData[expItemNo] ?? {};
    ConfirmWin.showTips(StringUtils.format(Lang.NCIRCLE_UPRARE_OVER_TIPS, reached.userExp, ItemName, back), send);
  }
}
