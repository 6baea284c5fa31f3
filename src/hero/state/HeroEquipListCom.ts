import { type Parts, type RowClass, Tween } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { BaseView } from '../../framework/view/BaseView';
import { landInTurn } from '../../ui/kit/arriveNow';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { HeroDetialEquipItem } from './HeroDetialEquipItem';

const skin = {
  self: { is: 'Self', width: 688, height: 276 },
  list: { is: 'List', reuse: false, grid: { columns: 2, gap: 520, gapY: 12 } },
} satisfies Parts;

/** What a hero wears, to both sides of him. */
export class HeroEquipListCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  protected readonly rowClass: RowClass = HeroDetialEquipItem;
  protected readonly places: number = 6;
  /** Is there something to put on? Else everything can be taken off. */
  readonly isPoState: boolean = true;

  refreshEquipView(hero: HeroItemInfo): void {
    const { list } = this.ui;
    list.rowClass = this.rowClass;
    list.rows.replaceAll(Array.from({ length: this.places }, () => hero.Id));
  }

  onOnePOBtnHandler(): void {
    Toast.popTip(Lang.COMING_SOON);
  }

  /** The places come in one after the other. */
  playListTween(): void {
    const { list } = this.ui;
    this.visible = true;
    Tween.stop(this);
    landInTurn(list.rows.items.flatMap((_, i) => list.rowAt(i) ?? []), 40);
  }

  protected override addEvents(): void {
    this.addTouchList(this.ui.list, () => Toast.popTip(Lang.COMING_SOON));
  }
}
