import type { Parts } from '../../../engine';
import { BaseItemRender } from '../../../framework/view/BaseItemRender';
import type { AttrRow } from '../../../records/AttrUtil';
import { onPaper } from '../../../ui/kit/look';

const AtlasAttrSkin = {
  self: { is: 'Self', width: 510, height: 44 },
  grpAll: {
    is: 'Group', left: 20, midY: 0, row: { gap: 12, alignY: 'middle' }, parts: {
      labName: { is: 'Label', ...onPaper.body }, labNow: { is: 'Label', ...onPaper.strong },
      imgTo: { is: 'Picture', source: 'kit/becomes' }, labNext: { is: 'Label', ...onPaper.good },
    },
  },
} satisfies Parts;

/** An attribute of a card, and what the next star makes of it. */
export class AtlasAttrItem extends BaseItemRender<AttrRow, typeof AtlasAttrSkin> {
  static override skin: object = AtlasAttrSkin;

  protected override dataChanged(): void {
    const { labName, labNow, imgTo, labNext } = this.ui, { attrName, beforValue = '', beforNum = 0, attrNum, attrValue } = this.data;
    labName.text = attrName;
    labNow.text = beforValue;
    labNext.text = attrValue;
    imgTo.visible = labNext.visible = !(beforNum > 0 && beforNum === attrNum);
  }
}
