/*
 * Turns one event of the guild's log into a sentence and a time. The kind picks the pattern, and
 * the two names and a value are filled into it.
 */
import type { club } from '../../../build/types/messages';
import type { Parts } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { DateUtils } from '../../framework/util/DateUtils';
import { StringUtils } from '../../framework/util/StringUtils';
import { asText, TextFlow } from '../../framework/util/TextFlowMaker';
import { Stamp } from '../../framework/util/timeStyles';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onPaper, rowBack } from '../../ui/kit/look';

/** An office is told by its name. */
const APPOINTED = 4;

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 96 },
  imgBack: rowBack,
  labText: { is: 'Label', ...onPaper.body, left: 20, right: 20, top: 16 },
  labTime: { is: 'Label', ...onPaper.note, right: 20, bottom: 12 },
} satisfies Parts;

/** Something that has happened in the guild. */
export class GuildLogItem extends BaseItemRender<club.Event, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // An event may come without by or value. For kind 4 the value is an index into the office
    // names, so 2 gives the third entry; for other kinds the number itself goes in.
    const { kind, name, by = '', value = 0, time } = this.data, what = kind === APPOINTED ? Lang.GUILD_OFFICE_NAME2[value] : value;
    // A kind without a pattern leaves the sentence empty, and its time still shows.
    this.ui.labText.runs = TextFlow(StringUtils.format(Lang.GUILD_LOG[kind] ?? '', asText(name), asText(by), what));
    this.ui.labTime.text = DateUtils.getFormatByTimeStamp(time, Stamp.DAY_AND_TIME);
  }
}
