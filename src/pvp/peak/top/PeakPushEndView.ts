/*
 * Puts the pushed players in order and turns them into the records that showEnd of the base window
 * takes.
 */
import type { cpfleaguechampion } from '../../../../build/types/messages';
import { RoleHelper } from '../../../role/RoleHelper';
import { EndRankWin } from '../../contest/EndRankWin';

/** A season is over: its first three, and when the next one begins. */
export class PeakPushEndView extends EndRankWin {
  override open({ list = [], stime = 0 }: cpfleaguechampion.S2c_match_pop): void {
    super.open();
    // toSorted leaves the pushed list as it was; a missing rank counts as 0 and comes first.
    const best = list.toSorted((a, b) => (a.rank ?? 0) - (b.rank ?? 0));
    this.showEnd('peak28_png', stime, best.map(({ uid, name, photo, frame, grade, score, srvname, model }, i) => {
      const [HeroNo, skin] = RoleHelper.getAdVentureImage(model);
      // The place after sorting, so ranks 2 and 1 become rows 1 and 2.
      return {
        Rank: i + 1, Uid: `${uid}`, Name: name, Photo: photo, Frame: frame, Grade: grade, Score: score, SerName: srvname, Model: model,
        HeroNo, FashionNo: skin || undefined,
      };
    }));
  }
}
