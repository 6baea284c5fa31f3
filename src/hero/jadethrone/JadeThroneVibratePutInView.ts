/*
 * Offers the heroes handed over for a slot and sends the chosen one to the server.
 */
import type { HeroItemInfo } from '../../records/HeroItemInfo';
import { CommonPutInView } from '../pick/CommonPutInView';
import { JadeThroneCtrl } from './JadeThroneCtrl';

const rarityOf = ({ config }: HeroItemInfo) => config?.Rarity ?? 0;
const placeOf = ({ config }: HeroItemInfo) => config?.IllustrSort ?? 0;

/** Chooses who takes a slot of the hall. */
export class JadeThroneVibratePutInView extends CommonPutInView {
  private seq = 0;

  override open(seq: number, heroes: HeroItemInfo[]): void {
    super.open(seq, heroes);
  }

  protected override parseParam(seq: number, heroes: HeroItemInfo[]): void {
    this.seq = seq;
    this.heroInfos = heroes;
  }

  protected override sortHeroList(heroes: HeroItemInfo[]): HeroItemInfo[] {
    // Sorts the given array in place: higher Rare first, then higher rarity, then the lower place,
    // then the higher level. A hero without config counts as 0 in the middle two.
    return heroes.sort((a, b) => b.Rare - a.Rare || rarityOf(b) - rarityOf(a) || placeOf(a) - placeOf(b) || b.Grade - a.Grade);
  }

  protected override onPutInClick(): void {
    // Read before the window closes, so closing cannot alter what is sent.
    const { seq, selectedHeroId } = this;
    this.closeSelf();
    // Without a choice the window just closes and nothing is sent.
    if (selectedHeroId) JadeThroneCtrl.ins().requesePutinSlot(seq, selectedHeroId);
  }
}
