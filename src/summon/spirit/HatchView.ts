/*
 * Shows the pits with their eggs and leads the player from a tap to the new spirit. Requests go
 * out through `SpiritCtrl`, and their replies come back as events of `SpiritModel`, which fill the
 * rows or start a burst. Opening eggs covers the window first; when the last shell has burst, the
 * cover goes, the pits are asked for again and the first spirit is presented. Those still waiting
 * stand in `born`, and each `postEggSplitEnd` brings the next.
 */
import type { elf_hatch } from '../../../build/types/messages';
import { BagModel } from '../../bag/BagModel';
import type { RowTap } from '../../engine';
import { playOnce } from '../../framework/anim/playOnce';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { onSetback } from '../../framework/net/setback';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { Vopen } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { burstOf, EGG } from './eggs';
import { EGG_AT, type HatchPitItem, isDone, wayTo } from './HatchPitItem';
import { HatchChooseView } from './HatchChooseView';
import { HatchMergeView } from './HatchMergeView';
import { HatchOneKeyView } from './HatchOneKeyView';
import { HatchSkin } from './HatchSkin';
import { SpiritCtrl } from './SpiritCtrl';
import { SpiritHelper } from './SpiritHelper';
import { type HatchPit, PitState, SpiritModel } from './SpiritModel';

const TITLE = 'img_js_jiesuan_fuhuachenggong_ysz_png';

type Born = elf_hatch.S2s_elf_hatch_burst;

/** Eggs lie in buds until a spirit comes out. */
export class HatchView extends BaseTabPane<typeof HatchSkin> {
  static override skin: object = HatchSkin;
  private pits: readonly HatchPit[] = [];
  /** Those who are still to present themselves. */
  private born: Born[] = [];

  /**
   * The pits are asked for last, when what handles the reply is already bound.
   */
  override onAdded(): void {
    const { list, btnMerge, btnSet, btnOneKey, btnAll } = this.ui, model = SpiritModel.ins(), ctrl = SpiritCtrl.ins();
    this.addTouchList(list, this.pitTapped);
    this.addTouchEvent(btnMerge, () => Vopen(HatchMergeView));
    this.addTouchEvent(btnSet, () => Vopen(HatchOneKeyView));
    this.addTouchEvent(btnOneKey, this.hatchAll);
    this.addTouchEvent(btnAll, () => this.openEggs(() => ctrl.sendHatchEndMsg2()));
    this.observe(model.postHatch, this.showPits);
    // A single egg comes as one record, so it is wrapped to take the same way as many.
    this.observe(model.postHatchEnd, (one: Born) => this.burst([one]));
    this.observe(model.postHatchEnd2, this.burst);
    this.observe(model.postEggSplitEnd, this.present);
    this.observe(model.postUpdHatchView, () => ctrl.sendHatchMsg());
    onSetback(this.noAnswer, this);
    ctrl.sendHatchMsg();
  }

  /**
   * With `born` emptied, a late `postEggSplitEnd` presents nobody. The cover is taken off too,
   * lest it outlive the tab that put it up.
   */
  override onRemoved(): void {
    super.onRemoved();
    this.born = [];
    SpiritModel.ins().postMask(0);
  }

  private showPits(pits: readonly HatchPit[]) {
    const { list, labSure, labPrivilege } = this.ui, { time, privilege } = SpiritModel.ins(), { ItemNo } = Conf.HatchConf.Sure;
    const { ItemName, Rare } = Conf.ItemData[ItemNo]!;
    this.pits = pits;
    list.rows.replaceAll([...pits]);
    const sure = StringUtils.format(Lang.SPIRIT_HATCH_SUER_NUM, time, ColorUtil.getColorByQuality(Rare, false, true), ItemName);
    labSure.runs = TextFlow(sure);
    labPrivilege.text = Lang.SPIRIT_PRIVILEGE_ACTIVE;
    labPrivilege.visible = privilege > 0;
    // The state is 'ready' from two finished eggs on; a single one is opened by a tap on its pit.
    this.state = pits.filter(isDone).length > 1 ? 'ready' : '';
  }

  /**
   * The order matters: what is neither locked, free nor done is an egg that still needs time.
   */
  private pitTapped({ item }: RowTap<HatchPit>) {
    const { No, State } = item;
    if (State === PitState.LOCKED) Toast.popTip(wayTo(No));
    else if (State === PitState.OPEN) Vopen(HatchChooseView, No);
    else if (isDone(item)) this.openEggs(() => SpiritCtrl.ins().sendHatchEndMsg(No));
    else Toast.popTip(Lang.SPIRIT_HATCHING_WAIT);
  }

  /**
   * Goes by the pits last shown and sends nothing if a pit or an egg is lacking. Where both lack,
   * the player hears about the pits.
   */
  private hatchAll() {
    // Keeps the eggs whose rarity the player has chosen: with `oneKey` at [6], eggs of rarity 4 do
    // not count even if the bag is full of them.
    const eggs = Object.keys(Conf.HatchEggData).map(Number).filter((no) => SpiritModel.ins().oneKey.includes(Conf.ItemData[no]!.Rare));
    if (!this.pits.some(({ State }) => State === PitState.OPEN)) Toast.popTip(Lang.HATCH_ONE_NO_POS);
    else if (!eggs.some((no) => BagModel.ins().getGoodsNumByNo(no) > 0)) Toast.popTip(Lang.HATCH_ONE_NO_EGG);
    else SpiritCtrl.ins().sendOneKeyHatch();
  }

  /** Nothing else is touched until those who come out have been seen. */
  private openEggs(ask: () => void) {
    // The cover comes before the request, so that a second tap in the same moment can't ask for
    // another egg.
    SpiritModel.ins().postMask(1);
    ask();
  }

  /**
   * While `born` is empty, a cover can only be waiting for a reply that won't come. Otherwise a
   * burst may be running, and that takes the cover off itself.
   */
  private noAnswer() {
    if (!this.born.length) SpiritModel.ins().postMask(0);
  }

  /** The shells burst all at once; then one spirit after the other comes. */
  private burst(born: readonly Born[]) {
    const { list, grpBurst } = this.ui, model = SpiritModel.ins();
    let left = born.length;
    // A copy, because `present` takes spirits out of it one by one while the reply is read-only.
    this.born = [...born];
    model.postMask(1);
    grpBurst.width = list.width;
    grpBurst.height = list.height;
    for (const { pos, item_no } of born) {
      // Places count from 1, rows from 0.
      const row = list.rowAt(pos - 1) as HatchPitItem;
      row.clearEgg();
      // Runs once for each shell. With three eggs `left` goes 3, 2, 1, 0, and only the last call
      // goes on, so the pits are asked for once and no spirit appears over a shell still bursting.
      const done = () => {
        if (--left) return;
        model.postMask(0);
        SpiritCtrl.ins().sendHatchMsg();
        this.present();
      };
      const aniName = burstOf(SpiritHelper.getEggItemRare(item_no));
      playOnce(grpBurst, { dbName: EGG, aniName, x: row.x + EGG_AT.x, y: row.y + EGG_AT.y, endsByTouch: true, done });
    }
  }

  /**
   * Called after the burst and again for each `postEggSplitEnd`; an empty queue ends the chain.
   */
  private present() {
    const next = this.born.shift();
    if (!next) return;
    // The rewards may hold other things beside the spirit, such as essence, so the first one that
    // the atlas knows is picked.
    const spirit = next.rinfo.find(({ no = 0 }) => SpiritHelper.checkIsSpirit(no));
    Vopen('HatchRewView', next.item_no, spirit, spirit?.no, TITLE);
  }
}
