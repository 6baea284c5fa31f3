import type { WindowName } from '../../framework/view/windows';

/** How the war for relics stands, as its main record says. */
export interface RelicState {
  /** 0 or 1 in a season's days, 21 between two seasons, others in its knockout. */
  is_act?: number;
  /** How many members have been there lately, and how many it takes. */
  act_cnt?: number;
  live: number;
  battle_club?: unknown;
  is_open_rise?: number;
  /** The battles of the day are over and can still be looked at. */
  isAfterBattle: boolean;
  /** Is the knockout open to the player? */
  hasRise: boolean;
}

type Way = readonly [window: WindowName, args: readonly unknown[]];

/** Which window of the war a tap on its building opens. */
export function relicWindow({ is_act = 0, act_cnt = 0, live, battle_club, is_open_rise, isAfterBattle, hasRise }: RelicState): Way {
  const isSmall = act_cnt < live;
  if (is_act === 0 || is_act === 1) {
    if (isSmall) return ['GuildRelicMainView', []];
    return [battle_club && (is_act || isAfterBattle) ? 'GuildRelicMapView' : 'GuildRelicTipsView', []];
  }
  if (is_act === 21) return [isSmall ? 'GuildRelicMainView' : 'GuildRelicTipsView', []];
  if (!hasRise) return ['GuildRelicTipsView', []];
  return is_open_rise ? ['GuildRelicMainView', [1]] : ['GuildRelicRiseMainView', []];
}
