/*
 * Runs the blessing pane: a tab picks a career, its rows are asked for, and the answer shows
 * either the rows with the wash panel or the tasks that open the career. SpiritModel holds the
 * career, the rows and the senior item; the pane draws from it and sends through SpiritCtrl. Two
 * flags guard washing, locking and unlocking: one stands from the choice of a career until its
 * rows arrive, the other from a request until an answer or a setback.
 */
import type { elf_bless_suit } from '../../../../build/types/messages';
import { BagModel } from '../../../bag/BagModel';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';
import { playOnce } from '../../../framework/anim/playOnce';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { onSetback } from '../../../framework/net/setback';
import { SoundMgr } from '../../../framework/sound/SoundMgr';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { ActivateUtils } from '../../../framework/view/ActivateUtils';
import { BaseTabPane } from '../../../framework/view/BaseTabPane';
import { StageUtils } from '../../../framework/view/StageUtils';
import { Vopen } from '../../../framework/view/ViewMgr';
import { Func } from '../../../gate/Func';
import { MoneyType } from '../../../role/MoneyType';
import { RoleModel } from '../../../role/RoleModel';
import { ConfirmCheckWin } from '../../../ui/dialog/ConfirmCheckWin';
import { colours } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { TaskCtrl } from '../../../welfare/task/TaskCtrl';
import { TaskHelper } from '../../../welfare/task/TaskHelper';
import { TaskModel } from '../../../welfare/task/TaskModel';
import { SpiritCtrl } from '../SpiritCtrl';
import { SpiritHelper } from '../SpiritHelper';
import { SpiritModel } from '../SpiritModel';
import { BaptizeSkin } from './BaptizeSkin';
import { tabArr } from './careers';

type Blessing = elf_bless_suit.Blessing;

/** The tasks that open a career. */
const TASKS = 43;
const WASHED = 105;
/** The question before rare rows are washed away: "not again today". */
const RARE_CHECK = 3;

/** The blessings of each career: five rows that can be washed until they please. */
export class BaptizeView extends BaseTabPane<typeof BaptizeSkin> {
  static override skin: object = BaptizeSkin;
  /** The rows of another career are still shown. */
  private isStale = false;
  /** A wash or an opening is under way. */
  private isAsked = false;
  private ambient: BaseUIEntity | null = null;
  private washing: BaseUIEntity | null = null;

  /**
   * The listeners are set before selIndex sends the first request, so its answer finds them in
   * place.
   */
  override onAdded(index = 0): void {
    const { tabs, btnPreview, btnWash, btnUnlock, grpSenior, labCond, labCost } = this.ui, model = SpiritModel.ins();
    labCond.text = Lang.SPIRIT_BAPTIZE_COND_TIPS;
    btnUnlock.label = Lang.UPRARE_UNLOCK_BTN_LABEL;
    labCost.text = Lang.HERO_STRENT_NEED;
    tabs.rows.replaceAll([...tabArr]);
    this.addTouchList(tabs, ({ index: career }) => this.selIndex(career));
    this.addTouchEvent(btnPreview, () => Vopen('BapTizePreview', SpiritHelper.getMaxPreview(model.career)));
    this.addTouchEvent(btnWash, this.onWash);
    this.addTouchEvent(btnUnlock, this.onUnlock);
    this.addTouchEvent(grpSenior, () => !this.rests && Vopen('BaptizeSeniorView'));
    // Only this answer lowers isStale; those to an unlock or a wash leave it alone.
    this.observe(model.postBaptize, (reply) => {
      this.isStale = false;
      this.refView(reply);
    });
    this.observe(model.postBaptizeUnlock, this.refView);
    this.observe(model.postBaptizeWash, this.washed);
    this.observe(model.postSetSenior, this.refSenior);
    model.onEv('BAPTIZE_SEL_LOCK', this.onList, this);
    TaskModel.ins().onEv(TaskHelper.getTaskEvent(TASKS), this.refTask, this);
    for (const change of ['BAG_INFO_CAHNGE', 'BAG_EQUIP_INFO_CAHNGE']) BagModel.ins().onEv(change, this.refSenior, this);
    this.addEUIEvent(StageUtils.uiRoot, 'resize', this.onResize);
    onSetback(this.noAnswer, this);
    this.onResize();
    this.selIndex(index);
  }

  /**
   * The pane made both effects, so it has to release them when it goes.
   */
  override onRemoved(): void {
    super.onRemoved();
    this.releaseEffects();
  }

  /**
   * Tabs count from 0 and careers from 1: index 2 takes the picture of the third tab and asks for
   * career 3. An index outside tabArr throws at the picture.
   */
  selIndex(index: number): void {
    const { tabs, imgCareer } = this.ui;
    tabs.selectedIndex = index;
    // img_zhiye{tanke,zhanshi,fashi,fuzhu}_03_png
    imgCareer.source = `img_zhiye${tabArr[index]!.darkImg}_03_png`;
    SpiritModel.ins().career = index + 1;
    // The old rows stay on screen until the answer comes, and must not be washed or locked in the
    // name of the new career. A request still open for the former career no longer holds this one
    // up.
    this.isStale = true;
    this.isAsked = false;
    SpiritCtrl.ins().sendBaptizeMsg(index + 1);
  }

