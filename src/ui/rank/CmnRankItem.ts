import type { Fits } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { RoleHelper } from '../../role/RoleHelper';
import type { RankItem } from './RankItem';
import { RankRowSkin } from './rankSkins';
import { TopOtherRankItem } from './TopOtherRankItem';

/** A row for the items of `CmnRankHelper`. Rankings add what is their own in `setUI`. */
export class CmnRankItem<S extends Fits<S> = any> extends TopOtherRankItem<RankItem, S> {
  static override skin: object = RankRowSkin;
  /** Does the server stand before the name? */
  protected readonly withServer: boolean = true;

  protected setUI(_item: RankItem): void {}

  protected override get fid(): number | string | undefined {
    return this.data.roleInfo?.extar.fid;
  }

  protected override dataChanged(): void {
    const { roleInfo: player, isSelf } = this.data;
    this.state = (isSelf ? 'own' : '') as typeof this.state;
    super.dataChanged();
    if (player) {
      const { uid, serId, serName, name, fight, grade, head, headFrame, fightType, serType } = player;
      const shownName = this.withServer ? RoleHelper.serAndName(serName || serId || undefined, name) : name;
      this.setPlayerInfo2(uid, serId, shownName, fight, grade, head, headFrame, fightType, serType);
      this.setFight(Lang.SCORE + CommonUtils.transNum(fight));
    } else {
      this.setPlayerInfo2('', 0, Lang.RANK_VACANT, 0, 0, '', 0);
      this.setFight('');
    }
    this.setUI(this.data);
  }
}
