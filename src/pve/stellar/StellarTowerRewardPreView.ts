/*
 * Lists the rewards of the tower's floors, one row for each entry in SkyCrackTowerList, and after
 * them a row for the current layer unless isBlockLastLayer is set. The rows are built when the
 * pane is added, from config and model; no request is sent here.
 */
import type { StellarBoss } from '../../../build/types/tables';
import type { Parts } from '../../engine';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { BaseTabPane } from '../../framework/view/BaseTabPane';
import type { CrackReward } from '../skycrack/map/SkyCrackRewardItem';
import { StellarTowerModel } from './StellarTowerModel';

const StellarTowerPassRewardSkin = {
  self: { is: 'Self', percentWidth: 100, percentHeight: 100 },
  scroll: { is: 'ListBox', left: 0, right: 0, top: 0, bottom: 0, parts: {
    list: { is: 'List', rowClass: 'SkyCrackRewardItem', column: { gap: 12 } },
  } },
} satisfies Parts;

/** What each floor brings. */
export class StellarTowerRewardPreView extends BaseTabPane<typeof StellarTowerPassRewardSkin> {
  static override skin: object = StellarTowerPassRewardSkin;

  override onAdded(): void {
    // Object.entries gives the floor numbers as strings, whole-number keys in rising order, so the
    // rows run from the lowest floor up without sorting.
    const model = StellarTowerModel.ins(), floors: [string, StellarBoss][] = Object.entries(Conf.SkyCrackTowerList);
    const rows = floors.map(([floor, { RewardNo, BigFloor }]): CrackReward => {
      return { RewardNos: [RewardNo], desc: StringUtils.format(Lang.TOWER_NUM, floor), isBig: BigFloor };
    });
    // Without a config for the layer the extra row is left out as well.
    const last = model.isBlockLastLayer ? undefined : model.getLayerCfg(model.curLayer);
    if (last) rows.push({ RewardNos: [last.RewardNo], desc: Lang.STELLAR_TOWER_TITLE });
    this.ui.list.rows.replaceAll(rows);
  }
}
