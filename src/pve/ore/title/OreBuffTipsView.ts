import { Conf } from '../../../framework/config/Conf';
import { BaseWin } from '../../../framework/view/BaseWin';
import { listWindow } from '../../../ui/kit/listWindow';
import { OreHelper } from '../OreHelper';
import { OreModel } from '../OreModel';

const skin = listWindow('帮派加成', 690, 'OreBuffConditionItem');

/** What members of a guild have of each other who stand in the same tier. */
export class OreBuffTipsView extends BaseWin<typeof skin> {
  static override skin: object = skin;
  static override readonly keepUnderVisible = true;

  override open(): void {
    super.open();
    const { BonusesNo = 0 } = OreHelper.getOreTierCnf()[OreModel.ins().tierInfo?.tier_cnt ?? 1] ?? {};
    this.ui.list.rows.replaceAll(Object.keys(Conf.OreBattleBonuses[BonusesNo] ?? {}).map(Number));
  }
}
