import { type Parts, type RowClass, Tween } from '../../engine';
import { BagModel } from '../../bag/BagModel';
import { TipWin } from '../../bag/TipWin';
import { Lang } from '../../framework/config/Lang';
import { BaseView } from '../../framework/view/BaseView';
import { Vopen } from '../../framework/view/ViewMgr';
import type { BagItemInfo } from '../../records/BagItemInfo';
import { landInTurn } from '../../ui/kit/arriveNow';
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { ItemSubKind } from '../../records/itemKinds';
import { Toast } from '../../ui/toast/Toast';
import { HeroCtrl } from '../HeroCtrl';
import { HeroModel } from '../HeroModel';
import { HeroDetialEquipItem } from './HeroDetialEquipItem';
import { betterPiece, DRESS, EXCLUSIVE_PLACE, exclusiveOf, exclusiveStatus, HOLY_PLACE, pieceAt } from './wornPlaces';

/** No such item is made for that hero. */
const NO_EXCLUSIVE = 3508;

const skin = {
  self: { is: 'Self', width: 688, height: 276 },
  list: { is: 'List', reuse: false, grid: { columns: 2, gap: 520, gapY: 12 } },
} satisfies Parts;

/** What a hero wears, to both sides of him. */
export class HeroEquipListCom extends BaseView<typeof skin> {
  static override skin: object = skin;
  protected readonly rowClass: RowClass = HeroDetialEquipItem;
  protected readonly places: number = 6;
  protected heroId = 0;

  /** Is there something to put on? Else everything can be taken off. */
  get isPoState(): boolean {
    return !this.worn.length || DRESS.some((subKind) => betterPiece(this.heroId, subKind));
  }

  private get worn(): BagItemInfo[] {
    return DRESS.flatMap((subKind) => BagModel.ins().getEquipArrByHeroIdAnSubKind(this.heroId, subKind));
  }

  refreshEquipView(hero: HeroItemInfo): void {
    const { list } = this.ui;
    this.heroId = hero.Id;
    list.rowClass = this.rowClass;
    list.rows.replaceAll(Array.from({ length: this.places }, () => hero.Id));
  }

  /** Puts the best free pieces on, or takes all four off. What belongs to him alone stays. */
  onOnePOBtnHandler(): void {
    const { heroId } = this;
    const better = DRESS.flatMap((subKind) => betterPiece(heroId, subKind) ?? []);
    for (const { Id } of better) HeroCtrl.ins().sendEquipMsg(heroId, Id);
    if (better.length) return;
    if (!this.worn.length) Toast.popTip(Lang.EQUIP_BAG_EMP);
    for (const { Id } of this.worn) HeroCtrl.ins().sendTakeOfEquipMsg(Id);
  }

  /** The places come in one after the other. */
  playListTween(): void {
    const { list } = this.ui;
    this.visible = true;
    Tween.stop(this);
    landInTurn(list.rows.items.flatMap((_, i) => list.rowAt(i) ?? []));
  }

  protected override addEvents(): void {
    this.addTouchList(this.ui.list, ({ index }) => this.onPlaceTap(index));
  }

  /** What lies there tells of itself; an empty place shows what could. */
  protected onPlaceTap(place: number): void {
    const hero = HeroModel.ins().heroInfo[this.heroId];
    if (!hero) return;
    HeroModel.ins().currentHeroId = hero.Id;
    const piece = pieceAt(hero.Id, place);
    if (place === EXCLUSIVE_PLACE) {
      const own = exclusiveOf(hero);
      if (own) Vopen('TipExclusiveEqu', own, exclusiveStatus(hero));
      else Toast.popError(NO_EXCLUSIVE);
    } else if (piece) TipWin.showItemTips(piece, true);
    else if (place === HOLY_PLACE) Vopen('HeroHolySelectView', ItemSubKind.HOLY);
    else Vopen('EquipReplaceView', DRESS[place]!);
  }
}
