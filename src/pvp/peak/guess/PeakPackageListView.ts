/*
 * Lists the winners of the day, asking for the names again whenever a draw is pushed, so that an
 * open window follows the draws.
 */
import { listWindow } from '../../../ui/kit/listWindow';
import { PeakWinBase } from '../PeakWinBase';

const names = listWindow('中奖名单', 760, 'PeakPackageListItem', '今天还没有开奖');
/**
 * Copies the common list window with a narrower frame, leaving `names` itself unchanged.
 */
const skin = { ...names, groupBg: { ...names.groupBg, width: 460 } };

/** All who have won today. */
export class PeakPackageListView extends PeakWinBase<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;
  override showStyle = 3;

  override initUI(): void {
    super.initUI();
    this.hideBtnClose();
    this.observe(this.model.postPackageList, ({ list = [] }) => this.ui.list.rows.replaceAll(list));
    this.refreshOn(() => this.ctrl.sendPackageList(), this.model.pushPackage);
  }
}
