import { frames, http } from '../../engine';
import { tellSetback } from '../../framework/net/setback';
import { RankWin, type ShowRanks } from '../../ui/rank/RankWin';

const EMPTY = 2;
const REFUSED = 3;

/** The made-up players by their power, and what a ranking looks like that has none, or gets no answer. */
export class PeopleRankView extends RankWin {
  protected override readonly rankings = ['本服', '跨服', '无人', '被拒'];

  protected override ask(show: ShowRanks, ranking: number): void {
    if (ranking === EMPTY) frames.after(300, () => show([]));
    else if (ranking === REFUSED) frames.after(300, tellSetback);
    else void http.text(`api/getPeople?seed=${ranking + 1}`).then((text) => JSON.parse(text)).then(show, tellSetback);
  }
}
