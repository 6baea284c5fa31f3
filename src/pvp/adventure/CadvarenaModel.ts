import type { battle, cadvarena } from '../../../build/types/messages';
import type { FightResult } from '../../battle/flow/FightModel';
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { BaseModel } from '../../framework/event/BaseModel';
import { StringUtils } from '../../framework/util/StringUtils';
import type { RankRow } from './fight/CadvArenaFightAwatarRenderer';

const twoDigits = (value: number) => `${value}`.padStart(2, '0');

/** The adventure arena: how it stands with the season and the player, and whom he can challenge. */
export class CadvarenaModel extends BaseModel {
  _data: Partial<cadvarena.S2c_cadvarena_display_ui> = {};
  places: cadvarena.Place[] = [];
  /** Of those who hold the player's place. */
  defScore = 0;
  left_battlecnt = 0;
  left_buycnt = 0;
  _isSkip = false;
  /** Whom the player has tapped last, and the place that he fights for. */
  _currentUid = 0;
  fightRank = 0;

  /** The player's place; 0 for none. */
  get rank(): number {
    return this._data.rank ?? 0;
  }

  /** 1 while the season runs. */
  get is_act(): number {
    return this._data.is_act ?? 0;
  }

  /** What a player hears who wants to challenge an empty place. */
  get tip(): string {
    return StringUtils.format(Lang.CADVARENA_EMPTY_PLACE, ...this.opens);
  }

  /** The day of the week, the hour and the minute at which it opens. */
  get opens(): [string, string, string] {
    const { WeekDay, Hour, Min } = Conf.CrossAdvArenaBaseData.StartTimeClient;
    return [Lang.NUMBERTOCHINESE[WeekDay] ?? '', twoDigits(Hour), twoDigits(Min)];
  }

  setState(state: cadvarena.S2c_cadvarena_display_ui): void {
    this._data = state;
    this.dispatch('CADVDISPLAYUI', state);
  }

  setMain({ state, places = [], left_battlecnt, left_buycnt, defscore, is_skip }: cadvarena.S2c_cadvarena_ui): void {
    Object.assign(this, { places, left_battlecnt, left_buycnt, defScore: defscore, _isSkip: is_skip === 1 });
    this.setState(state);
    this.dispatch('CADVMAIN');
  }

  /** Who stands at a place that shows no hero: the number of one. */
  getRamModel(pos: number): number {
    const heroes = Object.keys(Conf.HeroData).map(Number);
    return heroes[(3 * pos) % heroes.length]!;
  }

  /** Both players of a battle, as its result shows them. */
  parseResult(result?: FightResult): RankRow[] {
    const info: battle.ArenaOutcome | undefined = result?.['arenainfo'];
    return (info?.sides ?? []).map((side, i) => ({ ...side, rankShow: true, isMe: i === 0 }));
  }
}
