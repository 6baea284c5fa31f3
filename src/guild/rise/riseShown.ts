import type { cclubleague } from '../../../build/types/messages';
import { Lang } from '../../framework/config/Lang';
import type { ContestStage } from '../../pvp/match/ContestMatch';
import { GuildRelicCtrl } from '../relic/GuildRelicCtrl';
import { GuildRelicModel } from '../relic/GuildRelicModel';

/** What shows of a guild. */
export type Club = Pick<cclubleague.Guild, 'club_id' | 'club_name' | 'club_photo' | 'club_last' | 'server_id' | 'server_name'>;

const [FIRST, LAST] = [2, 20];

/** Where the knockout stands. When that has ended, the next phase is asked for. */
export function stageNow(): ContestStage {
  const model = GuildRelicModel.ins(), { is_act = 0, end_time = 0, next_rise = 0 } = model.relicMainInfo;
  const isOn = is_act >= FIRST && is_act <= LAST, done = () => GuildRelicCtrl.ins().requestRelicMain();
  if (isOn) return { title: model.getRiseStateName(), words: Lang.RISE_LEFT, end: end_time, done };
  return { title: Lang.RISE_TITLE, words: Lang.RISE_NEXT, end: next_rise, done };
}

/** Do the guilds of a stage fight right now? */
export function isFighting(): boolean {
  const { is_act = 0 } = GuildRelicModel.ins().relicMainInfo;
  return is_act > FIRST && is_act < LAST && is_act % 3 === 1;
}

/** The battles of a match that each side has won; nothing before the first. */
export function winsOf(rounds: readonly cclubleague.Round[]): [number, number] | undefined {
  const fought = rounds.filter(({ fid }) => fid);
  if (!fought.length) return undefined;
  const left = fought.filter(({ left_info }) => left_info?.is_suc).length;
  return [left, fought.length - left];
}
