/*
 * Draws one line of a skill's description in a list, across the full width of its row.
 */
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { onInk } from '../../ui/kit/look';

const skin = {
  self: { is: 'Self', percentWidth: 100, height: 26 },
  labDesc: { is: 'Label', ...onInk.note, size: 20, left: 4, right: 4, midY: 0 },
} satisfies Parts;

/** A line about what a boss can do. It may be styled. */
export class GuildBountySkillDescItem extends BaseItemRender<string, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    // Set as runs and not as plain text, so that the marks of style in the string take effect.
    this.ui.labDesc.runs = TextFlow(this.data);
  }
}
