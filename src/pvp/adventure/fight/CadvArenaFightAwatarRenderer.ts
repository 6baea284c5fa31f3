import { Lang } from '../../../framework/config/Lang';
import { CommonUtils } from '../../../framework/util/CommonUtils';
import { StringUtils } from '../../../framework/util/StringUtils';
import { ArenaFightAwatarRenderer } from '../../match/ArenaFightAwatarRenderer';

/** A player of the adventure arena: what counts there is his rank. */
export interface RankRow {
  readonly photo: number | string;
  readonly name: string;
  readonly score: number;
  /** How his rank has changed: below 0 he has climbed. */
  readonly self_sum_rank: number;
  readonly self_rank: number;
  /** Is it told that nothing has changed? */
  readonly rankShow?: boolean;
  readonly isMe: boolean;
}

/** Shows a player of the adventure arena, and how his rank has changed. */
export class CadvArenaFightAwatarRenderer extends ArenaFightAwatarRenderer<RankRow> {
  protected override dataChanged(): void {
    const { photo, name, score, self_sum_rank: change, self_rank, rankShow, isMe } = this.data;
    const { lblIntegral, imgEnemy, imgIcon } = this.ui;
    this.showPerson(photo, name, CommonUtils.transNum(score, 1));
    this.showChange(-change, `-${change}`);
    lblIntegral.left = imgIcon.left;
    lblIntegral.text = StringUtils.format(`${Lang.RANK}：{0}${!change && rankShow ? Lang.RANK_NO_CHANGE : ''}`, self_rank);
    imgEnemy.visible = !isMe;
  }
}
