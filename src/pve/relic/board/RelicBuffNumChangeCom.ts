import { FightNumChangeCom } from '../../../ui/power/FightNumChangeCom';

/** Tells over the board how many blessings there are now. */
export class RelicBuffNumChangeCom extends FightNumChangeCom {
  private static one: RelicBuffNumChangeCom | null = null;

  static override isShowNumChange(old = 0, count = 0, y = 0): void {
    this.one ??= new RelicBuffNumChangeCom();
    this.one.ui.label.text = '祝福';
    this.one.show(old, count, y);
  }
}
