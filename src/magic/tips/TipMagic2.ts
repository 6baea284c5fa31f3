import { TipMagic3 } from './TipMagic3';
import type { TipMenuEntry } from '../../bag/tips/tipMenu';

/** Says what a ware is where it can be set; with buttons only where the opener wants them. */
export class TipMagic2 extends TipMagic3 {
  private hasMenu = false;

  override parseParam(args: readonly unknown[]): void {
    super.parseParam(args);
    this.hasMenu = args[1] === true;
  }

  protected override get menu(): TipMenuEntry[] {
    return this.hasMenu ? super.menu : [];
  }
}
