/*
 * Draws one row with the name of an attribute on the left and its value on the right, both written
 * anew whenever the row is given other data.
 */
import type { Parts } from '../../../engine';
import { StringUtils } from '../../../framework/util/StringUtils';
import { TextFlow } from '../../../framework/util/TextFlowMaker';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import { AttrUtil } from '../../../records/AttrUtil';
import { onPaper } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', width: 300, height: 40 },
  labName: { is: 'Label', ...onPaper.body, left: 8, midY: 0 },
  labValue: { is: 'Label', ...onPaper.strong, right: 8, midY: 0 },
} satisfies Parts;

/** An attribute of a grid that is cast anew. */
export class GameGirdRecatAttItem extends BaseItemRender<{ key: string; attrValue: string }, typeof skin> {
  static override skin: object = skin;

  protected override dataChanged(): void {
    const { labName, labValue } = this.ui, { key, attrValue } = this.data;
    labName.text = `${StringUtils.attrNameAlign(AttrUtil.getAttrName(key, true))}：`;
    // The value goes through TextFlow and is set as runs, so it can carry markup of its own, while
    // the name is plain text.
    labValue.runs = TextFlow(attrValue);
  }
}
