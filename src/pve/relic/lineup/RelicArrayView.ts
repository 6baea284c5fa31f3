import { ATTACK } from '../../../battle/sim/fightTypes';
import { ArraySystemHelper } from '../../../hero/formation/ArraySystemHelper';
import { ArrayHeroItemNoTeam } from '../../../hero/formation/queue/ArrayHeroItemNoTeam';
import { ArrayQueueView } from '../../../hero/formation/queue/ArrayQueueView';
import { sortHero } from '../../../hero/formation/sortHero';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { RelicHelp } from '../RelicHelp';

/** The line-ups of these fight types, as they are saved. */
export const savedLineups = (types: readonly number[]) =>
  types.map((type) => ArraySystemHelper.getArrayDisplayData(type, ATTACK, RelicHelp.getLineupSize(type)));

/** Line-ups for battles of the relic tower, saved beforehand. Only one of them fights at a time: a hero may stand in all. */
export class RelicArrayView extends ArrayQueueView {
  /** A plan of spirits is for the line-up that is shown. */
  override isRefreshAllSpirit = false;

  override initUI(): void {
    super.initUI();
    this.ui.change.visible = false;
    this.ui.listHero.rowClass = ArrayHeroItemNoTeam;
  }

  override getSpirtSelectIdx(): number {
    return 0;
  }

  override changeTeam(): void {
    this.maxHeroInField = RelicHelp.getLineupSize(this._queueDisplay[this._selTeamIdx]!.battle_type);
    super.changeTeam();
  }

  override parseList(): void {
    const { fightType, _heroList, _curArray, displayHero, _queueAssistA, _selTeamIdx } = this;
    ArraySystemHelper.parseHeroList(fightType, _heroList, _curArray, displayHero, [_queueAssistA[_selTeamIdx]]).sort(sortHero);
  }

  override onTouchChoosedHeor(id: number): void {
    this.removeById(id);
  }

  override dealFight(): void {
    FightCtrl.ins().arraySetMoreFormation(this.parseFormations());
    this.closeSelf();
  }
}
