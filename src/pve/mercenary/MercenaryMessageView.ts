import { TabWin, tabWindow } from '../../ui/tab/TabWin';
import { MercenaryApplyPane } from './MercenaryApplyPane';
import { MercenaryLeasePane } from './MercenaryLeasePane';

/** The player's own heroes: who wants to hire them, and who has. */
export class MercenaryMessageView extends TabWin {
  static override skin: object = tabWindow('佣兵消息', 980, '收到的申请|出借的英雄');
  protected override readonly panes = [MercenaryApplyPane, MercenaryLeasePane];
}
