/*
 * Draws one slot of the hall and answers taps on it. dataChanged works out one of four states from
 * the slot's record, the number of open slots and the server's clock; the skin, the red dot and
 * tapped all go by that state. A cooling slot runs a countdown that calls dataChanged again at its
 * end. Posts about a slot are let through when their seq is the renderer's own.
 */
import type { Label, Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { utilHooks } from '../../framework/util/utilHooks';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TimeDownController } from '../../framework/util/TimeDownController';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vopen } from '../../framework/view/ViewMgr';
import { RedPointModel } from '../../role/RedPointModel';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { full, onInk } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { JadeThroneCtrl } from './JadeThroneCtrl';
import { JadeThroneHelp } from './JadeThroneHelp';
import { JadeThroneModel } from './JadeThroneModel';
import { JadeThroneVibratePutInView } from './JadeThroneVibratePutInView';

const skin = {
  self: { is: 'Self', width: 116, height: 146, childrenTouchable: false },
  grpPlace: {
    is: 'Group', width: 116, height: 116, parts: {
      imgBack: { is: 'Picture', ...full, source: 'kit/slot', in: { closed: { alpha: 0.55 } } },
      imgIcon: {
        is: 'Picture', midX: 0, midY: 0,
        in: {
          closed: { source: 'kit/lock', width: 40, height: 46 }, empty: { source: 'kit/plus', width: 52, height: 52 },
          cooling: { source: 'kit/clock', width: 52, height: 52 }, taken: { visible: false },
        },
      },
      heroItem: { is: 'AvatarItemView', x: 10, y: 10, visible: false, in: { taken: { visible: true } } },
      imgRed: { is: 'RedDot', top: 0 },
    },
  },
  labState: {
    is: 'Label', ...onInk.note, midX: 0, bottom: 0,
    in: { closed: { text: '未解锁' }, empty: { text: '空闲' }, taken: { colour: onInk.strong.colour }, cooling: { colour: onInk.body.colour } },
  },
} satisfies Parts<'closed' | 'empty' | 'taken' | 'cooling'>;

/** There is a free slot, and somebody for it. */
const FREE_RED = 20403;

/**
 * The time left comes in milliseconds and is rounded up to seconds, so 1500 shows as 2 and the
 * display reaches 0 no sooner than the countdown.
 */
const showLeft = (label: Label, ms: number) => (label.text = DateUtils.getFormatBySecond1(Math.ceil(ms / 1000)));

/** A slot of the hall: who sits in it has the hall's level. */
export class JadeThroneSlotRenderer extends BaseItemRender<{ seq: number }, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    // Compares with the data held at the moment of the post, so the check stays right after the
    // renderer has been given another slot.
    const model = JadeThroneModel.ins(), changed = ({ seq }: { seq: number }) => seq === this.data.seq && this.dataChanged();
    this.addTouchEvent(this, () => this.tapped());
    this.observe(model.postTakeOutSlot, changed);
    this.observe(model.postClearSlotCD, changed);
    this.refreshOn(this.showRed, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    const { seq } = this.data, { mainInfo } = JadeThroneModel.ins(), { heroItem, labState } = this.ui;
    // A slot without a record reads as nobody in it and no waiting time.
    const { heroId = 0, cdTime = 0 } = mainInfo.getDownSlot(seq) ?? {}, hero = HeroModel.ins().heroInfo[heroId];
    const isCooling = cdTime > utilHooks.serverTime();
    // Ends a countdown left over from the former state, which would otherwise go on writing into
    // the label of a slot that is taken or closed by now.
    TimeDownController.until(labState, 0, showLeft);
    // The order decides: a slot beyond the open ones is closed whatever its record says, and an
    // occupied one is taken even if its cdTime still lies ahead. With 5 open slots, seq 6 is
    // closed.
    this.state = seq > mainInfo.slotCount ? 'closed' : heroId ? 'taken' : isCooling ? 'cooling' : 'empty';
    heroItem.data = hero;
    // If the hero is not known, the hall's level stands in for his own.
    if (this.state === 'taken') labState.text = StringUtils.format(Lang.LV3, hero?.Grade ?? mainInfo.grade);
    // At the end everything is worked out anew: the slot turns empty, or the countdown starts
    // again if the server's clock has not quite got there.
    if (this.state === 'cooling') TimeDownController.until(labState, cdTime, showLeft, () => this.dataChanged());
    // Stays last, because the dot depends on the state set above.
    this.showRed();
  }

  private showRed() {
    this.ui.imgRed.visible = this.state === 'empty' && RedPointModel.ins().getServerRP(FREE_RED);
  }

  private tapped() {
    const { seq } = this.data, { mainInfo } = JadeThroneModel.ins(), ctrl = JadeThroneCtrl.ins();
    // A free slot is left for the last two branches. Those who may sit down must be below the
    // hall's level, so at level 1 or less a tip appears instead of the choice.
    if (this.state === 'closed') ctrl.onAddSlotClick();
    else if (this.state === 'cooling') ctrl.onClearCDClick(seq);
    else if (this.state === 'taken') this.askToLeave(mainInfo.getDownSlot(seq)!.heroId!);
    else if (mainInfo.grade <= 1) Toast.popTip(Lang.JADE_THRONE_PUTIN_EMPTY);
    else Vopen(JadeThroneVibratePutInView, seq, mainInfo.getCandidates());
  }

  private askToLeave(heroId: number) {
    // SlotCD is the time in seconds that the slot will need to cool, and the question names it
    // beforehand.
    const { seq } = this.data, time = DateUtils.getFormatBySecond1(JadeThroneHelp.baseCnf.SlotCD);
    const question = StringUtils.format(Lang.JADE_THRONE_CONFIRM_TIPS_TAKE_OUT_SLOT, ColorUtil.NEW_COMMON_GREEN, time);
    // Hero and slot are fixed when the question is asked, so the answer applies to them even if
    // the renderer shows another slot by then.
    ConfirmWin.showTips(question, () => JadeThroneCtrl.ins().requeseTakeoutSlot(heroId, seq));
  }
}
