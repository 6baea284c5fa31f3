import { type Parts, Widget } from '../../../engine';
import { onPaper } from '../../../ui/kit/look';

const skin = {
  self: { is: 'Self', row: { gap: 8, alignY: 'middle' } },
  labName: { is: 'Label', ...onPaper.note },
  labValue: { is: 'Label', ...onPaper.good, size: 22 },
} satisfies Parts;

/** An attribute and what is added to it, in a line with others. */
export class HeadSkinAttrRenderer extends Widget<typeof skin> {
  static override skin: object = skin;

  constructor({ attrName, attr }: { attrName: string; attr: string }) {
    super();
    this.ui.labName.text = attrName;
    this.ui.labValue.text = attr;
  }
}
