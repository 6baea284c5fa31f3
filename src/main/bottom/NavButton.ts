import { CheckBox, type Parts, type Visual } from '../../engine';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import type { Locked } from '../../ui/kit/Locked';
import { navTab } from '../../ui/kit/tabSkin';

const skin = {
  ...navTab,
  icon: {
    ...navTab.icon, anchorX: 38, anchorY: 38, in: { selected: { width: 84, height: 84, top: 2 } },
    moves: { pop: [{ scale: 0.8 }, { scale: 1, ms: 260, ease: 'backOut' }] },
  },
} satisfies Parts<'selected'>;

/** A tab of the bar at the foot of the main screen. */
export class NavButton extends CheckBox<typeof skin> {
  static override skin: object = skin;
  /** The function that must be open; 0 for none. */
  value = 0;

  /** Nothing waits where the player cannot go. */
  showRedPoint(on: boolean): void {
    this.part<Visual>('imgRed')!.visible = on && this.enabled;
  }

  /** Is the function open that it leads to? */
  showLock(): void {
    const isOpen = !this.value || ActivateUtils.checkIsOpen(this.value);
    this.part<Locked>('imgLock')?.show(this.value);
    this.enabled = isOpen;
    this.greyed = !isOpen;
  }

  override get selected() {
    return super.selected;
  }
  override set selected(on: boolean) {
    if (on && !super.selected && this.stage) this.timeline('pop').play();
    super.selected = on;
  }
}
