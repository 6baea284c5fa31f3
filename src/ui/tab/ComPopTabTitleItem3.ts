import { ComPopTabTitleItem } from './ComPopTabTitleItem';

/** One without a red dot. */
export class ComPopTabTitleItem3 extends ComPopTabTitleItem {
  protected override updateRP(): void {}
}
