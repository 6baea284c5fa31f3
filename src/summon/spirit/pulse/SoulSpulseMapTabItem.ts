/*
 * Draws one tab of the map bar: two pictures, a red dot and a grey look. The entry only names the
 * map and its pictures; whether it is open or red is read from the model at each refresh, so the
 * posts of the model carry no data into the tab.
 */
import type { Parts, Picture } from '../../../engine';
import { full } from '../../../ui/kit/look';
import { ComTabItem } from '../../../ui/tab/ComTabItem';
import type { TabEntry } from '../../../ui/tab/TabEntry';
import { SoulSpulseModel } from './SoulSpulseModel';

export interface SoulMapEntry extends TabEntry {
  map: number;
  /** The pictures of its ground and of its words. */
  backImg: string;
  /**
   * Both names go without the _png that showBtn adds.
   */
  titleImg: string;
}

const skin = {
  self: { is: 'Self', width: 222, height: 88 },
  imgLight: { is: 'Picture', ...full, source: 'kit/row-ink', in: { selected: { source: 'kit/tab-ink-on' } } },
  imgBack: { is: 'Picture', left: 12, midY: 0, width: 68, height: 68 },
  imgTitle: { is: 'Picture', midX: 38, midY: 0 },
  imgRed: { is: 'RedDot', right: 0, top: -4 },
} satisfies Parts<'selected'>;

/** Leads to a soul map; grey while that is closed. */
export class SoulSpulseMapTabItem extends ComTabItem<SoulMapEntry> {
  static override skin: object = skin;

  protected override isRed(): boolean {
    return !!SoulSpulseModel.ins().SoulSqulseRed[this.data.map];
  }

  protected override addEvents(): void {
    const { postRefTabRed, postSpulseAllMap, postSpulseMapInfo } = SoulSpulseModel.ins();
    this.refreshOn(this.updateRP, postRefTabRed);
    // A map can open through any of these posts, so the grey look follows all three.
    this.refreshOn(this.showState, postRefTabRed, postSpulseAllMap, postSpulseMapInfo);
  }

  protected override showBtn(): void {
    this.part<Picture>('imgBack')!.source = `${this.data.backImg}_png`;
    this.part<Picture>('imgTitle')!.source = `${this.data.titleImg}_png`;
    this.showState();
  }

  private showState() {
    // A map without an entry yet counts as closed, so the tab is grey until the first reply.
    this.greyed = !SoulSpulseModel.ins().soulMapInfo[this.data.map]?.map_state;
  }
}
