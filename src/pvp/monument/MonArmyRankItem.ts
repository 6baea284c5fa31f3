/*
 * Adds a flag to the base row, and in the player's own row hides flag and score when there is no
 * Uid.
 */
import type { role } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import { MonRaceArmyItemSkin } from './monRaceSkins';
import { MonRankItem } from './MonRankItem';

/** A row of legions, with their flags. */
export class MonArmyRankItem extends MonRankItem<typeof MonRaceArmyItemSkin> {
  static override skin: object = MonRaceArmyItemSkin;

  override refreshMyRankUI(own: role.MonumentRank): void {
    // Runs first, so that state and data are in place before the name and the visibility are
    // overridden.
    super.refreshMyRankUI(own);
    if (own.Uid) return;
    this.showName(Lang.NOT_IN_ARMY);
    this.ui.grpScore.visible = this.ui.flag.visible = false;
  }

  protected override refreshScore(): void {
    super.refreshScore();
    const { HeadFrame = 0, Photo = '' } = this.data;
    this.ui.flag.setFlagHead(HeadFrame, Number(Photo));
  }
}
