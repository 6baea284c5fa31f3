/*
 * Turns a battle on the ladder into the shape that the shared record row draws. Where other
 * records show points, this one shows the place reached, while the sign of the change still tells
 * a rise from a fall.
 */
import type { cloudtop_arena } from '../../../build/types/messages';
import { WON } from '../../battle/sim/fightTypes';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { PointsRecordItemView } from '../match/PointsRecordItemView';
import type { VSPlayer, VSRecord } from '../match/VSRecord';
import { CLOUD_FIGHT, LAST_PLACE } from './CloudTopModel';

/**
 * Renames the server fields to those that the shared row reads.
 */
const playerOf = ({ uid, name, photo, grade, headframe, server_id: serverId, servername: srvname }: cloudtop_arena.Side): VSPlayer =>
  ({ uid, name, photo, grade, headframe, serverId, srvname });

/** A battle on the ladder, and the player's place after it. */
export class CloudTopFightRecordItem extends PointsRecordItemView<cloudtop_arena.Record> {
  protected override readonly fightType = CLOUD_FIGHT;
  protected override readonly headServer = 19;

  protected override sides(): VSRecord {
    // When the player was the defender, the right side comes first, otherwise the left.
    const { left, right, isDef, time: battle_time, fid } = this.data, [one, other] = isDef ? [right, left] : [left, right];
    return { r_play_info: playerOf(one), t_play_info: playerOf(other), battle_time, fid };
  }

  protected override isWin(): boolean {
    return this.data.status === WON;
  }

  /** So many places has he risen. */
  protected override change(): number {
    const { l_orank, l_rank } = this.data;
    // Place 0 means none and counts as 513. From 9 to 5 gives 4, from no place to 500 gives 13,
    // and from 500 to none gives -13.
    return (l_orank || LAST_PLACE + 1) - (l_rank || LAST_PLACE + 1);
  }

  /**
   * The change itself is not written; only its colour is used, on the place.
   */
  protected override pointsOf(_change: number, colour: number): string {
    return StringUtils.format(Lang.STRING_FORMAT2, colour, this.place);
  }

  protected override get unchanged(): string {
    return this.place;
  }

  protected override dataChanged(): void {
    super.dataChanged();
    // The time is aligned before it is split, so the row does not depend on the zone of the
    // device.
    const { lblTime, lblState } = this.ui, at = DateUtils.alignTimeZone(this.data.time);
    const { year, month, day, h, m, s } = DateUtils.parseTime2Date(at);
    lblTime.text = `${[year, month, day].join('-')}\n${[h, m, s].join(':')}`;
    // A defence keeps the words that the base class has set.
    if (!this.data.isDef) lblState.text = this.isWin() ? Lang.CLOUD_CHALLENGE_SUCCESS : Lang.CLOUD_CHALLENGE_FAIL;
  }

  private get place(): string {
    const { l_rank } = this.data;
    return l_rank ? `${Lang.RANK}${l_rank}` : Lang.NOT_LISTED;
  }
}
