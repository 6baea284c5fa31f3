import { MagicListView } from './MagicListView';

/** The same with what they do. */
export class MagicListView2 extends MagicListView {
  protected override readonly rowName = 'MagicListItem2';
}
