import { MazeBuffRenderer } from './MazeBuffRenderer';

/** A treasure that the party has; its data is the number alone. */
export class MazeBuffBagRenderer extends MazeBuffRenderer<number> {
  constructor() {
    super();
    this.state = 'bag';
  }

  protected override makeFrame(): void {}

  protected override dataChanged(): void {
    this.updateBuff(this.data);
  }
}
