/*
 * The row takes everything but the score from the common ranking row and writes the floor reached
 * in its place. A player whose data has no floor, or floor 0, gets an empty text.
 */
import type { Ui } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { CmnRankItem } from '../../ui/rank/CmnRankItem';
import type { RankItem } from '../../ui/rank/RankItem';
import type { RankRowSkin } from '../../ui/rank/rankSkins';

/** How deep a player has come in this period. */
export class DungeonFloorRankItem extends CmnRankItem {
  protected override setUI({ roleInfo }: RankItem): void {
    const { lblScore } = this.ui as Ui<typeof RankRowSkin>, floor = roleInfo?.extar?.floor;
    lblScore.text = floor ? StringUtils.format(Lang.DUNGEON_FLOOR_DESC_LAYER, floor) : '';
  }
}
