import type { Label } from '../../engine';
import { SoundTabItemRender } from '../tab/SoundTabItemRender';
import { ComPopTabSkin } from '../tab/tabSkins';

export interface HelpTab {
  text: string;
  /** 0 rules, 1 a record, 2 rules with pictures. */
  type: number;
}

/** A tab of the rules window. */
export class CommonHelpTabRender extends SoundTabItemRender<HelpTab> {
  static override skin: object = ComPopTabSkin;

  constructor(skin: object | string | null = null) {
    super();
    this.skin = skin;
  }

  protected override dataChanged(): void {
    this.part<Label>('label')!.text = this.data.text;
  }
}
