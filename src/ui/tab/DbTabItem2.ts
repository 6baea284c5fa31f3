import { DbTabItem } from './DbTabItem';

/** One without a red dot. */
export class DbTabItem2 extends DbTabItem {
  protected override updateRP(): void {}
}
