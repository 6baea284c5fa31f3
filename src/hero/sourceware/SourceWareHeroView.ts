/*
 * Offers the heroes that can take one ware at one place, and sends the choice. The opening
 * parameters are kept in `parseParam`, the base window brings the selection, and the window closes
 * without waiting for the answer.
 */
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { Toast } from '../../ui/toast/Toast';
import { HeroModel } from '../HeroModel';
import { CommonPutInView } from '../pick/CommonPutInView';
import { SourceWareCtrl } from './SourceWareCtrl';
import { SourceWareModel } from './SourceWareModel';

/** The player chooses who carries a ware: among those who can, the strongest first. */
export class SourceWareHeroView extends CommonPutInView {
  static override readonly keepUnderVisible = true;
  private s_source_no = 0;
  private position = 1;

  override open(s_source_no: number, position: number): void {
    super.open(s_source_no, position);
  }

  protected override parseParam(s_source_no: number, position: number): void {
    const model = SourceWareModel.ins(), { heroTakeonCnt } = model;
    // The choice of an earlier opening is dropped, so it can't be sent for another ware.
    Object.assign(this, { s_source_no, position, selectedHeroId: null });
    // Each hero is asked alone, as the check takes a list and is content with one fitting hero in
    // it.
    this.heroInfos = Object.values(HeroModel.ins().heroInfo).filter((hero) => model.getCanUpHero(s_source_no, [hero], heroTakeonCnt));
  }

  protected override sortHeroList(heroes: HeroItemInfo[]): HeroItemInfo[] {
    return heroes.toSorted((a, b) => b.Score - a.Score);
  }

  protected override onPutInClick(): void {
    if (!this.selectedHeroId) return Toast.popTip('请选择英雄');
    SourceWareCtrl.ins().sendHeroOn(this.s_source_no, this.selectedHeroId, this.position);
    this.closeSelf();
  }
}
