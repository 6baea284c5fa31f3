/*
 * Builds the line-up screen for the legion's boss battles and sends the finished teams off.
 * `initBagHeros` makes the pool of heroes, which the base class can reach through `getBagHeroList`
 * and `getBagHero`. `refreshHeroFP` asks the server how strong the shown team is; the answer comes
 * as news to `updatePower`, and `getScore` works from the `power` stored there. `dealFight` ends
 * the path with the stage that was handed over when the fight was opened.
 */
import { Conf } from '../../../framework/config/Conf';
import { Lang } from '../../../framework/config/Lang';
import { call, feature } from '../../../framework/event/features';
import { HeroModel } from '../../../hero/HeroModel';
import { HeroItemInfo } from '../../../records/HeroItemInfo';
import { Toast } from '../../../ui/toast/Toast';
import { FightCtrl } from '../../../battle/flow/FightCtrl';
import { lineupScore } from '../../../records/lineupScore';
import type { OfferedHero } from '../../../hero/formation/OfferedHero';
import { ArrayQueueView } from '../../../hero/formation/queue/ArrayQueueView';

/** The teams against a boss of the legion, which lifts some heroes. How strong they are only the server knows. */
export class LegionBossArrayView extends ArrayQueueView {
  /** Of the team that is shown. */
  power = 0;
  /** All who can fight, by id. */
  heros: Readonly<Record<number, OfferedHero>> = {};

  override initData(): void {
    super.initData();
    this.initBagHeros();
  }

  protected override addEvents(): void {
    super.addEvents();
    this.observe('LegionBossModel.postHeroPower', this.updatePower);
  }

  // The heroes

  initBagHeros(): void {
    const difficulty: number = feature('LegionBossModel')?.mainUIData?.hard_no ?? 0;
    const { GetGrade = 0, GetRare = 0 } = Conf.ArmyGroupSpeedUp[difficulty] ?? {};
    // A copy is raised, so the record in HeroModel keeps its real grade. With GetGrade 8 a hero of
    // grade 5 counts as 8, while one of grade 9 stays at 9.
    const lifted = (hero: HeroItemInfo) => Object.assign(new HeroItemInfo(), hero, {
      Grade: Math.max(hero.Grade, GetGrade), Rare: Math.max(hero.Rare, GetRare),
    });
    const heroes = HeroModel.ins().getHeroListByCampAndCareer();
    this.heros = Object.fromEntries(heroes.map((hero) => [hero.Id, hero.ArmyHeroUpPos ? lifted(hero) : hero]));
  }

  override getBagHeroList(): readonly OfferedHero[] {
    return Object.values(this.heros);
  }

  override getBagHero(id: number): OfferedHero | undefined {
    return this.heros[id];
  }

  protected override followHeroes(): void {
    // The raised copies don't change with their records, so they are made again before the base
    // class follows.
    this.initBagHeros();
    super.followHeroes();
  }

  // Their power

  private get ids(): number[] {
    const assist = this.getAssistId();
    return [...this._curArray.map(({ id }) => id), ...(assist ? [assist] : [])];
  }

  override refreshHeroFP(): void {
    const { ids } = this;
    // An empty team is not asked about, so its power is set to 0 here. Otherwise the old power
    // stays on show until the answer comes.
    if (ids.length) call('LegionBossCtrl.sendGetHeroPower', ids);
    else this.power = 0;
    super.refreshHeroFP();
  }

  updatePower({ all_score = 0 }: { all_score?: number } = {}): void {
    // Nobody may be left when the answer comes.
    this.power = this.ids.length ? all_score : 0;
    // The base method is called, not the one of this class, which would ask the server again after
    // every answer.
    super.refreshHeroFP();
  }

  override getScore(): number {
    const { oelflist, extra_scorerate } = this._displayData;
    return lineupScore([{ Score: this.power }], oelflist, extra_scorerate);
  }

  // The battle

  override setTeamTab(): void {
    const hasTabs = this._queueDisplay.length > 1;
    this.ui.grpTeams.visible = hasTabs;
    if (hasTabs) super.setTeamTab();
  }

  override checkArray(): boolean {
    if (this._queueTeamA.length > 1 || this._curArray.length) return super.checkArray();
    Toast.popTip(Lang.ARRAY_NO_EMPTY);
    return false;
  }

  override dealFight(): void {
    const [stage] = FightCtrl.ins().getParams(this._queueDisplay[0]!.battle_type) ?? [];
    if (!stage) return;
    // A stage hands over [0, mapNo, passNo] and the great boss [1, 0, 0]. `stars` is then
    // undefined, and `sendStartFight` falls back to 0.
    const [mapType, mapNo, passNo, stars] = stage.customParam;
    const teams = this._queueDisplay.map(({ battle_type }, team) => ({ battle_type, ...this.chosen(team) }));
    call('LegionBossCtrl.sendStartFight', mapType, mapNo, passNo, teams, stars);
  }
}
