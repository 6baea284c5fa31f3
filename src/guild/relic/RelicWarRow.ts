/*
 * Fills one row of the guild's past wars from a War record: the other guild with its photo and
 * name, the day, the stars of both sides, the result and the change in the league. The result and
 * the change are read from separate fields, so the badge and the number below it do not depend on
 * each other.
 */
import type { cclubleague } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { ItemRendererEffect } from '../../ui/item/ItemRendererEffect';
import { colours, onPaper, rowBack } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 116 },
  imgBack: rowBack,
  photo: { is: 'GuildPhotoItem', left: 16, midY: 0, scale: 0.9 },
  labName: { is: 'Label', ...onPaper.strong, left: 118, top: 24, maxWidth: 210 },
  labDate: { is: 'Label', ...onPaper.note, left: 118, top: 62 },
  grpStars: {
    is: 'Group', right: 130, midY: 0, row: { gap: 6, alignY: 'middle' }, parts: {
      imgOwn: { is: 'Picture', width: 36, height: 36, source: 'kit/star-on' },
      labStars: { is: 'Label', ...onPaper.heading },
      imgOther: { is: 'Picture', width: 36, height: 36, source: 'kit/star-on' },
    },
  },
  badge: { is: 'Badge', right: 24, top: 22 },
  labChange: { is: 'Label', ...onPaper.strong, right: 28, top: 66 },
} satisfies Parts;

/** A day of the war: against whom, the stars of both, and what it has changed in the league. */
export class RelicWarRow extends BaseItemRender<cclubleague.War, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { photo, labName, labDate, labStars, badge, labChange } = this.ui;
    const { battle_club, time, star_cnt, lost_cnt, is_suc, change } = this.data;
    // The photo needs two calls, one for how it looks and one for which guild it is; the server
    // belongs to the latter.
    photo.setGuildHead({ headId: battle_club.club_photo, headBtmId: battle_club.club_last });
    photo.setGuildId(battle_club.club_id, battle_club.server_id);
    labName.text = battle_club.club_name;
    labDate.text = DateUtils.getFormatByTimeStamp(time, Stamp.MONTH_AND_DAY);
    // The own stars stand on the left: 12 taken and 9 lost give "12 : 9".
    labStars.text = `${star_cnt} : ${lost_cnt}`;
    Object.assign(badge, is_suc ? { text: Lang.RELIC_WAR_WIN, colour: 'red' } : { text: Lang.RELIC_WAR_LOSE, colour: 'blue' });
    // Only a gain needs its sign added: 25 becomes "+25", while -15 brings its own minus and 0
    // stays bare.
    labChange.text = `${change > 0 ? '+' : ''}${change}`;
    // No change at all counts as good here.
    labChange.colour = change < 0 ? colours.paper.bad : colours.paper.good;
    ItemRendererEffect.pullDownAuto(this);
  }
}
