import { type Parts, Widget } from '../../engine';
import { BoxState } from './CmnRewBox';
import { type Chest, ChestBox } from './ChestBox';
import { calcVal } from './ProBoxUtils';

const CHEST = 84;

const skin = {
  self: { is: 'Self', width: 600, height: 112 },
  bar: { is: 'Bar', left: 0, top: 34, height: 24, colour: 'gold', showText: false },
} satisfies Parts;

/** Chests that open one after another as the player gets on. */
export class ChestBar extends Widget<typeof skin> {
  static override skin: object = skin;
  private readonly boxes: ChestBox[] = [];

  /** `points` is how far the player is; `take` asks the server for a chest that is ready. The others show what they hold. */
  show<T extends Chest>(points: number, chests: readonly T[], take: (chest: T) => void): void {
    const { bar } = this.ui;
    const { boxes } = this;
    while (boxes.length > chests.length) boxes.pop()!.removeSelf();
    while (boxes.length < chests.length) boxes.push(this.add(new ChestBox()));
    chests.forEach((chest, i) => {
      const state = chest.isTaken ? BoxState.TAKEN : points >= chest.at ? BoxState.READY : BoxState.CLOSED;
      boxes[i]!.data = { chest, state, take: () => take(chest) };
    });
    calcVal(bar, points, chests.map(({ at }) => at));
    this.spread();
  }

  protected override resized(): void {
    this.spread();
  }

  /** As far apart from each other, whatever they ask for. */
  private spread() {
    const way = this.width - CHEST / 2;
    this.ui.bar.width = way;
    this.boxes.forEach((box, i) => (box.x = (way * (i + 1)) / this.boxes.length - CHEST / 2));
  }
}
