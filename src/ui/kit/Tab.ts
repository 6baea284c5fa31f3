import { type Label, type Picture, Row, type Visual } from '../../engine';
import { fitWords } from './fitWords';
import { paperTab, type TabItem } from './tabSkin';

/** One tab. Its red dot is the part `imgRed`. */
export class Tab extends Row<string | TabItem> {
  static override skin: object = paperTab;

  protected override dataChanged() {
    const { data } = this;
    const { title, icon, red = false, locked = false }: TabItem = typeof data === 'string' ? { title: data } : data;
    const picture = this.part<Picture>('icon');
    this.part<Label>('label')!.text = title;
    if (picture) picture.source = icon ?? null;
    this.part<Visual>('imgRed')!.visible = red;
    this.part<Visual>('imgLock')!.visible = locked;
    this.greyed = locked;
    this.fit();
  }

  protected override resized() {
    this.fit();
  }

  private fit() {
    fitWords(this.part<Label>('label')!, this.part('icon') ? 24 : 26, this.width - 16, 52);
  }
}
