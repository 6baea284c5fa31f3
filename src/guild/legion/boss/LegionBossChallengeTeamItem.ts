/*
 * Draws one row of the list in which a stage shows its teams of monsters: the number of the team
 * and the heads of its members. The count of teams, carried in each row's data, decides the size
 * of the row.
 */
import type { Parts } from '../../../engine';
import { Lang } from '../../../framework/config/Lang';
import { StringUtils } from '../../../framework/util/StringUtils';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { HeroItemInfo } from '../../../records/HeroItemInfo';
import { full, onPaper } from '../../../ui/kit/look';

export interface MonsterTeam {
  /** From 1 on. */
  readonly teamNo: number;
  /**
   * In the order in which they are to be shown; the row does not sort them.
   */
  readonly teams: readonly HeroItemInfo[];
  /** How many teams there are. */
  readonly maxTeamNo: number;
}

const skin = {
  self: { is: 'Self', percentWidth: 100, in: { max: { height: 188 }, normal: { height: 164 } } },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  labTeam: { is: 'Label', ...onPaper.strong, left: 22, top: 12 },
  listHero: {
    is: 'List', rowClass: 'AvatarItemView', midX: 0, bottom: 14, row: { gap: 12 }, touchable: false, childrenTouchable: false,
    in: { max: { scale: 0.98 }, normal: { scale: 0.8 } },
  },
} satisfies Parts<'max' | 'normal'>;

/** A team of monsters of a stage; two teams have more room than three. */
export class LegionBossChallengeTeamItem extends BaseItemRender<MonsterTeam, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labTeam, listHero } = this.ui, { teamNo, teams, maxTeamNo } = this.data;
    // Two rows of 188 with a gap of 12 take 388, three of 164 with two gaps take 516. The window
    // around them grows by about as much, from 830 to 960.
    this.state = maxTeamNo === 2 ? 'max' : 'normal';
    labTeam.text = StringUtils.format(Lang.LEGION_WAR_TIP28, teamNo);
    listHero.rows.replaceAll(teams);
  }
}
