import type { Visual } from '../display/Visual';

/** Makes a visual as long as a share of the room that its skin gave it. */
export class Fill {
  private readonly width: number;
  private readonly percent: number;
  private readonly right: number;

  constructor(private readonly bar: Visual) {
    this.width = bar.$ownWidth;
    this.percent = bar.percentWidth;
    this.right = bar.right;
  }

  show(share: number): void {
    const { bar } = this;
    bar.visible = share > 0;
    if (this.percent === this.percent) bar.percentWidth = this.percent * share;
    else if (this.right === this.right && bar.left === bar.left) {
      bar.right = this.right + ((bar.parent?.width ?? 0) - bar.left - this.right) * (1 - share);
    } else {
      if (this.width !== this.width) bar.width = null;
      bar.width = (this.width === this.width ? this.width : bar.width) * share;
    }
  }
}
