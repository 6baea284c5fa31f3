import { frames, skins, type Touch, type Visual } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import { TimerMgr } from '../../framework/event/TimerMgr';
import { DisplayUtils } from '../../framework/util/DisplayUtils';
import { Direction, EuiUtils } from '../../framework/util/EuiUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseWin } from '../../framework/view/BaseWin';
import { Vclose, Vmgr, Vopen } from '../../framework/view/ViewMgr';
import { RoleAttr } from '../../role/RoleAttr';
import { BlueButton } from '../kit/BlueButton';
import { GoldButton } from '../kit/GoldButton';
import type { KitButton } from '../kit/KitButton';
import type { ConfirmOptions } from './ConfirmOptions';
import { ConfirmSkin } from './ConfirmSkin';
import { Question } from './Question';

const WAIT = 1;
const ANSWER = 2;
/** Of the frame: what its edges, title and buttons take. */
const AROUND = 250;
const LEAST = 300;
/** So many things are seen at once; a part of the next one says that there are more. */
const THINGS = 4.25;
const { setVisibleAndLayout } = DisplayUtils;

/** What the player does not want to be asked again before the next start. */
const onceLoginTypes = new Map<number, boolean>();
/** Questions for dialogs that are still on their way, by their names; the window manager remembers only the last one. */
const early = new Map<string, ConfirmOptions[]>();

/** Asks the player something. A question that comes while another one is open goes first; the other one waits. */
export class ConfirmWin extends BaseWin<typeof ConfirmSkin> {
  static override skin: object = ConfirmSkin;
  static override readonly keepUnderVisible = true;
  /** From left to right. */
  btns: KitButton[] = [];
  private asked: Question | null = null;
  private waiting: Question[] = [];
  private rest = 0;

  /** Asks, unless the player wants to be asked no more. */
  static show(options: ConfirmOptions): void {
    if (ConfirmWin.donotShowAgain(options)) return;
    ConfirmWin.ask('ConfirmWin', options);
  }

  protected static ask(dialog: string, options: ConfirmOptions): void {
    early.set(dialog, [...(early.get(dialog) ?? []), options]);
    void Vmgr.openNamed(dialog, [options]).then((view) => {
      if (view) return;
      // Where the dialog does not come, the question must not come back behind the next one.
      early.set(dialog, (early.get(dialog) ?? []).filter((other) => other !== options));
      new Question(options).closed();
    });
  }

  /** The same where windows may not open yet. */
  static showBasic(options: ConfirmOptions): void {
    if (!ConfirmWin.donotShowAgain(options)) Vmgr.showBasic('ConfirmWin', options);
  }

  /** Takes back a question that `show` has asked; others that wait stay. */
  static withdraw(options: ConfirmOptions): void {
    this.ins()?.drop(options);
  }

  /** Asks for a yes; `go` runs then. */
  static showTips(content: string, go: () => void, title?: string, txtRedTips?: string): void {
    ConfirmWin.show({ content, cbFun: (button) => button === 1 && go(), title, txtRedTips });
  }

  /** Tells something. */
  static showTips1(content: string, title?: string): void {
    ConfirmWin.show({ content, btnLabels: [Lang.CONFIRM], title });
  }

  /** The place for heroes (1), for soul jades (2) or for items (3) is full. */
  static showMergeBagFullTip(kind: 1 | 2 | 3): void {
    if (kind === 3) return ConfirmWin.show({ content: Lang.ITEM_BAG_FULL });
    const isHero = kind === 1;
    ConfirmWin.show({
      content: isHero ? Lang.HERO_BAG_FULL_TO_LAYOFF : Lang.SOUL_BAG_FULL_TO_SMELT,
      btnLabels: [Lang.CANCEL, isHero ? Lang.HERO_GO_QIANSAN : Lang.GO_TO_SMELT],
      cbFun: (button) => button === 1 && Vopen(isHero ? 'HeroPlayBackView' : 'SoulJadeManageView'),
    });
  }

  /** Bounty points would be lost: `go` takes them all the same. */
  static showTaskIntFullTip(go: () => void): void {
    ConfirmWin.show({
      content: StringUtils.format(Lang.RT_INT_ENOUGH, call('RoleModel.getAttrValue', RoleAttr.TaskIntegralMax)),
      btnLabels: [Lang.CONFIRM, Lang.GOTO_RT_VIEW],
      cbFun: (button) => {
        if (button === 0) return go();
        Vclose('FastHookView');
        Vopen('RewardTaskView');
      },
    });
  }

  /** Answers for a player who does not want to be asked again. */
  static donotShowAgain(options: ConfirmOptions): boolean {
    const { onceLoginType, onceLoginCbDefaultValue = 1 } = options;
    if (onceLoginType === undefined || !onceLoginTypes.get(onceLoginType)) return false;
    new Question(options).answer(onceLoginCbDefaultValue, true);
    return true;
  }

  constructor(layer?: null, options?: ConfirmOptions) {
    super(layer);
    if (options?.skinName && skins.has(options.skinName)) this.skin = options.skinName;
  }

  /** Does only a button answer the question? */
  override get isFirm(): boolean {
    return !!this.params.noRectClose;
  }

  override initUI(): void {
    super.initUI();
    this.addEUIEvent(this.ui.grpBody, 'resize', () => frames.beforeDraw(this.fit, this));
  }

  override open(options: ConfirmOptions): void {
    // Shown without the window manager it finds its place by itself.
    if (!this.stage) {
      this.addToParent();
      this.initUI();
    }
    super.open();
    const others = early.get(this.constructor.name)?.filter((other) => other !== options) ?? [];
    early.delete(this.constructor.name);
    for (const one of [...others, options]) this.askNext(one);
  }

