/*
 * Draws one titled section in the list of `HelpView`. `spilceByTit` cuts a text at its `#T#`
 * marks, and each resulting pair becomes the data of a row. Title and text stand in a column, so a
 * title of several lines pushes the text down.
 */
import type { Parts } from '../../engine';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { full, onPaper } from '../kit/look';
import type { Section } from './pieces';

const skin = {
  self: { is: 'Self', percentWidth: 100 },
  imgBack: { is: 'Picture', ...full, source: 'kit/row' },
  gp: {
    is: 'Group', left: 20, right: 20, top: 14, bottom: 18, column: { gap: 8 }, parts: {
      lblTit: { is: 'Label', ...onPaper.heading, percentWidth: 100 },
      lblDes: { is: 'Label', ...onPaper.body, percentWidth: 100, lineGap: 10 },
    },
  },
} satisfies Parts;

/** A section of the rules. */
export class HelpTitItem extends BaseItemRender<Section, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { tit, des } = this.data;
    this.ui.lblTit.text = tit;
    // Only the text goes through `TextFlow`; styling marks in a title are not interpreted here.
    this.ui.lblDes.runs = TextFlow(des);
  }
}
