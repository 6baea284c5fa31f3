import { Group } from '../../../engine';
import type { BaseUIEntity } from '../../../framework/anim/BaseUIEntity';
import { createDB } from '../../../framework/anim/createDB';

const SIDE = 108;

/** A box that shines because it can be opened. */
export class RewardBoxEff2 extends Group {
  private box: BaseUIEntity | null = null;

  constructor() {
    super();
    this.width = this.height = SIDE;
  }

  /** By the name of its animation. */
  show(dbName: string): void {
    if (this.box) this.box.refresh(dbName);
    else this.box = createDB(dbName, SIDE / 2, SIDE, this);
  }
}
