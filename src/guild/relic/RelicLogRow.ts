/*
 * Draws one entry of the war's log by copying the date and the text of its RelicLogInfo into two
 * labels, with the text in the colour of the side it speaks for.
 */
import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { colours, onPaper } from '../../ui/kit/look';
import type { RelicLogInfo } from './records';

const skin = {
  self: { is: 'Self', percentWidth: 100, column: { gap: 4, pad: { left: 16, right: 16, top: 4, bottom: 10 } } },
  labDate: { is: 'Label', ...onPaper.note, size: 20 },
  labWhat: { is: 'Label', ...onPaper.body, width: 600 },
  imgLine: { is: 'Divider', percentWidth: 100 },
} satisfies Parts;

/** Something that has happened in the war; what the own guild has done is green. */
export class RelicLogRow extends BaseItemRender<RelicLogInfo, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labDate, labWhat } = this.ui, { LogDate, LogContent, IsMyGuild } = this.data;
    labDate.text = LogDate;
    labWhat.text = LogContent;
    // Written for both sides, so that a row that is given another entry does not keep the colour
    // of the one before.
    labWhat.colour = IsMyGuild ? colours.paper.good : colours.paper.bad;
  }
}
