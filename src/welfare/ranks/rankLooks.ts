import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { showTimeLeft } from '../../framework/util/showTimeLeft';
import { TextFlow } from '../../framework/util/TextFlowMaker';
import { Span } from '../../framework/util/timeStyles';
import { GameSceneModel } from '../../role/GameSceneModel';
import { ActivityStatus, LimitActivateModel } from '../limited/LimitActivateModel';

/** What each kind of ranking is called, and how it looks. */
export const rankLooks = [
  {
    name: '高级召唤榜', about: '每一次高级召唤都计入榜单，\n三天后见分晓。',
    icon: 'summon', ground: 'img_zhaohuan_gaojibg_jpg', banner: 'ui2/welfare/rank_summon.jpg',
  },
  {
    name: '心愿召唤榜', about: '在星愿池许下的心愿，都会写在榜上。',
    icon: 'magic', ground: 'img_zhaohuan_xinyuanbg_jpg', banner: 'ui2/welfare/rank_wish.jpg',
  },
  {
    name: '命运之殿榜', about: '命运之殿登得越高，名字就写得越高。',
    icon: 'tower', ground: 'ing_mingyunzhidian_beijing1_jpg', banner: 'ui2/welfare/rank_tower.jpg',
  },
] as const;

interface TimeWords {
  announced: string;
  running: string;
}

/** On a tab or a button. */
export const shortWords = (): TimeWords => ({ announced: Lang.TOWER_LIMIT_ACTIVE_FORESHOW, running: '{0}' });

/** When the activity of that type begins or ends next, by the server's clock; 0 when it is settled. */
function nextTurn(type: number): number {
  const { status, start_time = 0, end_time = 0 } = LimitActivateModel.ins().getLimitActiveInfo(type) ?? {};
  return status === ActivityStatus.ANNOUNCED ? start_time : status === ActivityStatus.RUNNING ? end_time : 0;
}

/** Seconds until then; below 0 when the server has not told yet how it goes on. */
export function leftUntilTurn(type: number): number {
  const at = nextTurn(type);
  return at && at - GameSceneModel.ins().serverTime;
}

/** Counts down to the next turn of an activity, and says so when it is settled. */
export function showRankTime(label: Label, type: number, { announced, running }: TimeWords, over?: () => void): void {
  const isAnnounced = LimitActivateModel.ins().getLimitActiveInfo(type)?.status === ActivityStatus.ANNOUNCED;
  const saySettled = () => void (label.runs = TextFlow(Lang.LIMITRANKLABEL27_TIME));
  const done = () => {
    saySettled();
    over?.();
  };
  showTimeLeft(label, nextTurn(type), { words: isAnnounced ? announced : running, style: Span.TWO_UNITS, done });
  if (leftUntilTurn(type) <= 0) saySettled();
}
