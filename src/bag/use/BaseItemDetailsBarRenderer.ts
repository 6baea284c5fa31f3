/*
 * Draws one choice of a gift, in one of two ways: with a button that takes it at once, or with
 * plus and minus buttons that count. Counts are written into the shared GiftChoice records, and
 * each row sums over all rows of its list to see how much of the gift is left. A press is a tap or
 * a hold; both end in more or less, and stop clears the timers and the step between them. Every
 * change is raised on the list's rows for whoever listens.
 */
import { type Button, type Parts, stage, type Touch } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { feature } from '../../framework/event/features';
import { ColorUtil } from '../../framework/util/ColorUtil';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { Vclose } from '../../framework/view/ViewMgr';
import { PropItemInfo } from '../../records/PropItemInfo';
import { ConfirmWin } from '../../ui/dialog/ConfirmWin';
import { onPaper, rowBack, small } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { BagCtrl } from '../BagCtrl';
import { TipWin } from '../TipWin';
import { type GiftChoice, wishOf } from './GiftChoice';

/** A finger that rests so long counts on, in this pace; after a while in larger steps. */
const HOLD = 600;
/**
 * Time between two counts while the finger rests.
 */
const PACE = 100;
/**
 * Runs from the moment the hold begins, so the larger steps start 3600 after the finger went down.
 */
const HURRY = 3000;
/**
 * With a mergeCnt of 5, the step grows from 5 to 50.
 */
const LARGER = 10;

const step = { midY: 0, width: 60, height: 60 } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: rowBack,
  item: { is: 'BasePropItem', left: 12, midY: 0 },
  labName: { is: 'Label', ...onPaper.heading, size: 26, left: 126, top: 20 },
  labLook: { is: 'Label', ...onPaper.note, left: 126, bottom: 20, underline: true, touchable: true },
  grpCount: {
    is: 'Group', right: 14, midY: 0, width: 206, height: 60, visible: false, in: { moreOneState: { visible: true } }, parts: {
      btnMinus: { is: 'MinusButton', ...step, left: 0 },
      labCount: { is: 'Label', ...onPaper.heading, midX: 0, midY: 0 },
      btnPlus: { is: 'PlusButton', ...step, right: 0 },
    },
  },
  btnChoose: { is: 'GoldButton', ...small, right: 14, midY: 0, in: { moreOneState: { visible: false } } },
} satisfies Parts<'moreOneState' | 'selected'>;

/** A thing that a gift can give: takes it, or counts how many the player wants. */
export class BaseItemDetailsBarRenderer extends BaseItemRender<GiftChoice, typeof skin> {
  static override skin: object = skin;
  /**
   * The owner under which this row's timers are kept, so that stop removes them all and leaves
   * those of other rows alone.
   */
  private readonly holding = {};
  private step = 1;
  private isRunning = false;

  protected override addEvents(): void {
    const { btnMinus, btnPlus, btnChoose, labLook } = this.ui;
    this.listenTo(btnPlus, (isTap) => this.more(isTap));
    this.listenTo(btnMinus, () => this.less());
    this.addTouchEvent(btnChoose, this.choose);
    this.addTouchEvent(labLook, () => TipWin.showTips(this.data.propInfo));
  }

  protected override dataChanged(): void {
    const { labName, btnChoose, labLook } = this.ui;
    const { propInfo, state } = this.data;
    const row = PropItemInfo.getPropData(propInfo);
    // A row may get new data while a finger still rests on it; this ends the old count and takes
    // the step from the new data.
    this.stop();
    this.state = state;
    labName.text = row.name;
    ColorUtil.setColorByQuality(labName, row.propCnf?.Rare ?? 0, this.isHero);
    btnChoose.label = Lang.CHOOSE;
    labLook.text = Lang.LOOK_OVER;
    this.showCount();
  }

  protected override leftStage(): void {
    super.leftStage();
    // Without this a hold would count on after the row is gone.
    this.stop();
  }

  private get isHero() {
    return this.data.propInfo.PropType === 'hero';
  }

  /** All that the gift can give. */
  private get all(): readonly GiftChoice[] {
    // Outside a list the row counts for itself alone.
    return this.list?.rows.items ?? [this.data];
  }

