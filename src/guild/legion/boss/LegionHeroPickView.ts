/*
 * Offers the heroes who hold no place yet and sends the chosen one for the place given on opening.
 */
import { HeroModel } from '../../../hero/HeroModel';
import { CommonPutInView } from '../../../hero/pick/CommonPutInView';
import { LegionBossCtrl } from './LegionBossCtrl';

/** The player chooses whom the legion lifts. */
export class LegionHeroPickView extends CommonPutInView {
  private place = 0;

  override open(place: number): void {
    super.open(place);
  }

  /**
   * Keeps the place for the request and leaves out heroes whose ArmyHeroUpPos is set, so nobody
   * can be put in twice.
   */
  protected override parseParam(place: number): void {
    this.place = place;
    this.heroInfos = HeroModel.ins().getHeroListByCampAndCareer().filter(({ ArmyHeroUpPos }) => !ArmyHeroUpPos);
  }

  /**
   * Without a chosen hero nothing is sent, but the window closes all the same.
   */
  protected override onPutInClick(): void {
    if (this.selectedHeroId) LegionBossCtrl.ins().sendHeroUp(this.selectedHeroId, this.place);
    this.closeSelf();
  }
}
