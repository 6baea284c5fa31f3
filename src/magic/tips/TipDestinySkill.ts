/*
 * Puts a title above a list of skill rows. Both are filled once, in the constructor, so a change
 * of star needs a new widget.
 */
import { type Parts, Widget } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { call } from '../../framework/event/features';
import type { TipRecord } from '../../bag/tips/TipBase';

const skin = {
  self: { is: 'Self', width: 560, column: { gap: 12, alignX: 'middle' } },
  title: { is: 'EleItemTitle' },
  list: { is: 'List', rowClass: 'TipDestinySkillItem', column: { gap: 10 } },
} satisfies Parts;

/** The skills of a piece of destiny. */
export class TipDestinySkill extends Widget<typeof skin> {
  static override skin = skin;

  constructor({ ItemNo, DestinyInfo }: TipRecord) {
    super();
    this.ui.title.setTitle(Lang.TIP_DESTINY_SKILL);
    // A missing star is asked for as 0, and no answer from the helper leaves the list empty.
    this.ui.list.rows.replaceAll(call('DestinyHelper.getSkillInfo', ItemNo, DestinyInfo?.DestinyStar || 0, 'upName') ?? []);
  }
}