  private listenTo(button: Button, count: (isTap: boolean) => void) {
    const holding = TimerMgr.ins();
    this.addEUIEvent(button, 'down', () => {
      this.stop();
      holding.delayTimer(HOLD, () => {
        this.isRunning = true;
        holding.doTimer(PACE, 0, () => count(false), this.holding);
        holding.delayTimer(HURRY, () => (this.step = this.data.mergeCnt * LARGER), this.holding);
      }, this.holding);
    });
    this.addEUIEvent(button, 'move', ({ stageX, stageY }: Touch) => {
      // A finger that slides off the button ends the hold.
      if (!button.holds(stage.pick(stageX, stageY))) this.stop();
    });
    this.addEUIEvent(button, 'tap', () => {
      // Read before stop, which clears the flag. Letting go after a hold also raises a tap, and
      // that must not count once more.
      const isTap = !this.isRunning;
      this.stop();
      if (isTap) count(true);
    });
    for (const end of ['upOutside', 'lost'] as const) this.addEUIEvent(button, end, this.stop);
  }

  private stop() {
    TimerMgr.ins().removeAll(this.holding);
    this.isRunning = false;
    // Back to one portion; data may still be missing here.
    this.step = this.data?.mergeCnt ?? 1;
  }

  private more(isTap: boolean) {
    // The step is kept from before, since stop below resets it and the last stretch of a hold
    // still needs the large one.
    const { data, step } = this;
    const { mergeCnt, useItemInfo: { Amount } } = data;
    // What the gift still has after the wishes of all rows, not just of this one.
    const left = Amount - this.all.reduce((sum, { useNum }) => sum + useNum, 0);
    const room = this.isHero ? this.heroRoom() : Infinity;
    if (room <= 0) return this.stop();
    // A tap that can't get a full portion changes nothing, while a hold goes on to take what still
    // fits.
    if (step > left && isTap) return;
    if (step > left) this.stop();
    // Rounds down to whole portions: with a step of 50, 17 left and a mergeCnt of 5, it adds 15.
    // For heroes, the free places limit it as well.
    data.useNum += Math.min(step, Math.floor(left / mergeCnt) * mergeCnt, room * mergeCnt);
    this.tell();
  }

  private less() {
    const { data } = this;
    // Large steps may overshoot, so 20 less 50 becomes 0, and the hold ends there.
    data.useNum = Math.max(0, data.useNum - this.step);
    if (!data.useNum) this.stop();
    this.tell();
  }

  /** How many more heroes find a place; where there is none left the player is told. */
  private heroRoom(): number {
    const heroes = this.all.filter(({ propInfo }) => propInfo.PropType === 'hero');
    // useNum counts pieces of the gift, so 10 at a mergeCnt of 5 are two heroes.
    const chosen = heroes.reduce((sum, { useNum, mergeCnt }) => sum + useNum / mergeCnt, 0);
    const places = feature('HeroModel')?.heroBagNum ?? 0;
    if (chosen >= places) Toast.popTip(Lang.ITEM_CANNO_ADD);
    // With 3 places, an Amount of 10 and 1 hero chosen, 2 more fit. At 0 or below, the caller ends
    // the hold, so the message doesn't repeat.
    return Math.min(places, this.data.useItemInfo.Amount) - chosen;
  }

  private tell() {
    this.showCount();
    this.list?.rows.raise('DATACHAGE');
  }

  private showCount() {
    const { item, labCount } = this.ui;
    const { propInfo, useNum, mergeCnt, state } = this.data;
    item.data = propInfo;
    // While counting, things not yet chosen look grey; heroes keep their colours even at 0.
    item.greyed = !useNum && !this.isHero && state === 'moreOneState';
    labCount.text = `${Math.floor(useNum / mergeCnt)}`;
  }

  private choose() {
    const { propInfo, needConfirm } = this.data;
    // Without a place for heroes nothing is sent: the view closes and a notice takes its place.
    if (this.isHero && (feature('HeroModel')?.heroBagNum ?? 0) <= 0) {
      Vclose('BaseItemDetailsSelectView');
      return ConfirmWin.showMergeBagFullTip(1);
    }
    if (!needConfirm) return this.send();
    const { name, propCnf } = PropItemInfo.getPropData(propInfo);
    const colour = ColorUtil.getColorByQuality(propCnf?.Rare ?? 0, this.isHero);
    ConfirmWin.showTips(StringUtils.format(Lang.SELECT_REWARD, colour, name), () => this.send());
  }

  private send() {
    const { propInfo, useItemInfo } = this.data;
    // This way takes exactly one, whatever useNum says.
    BagCtrl.ins().requestChosemsg(useItemInfo.ItemNo, [wishOf(propInfo, 1)]);
    Vclose('BaseItemDetailsSelectView');
  }
}
