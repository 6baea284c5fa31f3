import type { Label, Picture } from '../../engine';
import { DbTabItem } from './DbTabItem';

/** Its entry brings the colours and the ground. */
export class DbTabItem3 extends DbTabItem {
  protected override dataChanged(): void {
    super.dataChanged();
    const { textColor: colour, strokeColor: edgeColour, imgBg = null } = this.data;
    const ground = this.part<Picture>('imgBg');
    const label = this.part<Label>('label');
    if (ground) ground.source = imgBg;
    if (label) label.runs = [{ text: label.text, colour, edgeColour, edge: edgeColour === undefined ? undefined : 2 }];
  }
}