  refView({ binfo = [] }: Partial<elf_bless_suit.S2c_elf_bless_ui>): void {
    // No rows, or a reply without binfo, means that the career is still closed.
    const { grpCond, grpAttrs, panel, grpIcon, grpActive } = this.ui, isOpen = binfo.length > 0;
    this.isAsked = false;
    grpCond.visible = !isOpen;
    for (const group of [grpAttrs, panel, grpIcon, grpActive]) group.visible = isOpen;
    if (isOpen) {
      this.refRows(binfo);
      this.refSuit();
      // Made once and kept from career to career; for a closed one it is hidden along with
      // grpActive.
      this.ambient ??= createDB({ dbName: 'qyzf_changjing', loopTime: 0 }, 0, 0, grpActive, 2, 2);
    } else {
      // Draws the tasks as they are known now; the task event set up in onAdded draws them again
      // when it fires.
      this.refTask();
      TaskCtrl.ins().requestTaskInfo(TASKS);
    }
  }

  refTask(): void {
    const { listCond, btnUnlock } = this.ui, { career } = SpiritModel.ins(), isDone = SpiritHelper.checkTaskFinish(career);
    listCond.rows.replaceAll(SpiritHelper.getTaskArr(career));
    btnUnlock.red = isDone;
    // A grey button still takes taps; onUnlock tests the tasks again and answers with a toast.
    btnUnlock.greyed = !isDone;
  }

  /**
   * With three rows item4 and item5 are hidden; rows after the fifth are not drawn.
   */
  refAttrItem(rows: readonly Blessing[]): void {
    const { item1, item2, item3, item4, item5 } = this.ui;
    [item1, item2, item3, item4, item5].forEach((item, i) => {
      const row = rows[i];
      item.visible = !!row;
      // The same row may hold something else.
      if (row) item.data = { ...row };
    });
  }

  /**
   * The price hangs on the number of locked rows, so each change of a lock has to come through
   * here.
   */
  refCost(): void {
    this.ui.costs.show(SpiritHelper.getCostInfoList(SpiritModel.ins().career, SpiritHelper.getLockNum()));
  }

  refSuit(): void {
    this.ui.labSuit.runs = TextFlow(SpiritHelper.getSuilDesc(SpiritModel.ins().career));
  }

  /**
   * Knows three cases: the function is closed and the group hidden; it is open but no item is
   * found for seniorNo, which gives a plus and a prompt; or the item is shown with its amounts.
   * Only the last changes the label of the wash button.
   */
  refSenior(): void {
    const { grpSenior, slot, labSenior, labDesc, btnWash } = this.ui, { seniorNo } = SpiritModel.ins();
    const isOpen = ActivateUtils.checkIsOpen(Func.SENIOR_BLESSING), item = isOpen ? Conf.ItemData[seniorNo] : undefined;
    grpSenior.visible = isOpen;
    btnWash.label = item ? Lang.SENIOR_BAPTIZE : Lang.BAPTIZE;
    slot.icon = item ? `icon/item/${item.IconNo}.png` : 'kit/plus';
    slot.rank = item?.Rare ?? 0;
    labDesc.runs = TextFlow(item && CommonUtils.getIsCn() ? Conf.SpiritSeniorBaptize[seniorNo]!.Desc2 : '');
    if (!item) return void (labSenior.text = '选择高级洗练道具');
    const held = BagModel.ins().getGoodsNumByNo(seniorNo), need = SpiritHelper.getSeniorNum(seniorNo, SpiritHelper.getLockNum());
    const { good, bad } = colours.paper;
    // With 1 held and 2 needed this reads 1/2 in the bad colour; holding just the need is already
    // good.
    labSenior.runs = TextFlow(StringUtils.format(Lang.COMMON_MONEY_TIP_1, held < need ? bad : good, held, need));
  }

  onResize(): void {
    const { grpIcon, grpActive, grpAttrs } = this.ui;
    grpIcon.midY = CommonUtils.resizeHandler(70, -70);
    grpActive.midY = CommonUtils.resizeHandler(26, -114);
    grpAttrs.midY = CommonUtils.resizeHandler(10, -130);
  }

  /** Nothing is washed, locked or opened while what is shown is not what it would be done to. */
  private get rests(): boolean {
    return this.isStale || this.isAsked;
  }

  /** The same for a tap, which asks again for rows that were refused. */
  private mustWait(): boolean {
    // Asking does not let this tap through, as the rows come later. With isAsked alone nothing is
    // sent.
    if (this.isStale) SpiritCtrl.ins().sendBaptizeMsg(SpiritModel.ins().career);
    return this.rests;
  }

