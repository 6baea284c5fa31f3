/*
 * Draws one voice with a box to choose it, a button to hear it and, where needed, a line below the
 * button. That line either counts down the time left or leads to the ways of getting the item. The
 * row doesn't decide whether a voice is active or selected; it takes both from its data, and a
 * choice only sends a request.
 */
import type { Label, Parts } from '../../../engine';
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { DateUtils } from '../../../framework/util/DateUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TimeDownController } from '../../../framework/util/TimeDownController';
import { utilHooks } from '../../../framework/util/utilHooks';
import { viewHooks } from '../../../framework/view/viewHooks';
import { Vopen } from '../../../framework/view/ViewMgr';
import { onPaper, rowBack } from '../../../ui/kit/look';
import { Toast } from '../../../ui/toast/Toast';
import { Setting } from '../PeakCtrl';
import { PeakItemBase } from '../PeakItemBase';

/** A voice that a player can have. */
export interface PeakVoice {
  readonly cfgNo: number;
  readonly active: boolean;
  /** 0 for good. */
  readonly endTime: number;
  readonly selected: boolean;
}

const play = { is: 'PaperButton', right: 16, width: 124, height: 64, label: '试听' } as const;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 108 },
  imgBack: rowBack,
  cb: { is: 'Check', left: 20, midY: 0, width: 64 },
  lblText: { is: 'Label', ...onPaper.body, left: 84, midY: 0, maxWidth: 350, lineGap: 4 },
  btnPlay1: { ...play, midY: 0 },
  btnPlay2: { ...play, top: 4 },
  labTime: { is: 'Label', ...onPaper.strong, size: 20, right: 16, bottom: 0, width: 124, height: 42, alignX: 'middle', alignY: 'middle' },
} satisfies Parts;

/** One of the voices, to be heard and chosen. */
export class PeakSetVoiceRender extends PeakItemBase<PeakVoice, typeof skin> {
  static override skin: object = skin;
  /**
   * Bound to the label for the life of the row, while the voice shown in it may change.
   */
  private readonly countdown = new TimeDownController(this.ui.labTime);

  /**
   * Looked up anew at each use, so the listeners added once in `addEvents` act on the voice the
   * row shows now. It may be undefined, which the callers allow for.
   */
  private get row() {
    return Conf.PlatformWarVoice[this.data.cfgNo];
  }

  protected override addEvents(): void {
    const { cb, btnPlay1, btnPlay2, labTime } = this.ui;
    // Both buttons do the same; one of them is visible at a time, the upper one when a line needs
    // the room below it.
    for (const button of [btnPlay1, btnPlay2]) this.addTouchEvent(button, () => viewHooks.playSound(this.row?.SoundNo ?? 0));
    this.addTouchEvent(labTime, () => this.row?.ItemNo && Vopen('ItemGetWayView', this.row.ItemNo));
    this.addEUIEvent(cb, 'change', () => this.choose(cb.selected));
  }

  protected override dataChanged(): void {
    const { cb, lblText, btnPlay1, btnPlay2, labTime } = this.ui;
    const { active, endTime, selected } = this.data, { Text = '', ItemNo } = this.row ?? {};
    // An inactive voice with an item gets the link, and an active one with an end time gets the
    // countdown. A voice owned for good, or an inactive one without an item, has no line.
    const isSought = !active && !!ItemNo, hasLine = isSought || (active && endTime > 0);
    cb.selected = selected;
    lblText.text = Text;
    lblText.colour = active ? onPaper.strong.colour : 0x857a6a;
    btnPlay1.visible = !hasLine;
    btnPlay2.visible = labTime.visible = hasLine;
    labTime.touchable = labTime.underline = isSought;
    labTime.colour = isSought ? onPaper.good.colour : 0x8f4c00;
    labTime.text = isSought ? Lang.GETWAY : '';
    // Stopped first, or the countdown of the voice shown before could go on writing into the
    // label.
    this.countdown.stop();
    // Server times are seconds and the countdown takes milliseconds; `showLeft` divides by 1000
    // again for the text.
    if (hasLine && active) this.countdown.start((endTime - utilHooks.serverTime()) * 1000, showLeft);
  }

  /** The box moves when the server has agreed. */
  private choose(isOn: boolean) {
    const { active, cfgNo, selected } = this.data;
    // Undoes the tap at once, which also covers the case where the voice isn't his and nothing is
    // sent.
    this.ui.cb.selected = selected;
    if (!active) Toast.popTip(Lang.PEAK_SET_TIP1);
    else if (isOn) this.ctrl.sendSet(Setting.VOICE, 0, '', cfgNo);
    else this.ctrl.sendSet(Setting.NO_VOICE);
  }
}

function showLeft(label: Label, ms: number) {
  label.text = ms > 0 ? StringUtils.format(Lang.PEAK_SET_TIP7, DateUtils.getFormatBySecond5(ms / 1000, false)) : Lang.ACTIVE_STATE_DISABLED;
}