  override close(): void {
    super.close();
    TimerMgr.ins().removeAll(this);
    const questions = [this.asked, ...this.waiting.reverse()];
    this.asked = null;
    this.waiting = [];
    early.delete(this.constructor.name);
    for (const question of questions) question?.closed();
  }

  override onTouchTap({ hit }: Touch): void {
    const isBeside = this.ui.rect.holds(hit);
    if (this.btnClose?.holds(hit) || (isBeside && !this.params.noRectClose)) this.end();
  }

  /** 1 makes the second button wait, 2 presses the first one at the end. */
  setCDParam({ type, cdTime }: { type: number; cdTime: number }): void {
    const waits = type === WAIT && this.btns[1]?.label === Lang.CONFIRM;
    if (cdTime <= 0 || (!waits && type !== ANSWER)) return;
    this.rest = Math.ceil(cdTime);
    this.showLeft();
    TimerMgr.ins().doTimer(1000, this.rest, this.countDown, this);
  }

  protected get params(): ConfirmOptions {
    return this.asked?.options ?? {};
  }

  /** What the question says, from top to bottom. */
  protected showBody({ content = '', txtRedTips = '', packItem, awardItems = [] }: ConfirmOptions): void {
    const { labText, labRed, imgPack, labPack, grpItems, list } = this.ui;
    labText.runs = TextFlow(content);
    labRed.runs = TextFlow(txtRedTips);
    imgPack.source = packItem?.iconSource ?? null;
    labPack.text = packItem?.addDesc ?? '';
    EuiUtils.listReplaceAll(list, awardItems);
    EuiUtils.adjustLineLayoutListWidthHeight(list, awardItems.length, { type: Direction.HORIZONTAL, maxCount: THINGS, wdith: 96 });
    const optional: [Visual, boolean][] = [
      [labText, !!content], [labRed, !!txtRedTips], [imgPack, !!packItem], [labPack, !!packItem?.addDesc], [grpItems, !!awardItems.length],
    ];
    for (const [part, isThere] of optional) setVisibleAndLayout(part, isThere);
  }

  /** A box to tick, with what it means. */
  protected showTick(isThere: boolean, label: string, ticked = false): void {
    const { ckBox } = this.ui;
    setVisibleAndLayout(ckBox, isThere);
    ckBox.label = label;
    ckBox.selected = ticked;
  }

  protected onBtnClick(button: number): void {
    const { onceLoginType, noConfirmIndexs = [1] } = this.params;
    const ticked = this.ui.ckBox.selected;
    if (onceLoginType !== undefined && noConfirmIndexs.includes(button)) onceLoginTypes.set(onceLoginType, ticked);
    this.doCallBack(button);
  }

  private doCallBack(button: number) {
    const { asked } = this;
    const ticked = this.ui.ckBox.selected;
    if (!this.staysOpen(button)) this.end();
    asked?.answer(button, ticked);
  }

  /** Does it go on asking after that button? */
  protected staysOpen(_button: number): boolean {
    return false;
  }

  private askNext(options: ConfirmOptions) {
    // The same question again is no second one.
    if (this.asked && this.asked.options.content !== options.content) this.waiting.push(this.asked);
    this.ask(new Question(options));
  }

  private ask(question: Question) {
    this.asked = question;
    TimerMgr.ins().removeAll(this);
    const { options } = question;
    this.showTitle(options.title ?? Lang.TIP_TITLE);
    if (this.btnClose) this.btnClose.visible = !options.isShowCloseBtn;
    this.ui.rect.touchable = options.canTouch ?? true;
    this.showTick(options.onceLoginType !== undefined, Lang.HINT_ONCE_LOGIN, options.onceLoginChoosedCKBox);
    this.showBody(options);
    this.makeButtons(options.btnLabels ?? this.usualLabels());
    if (options.cdParams) this.setCDParam(options.cdParams);
  }

  protected usualLabels(): readonly string[] {
    return [Lang.CANCEL, Lang.CONFIRM];
  }

  private drop(options: ConfirmOptions) {
    if (this.asked?.options === options) return this.end();
    const place = this.waiting.findIndex((question) => question.options === options);
    if (place >= 0) this.waiting.splice(place, 1)[0]!.closed();
  }

  /** The question is over: the one that waits comes back, or the dialog closes. */
  private end() {
    const next = this.waiting.pop();
    if (!next) return this.closeSelf();
    this.asked?.closed();
    this.ask(next);
  }

  private showTitle(title: string) {
    const isPicture = title.endsWith('_png');
    this.ui.groupBg.title = isPicture ? '' : title;
    this.ui.groupBg.ui.imgTitle.source = isPicture ? title : null;
  }

  private makeButtons(labels: readonly string[]) {
    const { grpBtns } = this.ui;
    grpBtns.clear();
    this.btns = labels.map((label, i) => {
      const button = grpBtns.add(labels.length > 1 && i === 0 ? new BlueButton() : new GoldButton());
      button.label = label;
      this.addTouchEvent(button, () => this.onBtnClick(i));
      return button;
    });
  }

  private countDown() {
    this.rest--;
    this.showLeft();
  }

  private showLeft() {
    const { rest, btns, params } = this;
    if (params.cdParams?.type === ANSWER) {
      btns[0]!.label = StringUtils.format(params.btnLabels?.[0] ?? Lang.CANCEL, rest);
      if (rest <= 0) this.doCallBack(0);
      return;
    }
    btns[1]!.enabled = rest <= 0;
    btns[1]!.label = rest > 0 ? StringUtils.format(Lang.CONFIRM_SEC, rest) : Lang.CONFIRM;
  }

  /** As high as what it says. */
  private fit() {
    const { groupBg, grpBody } = this.ui;
    groupBg.height = Math.max(LEAST, grpBody.height + AROUND);
  }
}
