/*
 * Moves a picture with one finger, and scales and turns it with two, while a log shows the latest
 * touches. The map of fingers is the shared state: a press adds an entry with a glowing mark, a
 * move compares the new point with the stored one, and every kind of ending takes the entry out
 * again. Each move event brings news of one finger only, so a gesture of two is put together from
 * small steps.
 */
import { type Parts, Picture, stage, type Touch } from '../../engine';
import { onInk, onPaper } from '../../ui/kit/look';
import { Page } from './Page';

const skin = {
  field: { is: 'Ink', left: 16, right: 16, top: 100, bottom: 372, clip: 'box', touchable: true, parts: {
    labHow: { is: 'Label', ...onInk.note, midX: 0, top: 20, text: '一指拖动，两指缩放和旋转' },
    card: { is: 'Picture', source: 'icon/paint/hero_1003.png', x: 344, y: 380, width: 320, height: 448, anchorX: 160, anchorY: 224, touchable: false },
  } },
  paper: {
    is: 'Paper', left: 16, right: 16, bottom: 152, height: 204, parts: {
      labLog: { is: 'Label', ...onPaper.note, left: 28, top: 22, lineGap: 6 },
      btnHold: { is: 'GoldButton', right: 28, midY: 0, width: 200, label: '长 按' },
    },
  },
} satisfies Parts;

const LINES = 5;

interface Finger {
  x: number;
  y: number;
  mark: Picture;
}

/** Fingers, alone and in pairs. */
export class TouchPage extends Page<typeof skin> {
  static override skin = skin;
  /**
   * Keyed by the number of the finger; each entry holds its last point on the stage and the mark
   * that has to go with it.
   */
  private readonly fingers = new Map<number, Finger>();
  private readonly log: string[] = [];

  protected override addEvents(): void {
    const { field, btnHold } = this.ui;
    this.addEUIEvent(field, 'down', this.set);
    this.addEUIEvent(field, 'move', this.move);
    // All three endings must clear the entry, or a finger long gone would still count as the
    // second of a pair.
    for (const end of ['up', 'upOutside', 'lost'] as const) this.addEUIEvent(field, end, this.lift);
    for (const type of ['down', 'up', 'upOutside', 'lost', 'tap'] as const) {
      this.addEUIEvent(field, type, this.note);
      this.addEUIEvent(btnHold, type, this.note);
    }
  }

  private note({ type, finger, stageX, stageY }: Touch) {
    this.log.push(`手指 ${finger}  ${type}  ${Math.round(stageX)}, ${Math.round(stageY)}`);
    this.ui.labLog.text = this.log.slice(-LINES).join('\n');
  }

  private set({ finger, stageX: x, stageY: y }: Touch) {
    // The mark lies right under the finger, so it is not touchable and leaves the events to the
    // field.
    const mark = stage.add(Object.assign(new Picture('kit/glow'), { touchable: false }));
    this.fingers.set(finger, { x, y, mark });
    this.place(finger);
  }

  private move({ finger, stageX, stageY }: Touch) {
    const moved = this.fingers.get(finger);
    // A pointer that moves without having been pressed on the field has no entry and is ignored.
    if (!moved) return;
    const { card } = this.ui;
    const other = [...this.fingers.values()].find((one) => one !== moved);
    // The old point is copied before the entry is overwritten, since the steps below need both.
    const before = { x: moved.x, y: moved.y };
    Object.assign(moved, { x: stageX, y: stageY });
    this.place(finger);
    // With two fingers the card follows their middle: if one of them moves by 10, the card moves
    // by 5.
    const share = other ? 0.5 : 1;
    card.x += (stageX - before.x) * share;
    card.y += (stageY - before.y) * share;
    if (!other) return;
    const [was, is] = [between(other, before), between(other, moved)];
    // Fingers that go from 100 to 150 apart make a card of scale 1 grow to 1.5; the result stays
    // between 0.3 and 3.
    card.scale = Math.max(0.3, Math.min(3, (card.scale * is.length) / was.length));
    // The short way round.
    card.rotation += ((is.angle - was.angle + 540) % 360) - 180;
  }

  private lift({ finger }: Touch) {
    this.fingers.get(finger)?.mark.removeSelf();
    this.fingers.delete(finger);
  }

  private place(finger: number) {
    // Needs the entry to exist, so it is called only after the finger is stored or found.
    const { x, y, mark } = this.fingers.get(finger)!;
    mark.x = x - mark.width / 2;
    mark.y = y - mark.height / 2;
  }
}

/** How far two points are apart, and how their line lies, in degrees. */
function between(from: { x: number; y: number }, to: { x: number; y: number }) {
  const [x, y] = [to.x - from.x, to.y - from.y];
  // The length is at least 1, so dividing by it is always possible. Angles jump at 180: from 170
  // to -170 the difference is -340, which the sum in move turns into 20.
  return { length: Math.max(1, Math.hypot(x, y)), angle: (Math.atan2(y, x) * 180) / Math.PI };
}
