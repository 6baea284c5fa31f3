import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import { RedPointModel } from '../../role/RedPointModel';
import { MercenaryCtrl } from './MercenaryCtrl';
import { Handle, MercenaryModel } from './MercenaryModel';

/** So many come at once; the next ones when the player nears the end of the list. */
const PAGE = 20;
const NEAR = 300;
/** The red point that says so. */
const APPLICATIONS = 10102;

const skin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: {
    is: 'ListBox', left: 0, right: 0, top: 0, bottom: 96, parts: {
      list: { is: 'List', rowClass: 'MercenaryApplicationItem', column: { gap: 12 } },
    },
  },
  btnRefuseAll: { is: 'BlueButton', left: 60, bottom: 0, label: '全部拒绝' },
  btnAgreeAll: { is: 'GoldButton', right: 60, bottom: 0, label: '全部同意' },
} satisfies Parts;

/** Who wants to hire the player's heroes. */
export class MercenaryApplyPane extends BaseTabPane<typeof skin> {
  static override skin: object = skin;
  /** So many were known when more were asked for last. */
  private cursor = 0;

  override onAdded(): void {
    const { scroll, btnRefuseAll, btnAgreeAll } = this.ui, model = MercenaryModel.ins(), ctrl = MercenaryCtrl.ins();
    this.addTouchEvent(btnRefuseAll, () => ctrl.requestMercenaryHandleApply(Handle.REFUSE_ALL));
    this.addTouchEvent(btnAgreeAll, () => ctrl.requestMercenaryHandleApply(Handle.AGREE_ALL));
    this.addEUIEvent(scroll, 'scroll', () => this.askMore());
    model.onEv('MERCENARY_APPLY_LIST', this.showList, this);
    // Whoever gets a hero takes him from the others who want him.
    model.onEv('MERCENARY_HANDLE_APPLY', this.askAgain, this);
    // Somebody may apply while the player looks.
    const red = RedPointModel.ins();
    this.observe(red.postServerRPUpdate, (redNo) => redNo === APPLICATIONS && red.getServerRP(redNo) && this.askAgain());
    this.askAgain();
  }

  private askAgain() {
    MercenaryModel.ins().settMercenaryApplyList();
    this.ask();
  }

  private ask() {
    this.cursor = MercenaryModel.ins().getMercenaryApplyList().length;
    MercenaryCtrl.ins().requestMercenaryApplyList(this.cursor, PAGE);
  }

  private askMore() {
    const { scroll, list } = this.ui, { length } = MercenaryModel.ins().getMercenaryApplyList();
    const isWhole = length % PAGE !== 0 || length === this.cursor;
    if (!isWhole && list.contentHeight - scroll.scrollY - scroll.height < NEAR) this.ask();
  }

  private showList() {
    const { scroll, list, btnRefuseAll, btnAgreeAll } = this.ui, applies = MercenaryModel.ins().getMercenaryApplyList();
    scroll.empty = Lang.MERCENARY_NO_APPLY;
    EuiUtils.listReplaceAll(list, applies);
    btnRefuseAll.enabled = btnAgreeAll.enabled = applies.length > 0;
  }
}
