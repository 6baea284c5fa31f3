/*
 * Lists the treasures of the current chapter and fills the list again when the chapter changes.
 * The rows are bare numbers, as `MazeBuffBagRenderer` expects, and without a chapter the list is
 * empty.
 */
import { BaseWin } from '../../framework/view/BaseWin';
import { listWindow } from '../../ui/kit/listWindow';
import { MazeModel } from './MazeModel';

const skin = listWindow('宝藏', 860, 'MazeBuffBagRenderer', '击败守卫后可以选择宝藏');

/** The treasures that help the party in all its battles here. */
export class MazeBuffBagView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override initUI(): void {
    super.initUI();
    const model = MazeModel.ins();
    this.refreshOn(() => this.ui.list.rows.replaceAll(model.mainTemp?.buffs ?? []), ...model.on('CHAPTER'));
  }
}
