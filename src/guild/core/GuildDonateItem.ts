/*
 * Draws one kind of donation as a list row and sends it when its button is tapped. The row's data
 * decides all that is shown: name, guild gain, rewards, price and the state of the button. The row
 * never marks itself as given; that flag comes in with the data, so a gift shows once the list
 * hands over fresh rows.
 */
import type { ClubDonateData } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { PropType } from '../../records/PropType';
import { price } from '../../ui/cost/price';
import { onPaper, rowBack } from '../../ui/kit/look';
import { GuildCtrl } from './GuildCtrl';

/** For gold: it is what the red points on the way here call for. */
const FOR_GOLD = 1;

interface Kind {
  kind: number;
  /**
   * The table entry whose key in Conf.ClubDonateData is the kind.
   */
  row: ClubDonateData;
  isGiven: boolean;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 164 },
  imgBack: rowBack,
  labName: { is: 'Label', ...onPaper.heading, left: 22, top: 16 },
  labExp: { is: 'Label', ...onPaper.good, left: 154, top: 19 },
  list: { is: 'List', left: 20, top: 58, rowClass: 'BasePropItem', row: { gap: 12 } },
  costs: { is: 'CostRows', right: 28, top: 20 },
  btnGive: { is: 'GoldButton', width: 170, height: 64, right: 20, bottom: 20 },
} satisfies Parts;

/** A kind of donation: what it costs, and what it brings the guild and the player. */
export class GuildDonateItem extends BaseItemRender<Kind, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    const { btnGive, costs } = this.ui;
    this.addTouchEvent(btnGive, () => {
      // A shortage that the cost rows report keeps the request from being sent. They judge by the
      // price last shown in dataChanged.
      if (!costs.firstShort()) GuildCtrl.ins().sendDonate(this.data.kind);
    });
  }

  protected override dataChanged(): void {
    const { labName, labExp, list, costs, btnGive } = this.ui, { kind, row, isGiven } = this.data;
    labName.text = row.Name;
    labExp.text = StringUtils.format(Lang.GUILD_EXP_GAIN, row.Exp);
    list.rows.replaceAll(PropType.getRewardList(row.RewardNo));
    costs.show([price(row.Money, row.Price)]);
    btnGive.label = isGiven ? Lang.GUILD_GIVEN_TODAY : Lang.GUILD_GIVE;
    btnGive.enabled = !isGiven;
    // Kind 1 not yet given lights the dot; kind 2 not given, or kind 1 already given, leaves it
    // dark.
    btnGive.red = !isGiven && kind === FOR_GOLD;
  }
}
