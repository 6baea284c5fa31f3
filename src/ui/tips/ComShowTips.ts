import type { TipsData } from '../../../build/types/tables';
import { type Parts, Tween, type Visual } from '../../engine';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { BaseView } from '../../framework/view/BaseView';
import { onPaper } from '../kit/look';
import { ConfTipsHelper } from './ConfTipsHelper';

const LETTER = 50;
const BUBBLE = 100;
/** How long a text of the caller stays, in seconds. */
const HOLD = 3;

/** The words by the kind of the tip. */
const eTipsTextStyle: Readonly<Record<number, { colour: number; size: number }>> = {
  1: { colour: 0x8a5947, size: 20 },
  2: { colour: 0x8a5947, size: 20 },
  3: { colour: 0x5a2c08, size: 20 },
  8: { colour: 0x5a2c08, size: 20 },
  9: { colour: 0x5a2c08, size: 20 },
  14: { colour: 0x5a2c08, size: 24 },
  16: { colour: 0x5a4534, size: 24 },
};

const skin = {
  self: { is: 'Self', width: 300, height: 64, touchable: true },
  label: { is: 'Label', ...onPaper.note, left: 0, right: 0, midY: 0, lineGap: 4 },
  redImg: { is: 'RedDot' },
} satisfies Parts;

/** Somebody speaks: the letters come one by one, a text of the caller or tips that take turns. */
export class ComShowTips extends BaseView<typeof skin> {
  static override skin: object = skin;

  /** Does a tap begin anew? */
  isCanClick = true;
  protected _imgTextBtm: Visual | null = null;
  private _tipsArr: readonly TipsData[] = [];
  private _isAutoPlay = true;
  /** Is it a text of the caller? */
  private _isDefPlayText = false;
  private _initStr = '';
  private _str = '';
  private _index = 0;
  private _showTime = 0;
  private _speakEndBack: (() => void) | null = null;

  constructor() {
    super();
    this.on('tap', this.onTouchHandler, this);
  }

  get isHadInit(): boolean {
    return this._tipsArr.length > 0;
  }

  /** Says a text, or the tips of a kind that suit the player. */
  setTips(type: number, red = false, text = '', autoPlay = true): void {
    const { label, redImg } = this.ui;
    this._isAutoPlay = autoPlay;
    Object.assign(label, eTipsTextStyle[type]);
    if (!text && !this.adopt(ConfTipsHelper.getSuitableTips(type))) return;
    redImg.visible = red;
    if (text || autoPlay) this.refreshTips(text);
  }

  /** Takes turns with these tips of a kind, once it is asked to begin. */
  setRoleTipsAry(type = 1, keys: readonly number[] = []): void {
    this.adopt(ConfTipsHelper.getSuitableTips(type, keys));
  }

  setTipsAry(tips: readonly TipsData[]): void {
    this._tipsArr = tips;
  }

  /** The bubble that it speaks in: it grows and shrinks with the text. */
  setTextBtmImg(image: Visual): void {
    this._imgTextBtm = image;
    this.initTextBtm();
  }

  setIsAutoPlay(on: boolean): void {
    this._isAutoPlay = on;
    if (on) return;
    this.rest();
    this.ui.label.text = '';
  }

  /** Begins a text, which stays for `hold` seconds, or a tip of its own; false when it has none. */
  refreshTips(text = '', end: (() => void) | null = null, hold = 0): boolean {
    const tip = text ? undefined : this.getRandomTips();
    this._speakEndBack = end;
    this._initStr = text;
    this._showTime = hold;
    if (!text && !tip) return false;
    this._isDefPlayText = !!text;
    // What the last one still waited for would end this one.
    Tween.stop(this);
    if (tip) Tween.of(this).wait(tip.Time * 1000).call(this.tipEnds, this);
    this.type(tip?.Content ?? text);
    this.runShowTextBtm();
    return true;
  }

  /** Types a text, and calls after so many seconds. */
  refreshQueenTip(text: string, seconds = 0, end: (() => void) | null = null): void {
    if (!text) return;
    this._speakEndBack = end;
    this._initStr = text;
    Tween.stop(this);
    Tween.of(this).wait(seconds * 1000).call(this.tellEnd, this);
    this.type(text);
  }

  stopTipsAction(): void {
    this.rest();
    this.ui.label.text = '';
    if (this._imgTextBtm) this.initTextBtm();
  }

  /** One of its tips, by their weights. */
  getRandomTips(): TipsData | undefined {
    return ConfTipsHelper.draw(this._tipsArr);
  }

  protected runShowTextBtm(): void {
    this.growTextBtm(1, 1);
  }

  protected runHideTextBtm(): void {
    this.growTextBtm(0, 0);
  }

  protected growTextBtm(scaleX: number, scaleY: number): void {
    const { _imgTextBtm: bubble } = this;
    if (!bubble) return;
    Tween.stop(bubble);
    Tween.of(bubble).to({ scaleX, scaleY }, BUBBLE);
  }

  protected override leftStage(): void {
    super.leftStage();
    this.rest();
    if (this._imgTextBtm) Tween.stop(this._imgTextBtm);
  }

  private adopt(tips: readonly TipsData[]) {
    if (tips.length) this._tipsArr = tips;
    else this.ui.label.text = '';
    return tips.length > 0;
  }

  private onTouchHandler() {
    if (this._isAutoPlay && this.isCanClick) this.refreshTips(this._initStr);
  }

  private type(text: string) {
    this._str = text;
    this._index = 0;
    TimerMgr.ins().doTimer(LETTER, 0, this.splitContent, this);
    this.splitContent();
  }

  private splitContent() {
    const { _str: text } = this;
    if (++this._index <= text.length) {
      this.ui.label.text = text.slice(0, this._index);
      return;
    }
    TimerMgr.ins().remove(this.splitContent, this);
    if (!this._isDefPlayText || !this._isAutoPlay) return;
    Tween.of(this).wait((this._showTime || HOLD) * 1000).call(this.textEnds, this);
    this._showTime = 0;
  }

  private textEnds() {
    this.ui.label.text = '';
    this.runHideTextBtm();
    this.tellEnd();
  }

  private tipEnds() {
    Tween.stop(this);
    this.runHideTextBtm();
    this.ui.redImg.visible = false;
    if (this._isAutoPlay) {
      this.refreshTips();
      return;
    }
    this.ui.label.text = '';
    this.tellEnd();
  }

  private tellEnd() {
    Tween.stop(this);
    const end = this._speakEndBack;
    this._speakEndBack = null;
    end?.();
  }

  /** Nothing moves any more; what is written stays. */
  private rest() {
    Tween.stop(this);
    TimerMgr.ins().remove(this.splitContent, this);
  }

  private initTextBtm() {
    Tween.stop(this._imgTextBtm!);
    this._imgTextBtm!.scale = 0;
  }
}
