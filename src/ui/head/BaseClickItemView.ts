import type { Parts } from '../../engine';
import { SoundId } from '../../framework/sound/SoundId';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import type { PropItemInfo } from '../../records/PropItemInfo';
import { uiHooks } from '../uiHooks';

const skin = {
  self: { is: 'Self', width: 96, height: 96, childrenTouchable: false },
  targetItem: {
    is: 'BasePropItem', midX: 0, midY: 0, anchorX: 48, anchorY: 48, moves: {
      clickDown: [{ scale: 0.9, ms: 80 }], clikeUp: [{ scale: 1.05, ms: 80 }, { scale: 1, ms: 60 }],
    },
  },
} satisfies Parts;

/** An item that gives way under the finger and shows its tip. */
export class BaseClickItemView extends BaseItemRender<PropItemInfo | null, typeof skin> {
  static override skin: object = skin;
  protected _isCanClick = true;
  /** Does it lie still under the finger? */
  protected _hideTween = false;

  get isCanClick(): boolean {
    return this._isCanClick;
  }
  set isCanClick(on: boolean) {
    this._isCanClick = on;
    this.tapSound = on ? SoundId.TAP : 0;
  }

  get propCnf() {
    return this.ui.targetItem.propCnf;
  }

  setRed(on = false): void {
    this.ui.targetItem.setRedImg(on ? 1 : 0);
  }

  setItemNum(count = 0): void {
    this.ui.targetItem.setItemNum(count);
  }

  /** Shows or hides the thing itself; its frame stays. */
  setIconShow(on: boolean): void {
    const { targetItem } = this.ui;
    targetItem.ui.imageIcon.visible = on;
    const stars = targetItem.find('starList');
    if (stars) stars.visible = on;
  }

  protected override built(): void {
    this.on('down', this.onClickHandler, this);
    this.on('tap', this.onClickTabHandler, this);
    this.on('upOutside', this.onClickOutHandler, this);
  }

  protected override dataChanged(): void {
    const { data } = this;
    this.ui.targetItem.data = data;
    if (data?.isCanClick) this._isCanClick = true;
  }

  protected onClickHandler(): void {
    this.play('clickDown');
  }

  protected onClickUp(): void {
    this.play('clikeUp');
  }

  protected onClickTabHandler(): void {
    this.onClickUp();
    if (this.data && this._isCanClick) uiHooks.showItemTips(this.data);
  }

  protected onClickOutHandler(): void {
    this.onClickUp();
  }

  private play(move: 'clickDown' | 'clikeUp') {
    if (this._hideTween) return;
    this.timeline('clickDown').stop();
    this.timeline('clikeUp').stop();
    this.timeline(move).play();
  }
}
