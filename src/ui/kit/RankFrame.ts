import { Picture } from '../../engine';

const rims = ['green', 'blue', 'purple', 'orange', 'red', 'pink', 'gold', 'rainbow'];

/** A rim in the colour of a rank, to lie over any picture: 1 is green, 8 the rainbow. */
export class RankFrame extends Picture {
  private step = 0;

  get rank() {
    return this.step;
  }
  set rank(value: number) {
    this.step = value;
    this.source = value > 0 ? `kit/rim-${rims[Math.min(rims.length, value) - 1]}` : null;
  }
}
