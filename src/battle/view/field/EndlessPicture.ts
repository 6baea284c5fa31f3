import { Group, Picture } from '../../../engine';
import { FightConst } from '../../sim/FightConst';

/** A picture that goes on for ever to both sides. */
export class EndlessPicture extends Group {
  private readonly one = this.add(new Picture());
  private readonly other = this.add(new Picture());

  constructor() {
    super();
    this.width = this.height = 0;
  }

  show(source: string): void {
    this.one.source = this.other.source = source;
  }

  /** The left edge of what is seen. */
  lookAt(x: number): void {
    const width = this.one.width || FightConst.STAGE_WIDTH;
    this.one.x = -(((x % width) + width) % width);
    this.other.x = this.one.x + width;
  }
}
