/*
 * Shows the goods of the guild adventure's merchant in a grid, with one button below them. The
 * goods come straight from the shop config and are filled in once, when the page is added. Whether
 * the adventure can be entered is asked only at the tap, so the button needs no refresh while the
 * tab is open.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { feature } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import { PropType } from '../../records/PropType';
import { RoleAttr } from '../../role/RoleAttr';
import { RoleModel } from '../../role/RoleModel';
import { onPaper } from '../../ui/kit/look';
import { Toast } from '../../ui/toast/Toast';
import { eventPage } from '../theme/eventPage';
import { ThemeActBase } from '../theme/ThemeActBase';

const skin = eventPage({
  labGoods: { is: 'Heading', midX: 0, top: 30, text: '孤岛商人' },
  insetGoods: { is: 'Inset', left: 40, right: 40, top: 100, bottom: 176, parts: {
    list: { is: 'List', midX: 0, midY: 0, rowClass: 'BasePropItemWithName', scale: 1.3, grid: { columns: 3, gap: 48, gapY: 26 } },
  } },
  labHint: { is: 'Label', ...onPaper.note, midX: 0, bottom: 124, text: '击败岛上的守卫，换取商人的珍宝' },
  btnGo: { is: 'GoldButton', midX: 0, bottom: 30, label: '前 往' },
}, '与帮派同伴一起探索孤岛\n宝箱与守卫等你发现');

/** The guild's adventure as a tab of an event: what its merchant has, and the way there. */
export class GuildAdvTabView extends ThemeActBase<typeof skin> {
  static override skin: object = skin;

  override onAdded(): void {
    super.onAdded();
    this.setActTitleImg();
    // Each shop row names a reward number, and `flatMap` joins the rewards of all rows into one
    // flat list.
    const goods = Object.values(Conf.ClubriskShopData).flatMap(({ RewardNo }) => PropType.getFirstRewardList(RewardNo));
    this.fillList(this.ui.list, goods);
    this.addTouchEvent(this.ui.btnGo, () => {
      // A feature that yields nothing counts as not running. The toast then tells a member to
      // wait, and a player whose ClubId is 0 to join first.
      if (feature('GuildAdvModel')?.isRunning) Vopen('GuildAdvView');
      else Toast.popTip(RoleModel.ins().getAttrValue(RoleAttr.ClubId) ? Lang.GUILD_ADV_REST : Lang.GUILD_ADV_MEMBERS);
    });
  }
}
