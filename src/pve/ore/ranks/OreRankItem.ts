/*
 * Renders one row of the players' ranking and serves as the base of the guild row. Data without
 * any keys stands for a place that nobody holds: the parts named in details are hidden and
 * showDetails is skipped. Subclasses can replace both and keep this flow.
 */
import type { ore_battle } from '../../../../build/types/messages';
import type { Fits, Label, Parts, Visual } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { RoleHelper } from '../../../role/RoleHelper';
import type { BaseHeadView } from '../../../ui/head/BaseHeadView';
import { ItemRendererEffect } from '../../../ui/item/ItemRendererEffect';
import { onPaper } from '../../../ui/kit/look';
import { RankRowSkin } from '../../../ui/rank/rankSkins';
import { type RankPlace, TopOtherRankItem } from '../../../ui/rank/TopOtherRankItem';
import { OreHelper } from '../OreHelper';
import { showHead } from '../showHead';

const skin = {
  ...RankRowSkin,
  lblScore: { is: 'Label', ...onPaper.strong, right: 24, midY: 0 },
} satisfies Parts<'own' | 'top' | 'other'>;

/** A player's place in the contest, and the tier in which he stands. In the state "own" it is the player himself. */
export class OreRankItem<T extends RankPlace = ore_battle.RankRole, S extends Fits<S> = any> extends TopOtherRankItem<T, S> {
  static override skin: object = skin;
  /** What hides where nobody holds the place. */
  protected readonly details: readonly string[] = ['comHead', 'grpName', 'lblScore'];

  protected override dataChanged(): void {
    // The ranking view passes {} for a player without a place, so emptiness is judged by the keys.
    const isSomebody = Object.keys(this.data).length > 0;
    super.dataChanged();
    // Set both ways, so a row that was empty shows its parts again when filled data follows.
    for (const name of this.details) this.part<Visual>(name)!.visible = isSomebody;
    if (isSomebody) this.showDetails();
    ItemRendererEffect.pullDownAuto(this);
  }

  protected showDetails(): void {
    // The cast holds only for player rows; a subclass with another T has to override this method.
    const player = this.data as unknown as ore_battle.RankRole;
    this.setName(RoleHelper.serAndName(player.server_name, player.name));
    this.setFight(Lang.SCORE + CommonUtils.transNum(player.score));
    showHead(this.part<BaseHeadView>('comHead')!, player);
    this.part<Label>('lblScore')!.text = OreHelper.getTierName(player.tier_cnt);
  }
}
