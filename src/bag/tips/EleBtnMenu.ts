/*
 * Makes the buttons of a tip once, in the constructor, and lays them out in a grid. Presses go
 * back to the owner by name, and `getBtn` finds a button by that same name later.
 */
import { grid, type Parts, Widget } from '../../engine';
import { BlueButton } from '../../ui/kit/BlueButton';
import { GoldButton } from '../../ui/kit/GoldButton';
import { onInk } from '../../ui/kit/look';
import type { TipMenuEntry } from './tipMenu';

const COLUMNS = 3;

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 10, alignX: 'middle' } },
  lblTime: { is: 'Label', ...onInk.note },
  grpBtns: { is: 'Group' },
} satisfies Parts;

export type MenuButton = GoldButton | BlueButton;

/** The buttons of a tip. */
export class EleBtnMenu extends Widget<typeof skin> {
  static override skin = skin;
  private readonly buttons = new Map<string, MenuButton>();

  /** `onPress` hears the name of a button, `onEach` of each that is made. */
  constructor(
    entries: readonly TipMenuEntry[],
    onPress: (btnName: string) => void,
    onEach?: (button: MenuButton, entry: TipMenuEntry) => void,
  ) {
    super();
    const { grpBtns, lblTime } = this.ui;
    // Two buttons take 2 × 220 + 40 = 480 of the width of 560; a full row of three takes 3 × 176 +
    // 2 × 14 = 556 and just fits.
    const isFew = entries.length < COLUMNS;
    lblTime.inLayout = false;
    grpBtns.arrange = grid({ columns: Math.min(COLUMNS, entries.length), gap: isFew ? 40 : 14, gapY: 12 });
    for (const entry of entries) {
      const button = grpBtns.add(entry.skin === 'Com1Btn1SmallSkin' ? new GoldButton() : new BlueButton());
      Object.assign(button, { label: entry.labDsiplaytxt, width: isFew ? 220 : 176 });
      button.on('tap', () => onPress(entry.btnName));
      // Where two entries share a name, both buttons show, but `getBtn` finds the later one.
      this.buttons.set(entry.btnName, button);
      onEach?.(button, entry);
    }
  }

  getBtn(btnName: string): MenuButton | undefined {
    return this.buttons.get(btnName);
  }

  /** Where the time is counted down in which it can still be used. */
  get lblTime() {
    // Reading this changes the layout: the label takes up room from the first read on, even while
    // it is empty.
    this.ui.lblTime.inLayout = true;
    return this.ui.lblTime;
  }
}
