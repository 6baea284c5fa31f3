import { CheckBox, type Parts, type Visual } from '../../engine';
import { navTab } from '../../ui/kit/tabSkin';

const skin = {
  ...navTab,
  icon: {
    ...navTab.icon, anchorX: 38, anchorY: 38, in: { selected: { width: 84, height: 84, top: 2 } },
    moves: { pop: [{ scale: 0.8 }, { scale: 1, ms: 260, ease: 'backOut' }] },
  },
  imgLock: { ...navTab.imgLock, in: { off: { visible: true } } },
} satisfies Parts<'selected' | 'off'>;

/** A tab of the bar at the foot of the main screen. */
export class NavButton extends CheckBox<typeof skin> {
  static override skin: object = skin;
  /** The function that must be open; 0 for none. */
  value = 0;

  showRedPoint(on: boolean): void {
    this.part<Visual>('imgRed')!.visible = on;
  }

  override get selected() {
    return super.selected;
  }
  override set selected(on: boolean) {
    if (on && !super.selected && this.stage) this.timeline('pop').play();
    super.selected = on;
  }
}
