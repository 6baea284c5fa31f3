import { ArrayView } from '../../hero/formation/ArrayView';

const PLACES = [1, 2, 3, 4, 5];

/** The line-up for a battle of a story. Its hero is lent to the player, and stands there already. */
export class PlotArrayView extends ArrayView {
  override initTeam(): void {
    const { owarlist, sys_mercenary = [] } = this._displayData, team = [...owarlist];
    for (const { Id: hero_id, HeroNo } of sys_mercenary) {
      // Nobody stands there twice.
      if (team.some((one) => this.getBagHero(one.hero_id)?.HeroNo === HeroNo)) continue;
      if (team.length >= PLACES.length) team.pop();
      team.push({ hero_id, pos: PLACES.find((pos) => !team.some((one) => one.pos === pos))! });
    }
    // The battle reads from this same display how strong they are.
    this._displayData.owarlist = team;
    super.initTeam();
  }
}
