import {
  type Button, clamp, type Fits, frames, type Group, type Label, type Picture, type Touch, type Visual,
} from '../../engine';
import { SoundId } from '../sound/SoundId';
import { BaseEuiView } from './BaseEuiView';
import { StageUtils } from './StageUtils';
import type { ViewClass } from './View';
import { viewHooks } from './viewHooks';

const REWARD_SOUND = 131;

/** The common frame of a window: a part `groupBg`. */
interface Frame extends Group {
  readonly ui: { btnClose?: Button; labTitle?: Label; imgTitle?: Picture; imgTipsClose?: Visual };
}

/** The common strip at the top of a window: a part `comTopView`. */
interface TopStrip extends Group {
  readonly ui: { imgTitle?: Picture; comMoneyBar?: Visual; btnHelp?: Visual };
}

/** The common title of a window that shows rewards: a part `comRewardView`. */
interface RewardTitle extends Group {
  readonly ui: { imgTitle?: Picture };
  addDB(): void;
  playZoom(): void;
}

/**
 * A window with a frame. Parts of its skin that have these names do their work by themselves: `groupBg`, `comTopView`,
 * `comRewardView`; `btnClose`, `backBtn` and `backRect` close it, `btnHelp` opens its rules, `labTitle` and `imgTitle`
 * hold its title, `imgTipsClose` says that a tap anywhere closes it, `rect` and `bigBlack` lie behind it.
 */
export class BaseWin<S extends Fits<S> = any> extends BaseEuiView<S> {
  winName = '';
  /** The picture of the title. */
  titNameSource = '';
  /** The number of its rules. */
  helpId = 0;
  btnClose: Button | null = null;
  btnHelp: Visual | null = null;
  labTitle: Label | null = null;
  imgTitle: Picture | null = null;
  imgTipsClose: Visual | null = null;
  comMoneyBar: Visual | null = null;

  /** Moves a part to where it belongs on low screens and on high ones. */
  static fixBottomInMiddleGroup(part: Visual, bottom: number): void {
    const height = clamp(StageUtils.ins().uiRootHeight, 930, 1256);
    part.bottom = bottom - (height - 930) / 2;
  }

  override initUI(): void {
    super.initUI();
    this.initView();
    this.addUIEvents();
    this.setImgTitle(this.titNameSource);
    for (const name of ['rect', 'bigBlack', 'backRect']) {
      const area = this.part<Visual>(name);
      if (area) area.tapSound = SoundId.TAP;
    }
  }

  /** Finds the parts that all windows have, in its own skin or in the frame that it holds. */
  initView(): void {
    const frame = this.part<Frame>('groupBg');
    const strip = this.part<TopStrip>('comTopView');
    this.btnClose = frame?.ui.btnClose ?? this.part('btnClose');
    this.labTitle = frame?.ui.labTitle ?? this.part('labTitle');
    this.imgTipsClose = frame?.ui.imgTipsClose ?? this.part('imgTipsClose');
    this.imgTitle = strip?.ui.imgTitle ?? frame?.ui.imgTitle ?? this.part('imgTitle');
    this.comMoneyBar = strip?.ui.comMoneyBar ?? this.part('comMoneyBar');
    this.btnHelp = strip?.ui.btnHelp ?? this.part('btnHelp');
    // A tap on these words is one beside the window.
    if (this.imgTipsClose) this.imgTipsClose.touchable = false;
    if (frame) frame.touchable = false;
    if (strip) strip.touchable = false;
    this.hideImgTipsClose();
  }

  addUIEvents(): void {
    this.addTouchEvent(this, this.onTouchTap);
  }

  setTitle(text: string): void {
    if (this.labTitle && text) this.labTitle.text = text;
  }

  setImgTitle(source: string): void {
    if (this.imgTitle && source) this.imgTitle.source = source;
  }

  /** The help button is there only where there are rules. */
  setBtnHelp(rule: number): void {
    this.helpId = rule;
    if (this.btnHelp) this.btnHelp.visible = typeof rule === 'number' && rule > 0;
  }

  /** A tap anywhere closes it then. */
  hideBtnClose(): void {
    if (this.btnClose) this.btnClose.visible = false;
    this.hideImgTipsClose(true);
    const frame = this.part<Group>('groupBg');
    if (frame?.parent) frame.parent.touchable = false;
  }

  hideImgTipsClose(show = false): void {
    if (this.imgTipsClose) this.imgTipsClose.visible = show;
  }

  /** Brings the title of a reward in, with its sound. */
  showRewardTitle(zoom = true): void {
    const title = this.part<RewardTitle>('comRewardView');
    if (title) {
      this.imgTitle = title.ui.imgTitle ?? this.imgTitle;
      this.setImgTitle(this.titNameSource);
      frames.nextFrame(() => this.playZoomEffect(zoom));
    }
    viewHooks.playSound(REWARD_SOUND);
  }

  playZoomEffect(zoom: boolean): void {
    const title = this.part<RewardTitle>('comRewardView');
    if (!title?.stage) return;
    title.addDB();
    if (zoom) title.playZoom();
  }

  onTouchTap(touch: Touch): void {
    const { hit } = touch;
    const tapped = (part: Visual | null) => !!part?.holds(hit);
    if (tapped(this.part('backRect')) || tapped(this.part('backBtn')) || tapped(this.btnClose)) this.closeSelf();
    else if (tapped(this.btnHelp)) this.onHelpTouch(touch);
  }

  onHelpTouch(_touch?: Touch): void {
    if (this.helpId > 0) viewHooks.openHelp(this.helpId);
    else console.warn('未配置helpId>>', this.helpId);
  }

  /** A tab was tapped: may the player go there? */
  onTabClick(index: number): boolean {
    const { openCheck } = this.constructor as unknown as ViewClass;
    const allowed = openCheck?.(index) ?? true;
    viewHooks.playSound(SoundId.TAP);
    this.onTabCallback(index, allowed);
    return allowed;
  }

  onTabCallback(_index: number, _allowed: boolean): void {}
}
