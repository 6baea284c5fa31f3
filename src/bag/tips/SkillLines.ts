/*
 * Shows the given skills in a column of `TipDestinySkillItem` rows, 12 apart and in the order of
 * the array, filled once in the constructor.
 */
import { type Parts, Widget } from '../../engine';
import type { DestinySkill } from '../../magic/tips/TipDestinySkillItem';

const skin = {
  self: { is: 'Self', width: 560 },
  list: { is: 'List', rowClass: 'TipDestinySkillItem', column: { gap: 12 } },
} satisfies Parts;

/** Skills one below the other, with what they do. */
export class SkillLines extends Widget<typeof skin> {
  static override skin = skin;

  constructor(skills: readonly DestinySkill[]) {
    super();
    this.ui.list.rows.replaceAll(skills);
  }
}
