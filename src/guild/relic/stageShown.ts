/*
 * Turns the main record of the war into what a screen shows: a title, words, the time they run to
 * and perhaps a button. The cases are tried in order: knockout, guild too small, then war or the
 * wait for the next one.
 */
import { Conf } from '../../framework/config/Conf';
import { Lang } from '../../framework/config/Lang';
import { StringUtils } from '../../framework/util/StringUtils';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Vopen } from '../../framework/view/ViewMgr';
import { Func } from '../../gate/Func';
import { GuildRelicModel } from './GuildRelicModel';

/** The phase in which strongholds can be attacked. */
export const WAR = 1;
/**
 * Both ends belong to the knockout: 2 and 20 do, 1 and 21 do not.
 */
const [FIRST, LAST] = [2, 20];

interface Stage {
  readonly title: string;
  readonly words: string;
  readonly end: number;
  /** Where the player can go now, and what the button says. */
  readonly label?: string;
  readonly go?: () => void;
}

export const isKnockout = (code: number): boolean => code >= FIRST && code <= LAST;

/** How the war stands now, and where it leads. */
export function stageShown(): Stage {
  const model = GuildRelicModel.ins(), { battle_club, act_cnt = 0 } = model.relicMainInfo;
  const { is_act = 0, end_time = 0, next_war = 0, season = 0 } = model.relicMainInfo;
  if (isKnockout(is_act)) {
    return {
      title: model.getRiseStateName(), words: Lang.RELIC_WAR_PHASE_END, end: end_time, label: Lang.RELIC_WAR_GO_RISE,
      go: () => ActivateUtils.checkIdAndTip(Func.RELIC_WAR) && Vopen('GuildRelicRiseMainView'),
    };
  }
  const title = StringUtils.format(Lang.RELIC_WAR_SEASON, season), { LiveCnt } = Conf.CClubLeagueBaseData;
  // Too few active members: there is no button, even during a war. Exactly LiveCnt is enough.
  if (act_cnt < LiveCnt) return { title, words: StringUtils.format(Lang.RELIC_WAR_SMALL, LiveCnt, act_cnt), end: next_war };
  // The map needs an opponent, and stays open after the war while isEndPreViewTime holds.
  const isOn = is_act === WAR, mayEnter = !!battle_club && (isOn || model.isEndPreViewTime);
  return {
    title, ...(isOn ? { words: Lang.RELIC_WAR_ON, end: end_time } : { words: Lang.RELIC_WAR_NEXT, end: next_war }),
    ...(mayEnter && { label: Lang.RELIC_WAR_GO, go: () => Vopen('GuildRelicMapView') }),
  };
}
