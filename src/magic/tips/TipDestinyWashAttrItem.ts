import { TextFlow } from '../../framework/util/TextFlowMaker';
import { TipsEleAttrItem } from '../../bag/tips/attr/TipsEleAttrItem';

/** An attribute that washing has brought, or what its place still waits for. */
export class TipDestinyWashAttrItem extends TipsEleAttrItem {
  protected override readonly nameColour: number = 0xc7aea0;
  protected override readonly valueColour: number = 0xfff9ef;

  protected override dataChanged(): void {
    const { data } = this;
    if (data?.key && data.value) return super.dataChanged();
    const { imgAttr, labName, labValue, labNone } = this.ui;
    labName.text = labValue.text = '';
    imgAttr.source = null;
    labNone.runs = TextFlow(data?.extra ?? '');
  }
}