  /**
   * isStale stays as it is: the rows shown may still be those of another career, and the next tap
   * asks for the right ones.
   */
  private noAnswer() {
    this.isAsked = false;
  }

  private refRows(rows: readonly Blessing[]) {
    this.refAttrItem(rows);
    this.refCost();
    this.refSenior();
  }

  /**
   * Rows are found by attribute name, so a name may stand only once in a career. A name that is
   * not there changes nothing.
   */
  private onList({ key, sel }: { key: string; sel: boolean }) {
    const { career, baptizeInfo = [] } = SpiritModel.ins();
    const place = baptizeInfo.findIndex(({ name }) => name === key), row = baptizeInfo[place];
    if (!row) return;
    if (!this.rests) {
      // Written to the model before any answer, so that the redraw below counts the new lock at
      // once. Places are sent from 1: the fifth row has place 4 and goes out as 5.
      row.lock = sel;
      SpiritCtrl.ins().sendBaptizeLock(career, place + 1, sel ? 1 : 0);
    }
    // Runs even when the pane rests: the lock was not changed then, and the redraw puts the box
    // back to it.
    this.refRows(baptizeInfo);
  }

  private onUnlock() {
    if (this.mustWait()) return;
    const { career } = SpiritModel.ins();
    if (!SpiritHelper.checkTaskFinish(career)) return Toast.popTip(Lang.SPIRIT_FINISH_TASK_UNLOCK);
    // Raised before sending, so a second tap is refused until something comes back.
    this.isAsked = true;
    SpiritCtrl.ins().sendBaptizeUnlock(career);
  }

  private onWash() {
    if (this.mustWait()) return;
    // Without an unlocked rare row the wash goes ahead; otherwise it runs only from the callback
    // of the question.
    if (!SpiritHelper.checkRareNoLock(SpiritModel.ins().baptizeInfo ?? [])) return this.wash();
    const btnLabels = [Lang.CONFIRM, Lang.CANCEL];
    ConfirmCheckWin.showDaily(RARE_CHECK, Lang.SPIRIT_BAPTIZE_RARE_TIP, () => this.wash(), { btnLabels, cbThisObj: this, hour: 0 });
  }

  private wash() {
    const { career, seniorNo, baptizeInfo = [] } = SpiritModel.ins(), locks = SpiritHelper.getLockArr(), count = locks.length;
    const { itemNo = 0, itemNum = 0, money = 0 } = SpiritHelper.getCostInfo(career, count), bag = BagModel.ins();
    // Tested again because the question may be answered much later than onWash looked, with
    // another career chosen meanwhile.
    if (this.rests) return;
    // Senior item, wash item and cash are tested in this order, and only the first shortage is
    // told. Holding exactly the need is enough, and a seniorNo of 0 skips the first test.
    if (seniorNo && SpiritHelper.getSeniorNum(seniorNo, count) > bag.getGoodsNumByNo(seniorNo)) {
      return this.tellShort(Lang.SENIOR_ITEM_NOT_ENOUGHT, seniorNo);
    }
    if (itemNum > bag.getGoodsNumByNo(itemNo)) return this.tellShort(Lang.ITEM_GET_WAY_EMPTY_LIST, itemNo);
    if (money > RoleModel.ins().getMoneyValue(MoneyType.Cash)) return this.tellShort(Lang.MONEY_NOT_ENOUGH, 'cash');
    if (count > SpiritHelper.canLockNum(career)) return Toast.popTip(Lang.SPIRIT_BAPTIZE_LOCK_MORE);
    // At least one row must be free: of five, four locks pass and five do not. A career without
    // rows stops here too.
    if (count >= baptizeInfo.length) return Toast.popTip(Lang.SPIRIT_BAPTIZE_LOCK_FULL);
    this.isAsked = true;
    SpiritCtrl.ins().sendBaptizeWashMsg(career, locks);
  }

  /**
   * Takes an item number, or 'cash' for money, and leads to where it can be had.
   */
  private tellShort(words: string, what: number | string) {
    Toast.popTip(words);
    Vopen('ItemGetWayView', what);
  }

  private washed() {
    const { grpWashing } = this.ui;
    this.isAsked = false;
    SoundMgr.ins().playSoundById(WASHED);
    // The effect of the wash before may still be playing, and the field can hold only one.
    this.washing?.release();
    grpWashing.visible = true;
    this.washing = playOnce(grpWashing, { dbName: 'zhufuxilian', aniName: 'effect', scale: 2, done: () => this.releaseEffects() });
    this.refRows(SpiritModel.ins().baptizeInfo ?? []);
    // The suit text is drawn here and not in refRows, which also runs when only a lock has
    // changed.
    this.refSuit();
  }

  private releaseEffects() {
    this.ui.grpWashing.visible = false;
    this.washing?.release();
    this.ambient?.release();
    this.washing = this.ambient = null;
  }
}
