import type { Parts } from '../../engine';
import { BaseItemRender } from '../../framework/view/BaseItemRender';
import { RedPointModel } from '../../role/RedPointModel';

/** One kind of packs. */
export interface GiftTab {
  /** What the pictures of its words begin with. */
  stem: string;
  redArr: readonly number[];
  /** The last one has no line behind it. */
  isEnd?: boolean;
}

const skin = {
  self: { is: 'Self', width: 226, height: 60 },
  imgBack: { is: 'Picture', left: 2, right: 2, top: 0, bottom: 0, source: 'kit/tab-ink-on', visible: false, in: { selected: { visible: true } } },
  imgLine: { is: 'Picture', right: -1, midY: 0, width: 2, height: 34, source: 'kit/slot', alpha: 0.5 },
  imgWords: { is: 'Picture', midX: 0, midY: 0 },
  imgRed: { is: 'RedDot', right: 8, top: -4 },
} satisfies Parts<'selected'>;

/** The tab of a kind of packs. */
export class GiftBagTabItem extends BaseItemRender<GiftTab, typeof skin> {
  static override skin: object = skin;

  protected override addEvents(): void {
    this.refreshOn(this.updateRP, RedPointModel.ins().postServerRPUpdate);
  }

  protected override dataChanged(): void {
    this.ui.imgLine.visible = !this.data.isEnd;
    this.invalidateState();
  }

  protected override invalidateState(): void {
    if (this.data) this.ui.imgWords.source = `${this.data.stem}${this.selected ? 2 : 1}_png`;
  }

  private updateRP() {
    this.ui.imgRed.visible = RedPointModel.ins().checkArrRP(this.data.redArr);
  }
}
