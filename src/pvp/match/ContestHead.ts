/*
 * Shows a contest's title, its countdown and up to four buttons that lead elsewhere. Each showing
 * keeps the record's ways, and both the taps and the red points look them up there by the button's
 * index. The red points are worked out again whenever the model tells of an update from the
 * server.
 */
import type { Parts } from '../../engine';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { Span } from '../../framework/util/timeStyles';
import { BaseView } from '../../framework/view/BaseView';
import { RedPointModel } from '../../role/RedPointModel';
import type { IconButton } from '../../ui/kit/IconButton';
import { onInk } from '../../ui/kit/look';
import type { ContestStage, ContestWay } from './ContestMatch';

/**
 * Without words of its own, a stage shows the bare time.
 */
const WORDS = '{0}';
/**
 * Buttons start hidden and outside the row, and come in only with a way to stand for.
 */
const way = { is: 'IconButton', width: 84, height: 108, visible: false, inLayout: false } as const;

const skin = {
  self: { is: 'Self', left: 16, right: 16, top: 14, height: 132 },
  ground: {
    is: 'Ink', left: 0, right: 0, top: 0, bottom: 0, parts: {
      labTitle: { is: 'Label', ...onInk.title, size: 32, letterGap: 1, left: 24, top: 26 },
      labTime: { is: 'Label', ...onInk.body, size: 22, left: 24, top: 76 },
      grpWays: { is: 'Group', right: 14, midY: 0, row: { gap: 4 }, parts: { way0: way, way1: way, way2: way, way3: way } },
    },
  },
} satisfies Parts;

/** How far a contest is, how long that lasts, and where else the player can go. */
export class ContestHead extends BaseView<typeof skin> {
  static override skin: object = skin;
  private ways: readonly ContestWay[] = [];

  show({ title, words = WORDS, end = 0, done, ways = [] }: ContestStage): void {
    const { labTitle, labTime } = this.ui;
    this.ways = ways;
    labTitle.text = title;
    showTimeLeft(labTime, end, { words, style: Span.DAYS_OR_CLOCK, ...(done && { done }) });
    this.buttons.forEach((button, i) => {
      const { label = '', icon } = ways[i] ?? {};
      // The icon decides. With two ways the last two buttons are hidden and also leave the row, so
      // no gap stays for them; a fifth way would get no button.
      button.visible = button.inLayout = !!icon;
      Object.assign(button, { label, icon: icon ? `icon/funcicons/${icon}.png` : null });
    });
    // This must follow the new ways, from which it reads the numbers.
    this.refRed();
  }

  protected override addEvents(): void {
    this.buttons.forEach((button, i) => this.addTouchEvent(button, () => this.ways[i]?.go()));
    this.refreshOn(this.refRed, RedPointModel.ins().postServerRPUpdate);
  }

  private get buttons(): IconButton[] {
    const { way0, way1, way2, way3 } = this.ui;
    return [way0, way1, way2, way3];
  }

  private refRed() {
    this.buttons.forEach((button, i) => {
      const { reds = [] } = this.ways[i] ?? {};
      // A way without numbers is never red, and the model is not asked.
      button.red = reds.length > 0 && RedPointModel.ins().checkArrRP(reds);
    });
  }
}
