import { call, feature } from '../../framework/event/features';
import { Vopen } from '../../framework/view/ViewMgr';
import { ArenaPreviewModel } from './ArenaPreviewModel';
import { eArenaPreviewType as Type } from './eArenaPreviewType';

/** The page of a contest with its bracket. */
const BRACKET = 1;
const SECOND_TAB = 2;

/** Knows where the announced events are found, and which icons show them. */
export class ArenaPreviewHelper {
  /** By the number of the icon. */
  static readonly iconId2TypeMap: Readonly<Record<number, number>> = {
    50: Type.KingFight, 80: Type.CHAMPION, 81: Type.KUAFU_CHAMPION, 82: Type.SKYPEAK, 83: Type.TopTeam, 84: Type.GuildRelicPeak,
  };

  /** Leads to an event. */
  static jump(type: number, isOpen = false): void {
    if (type === Type.CHAMPION || type === Type.KUAFU_CHAMPION) Vopen('ChampionMatchView', type, BRACKET);
    else if (type === Type.SKYPEAK) Vopen('SkyPeakMainView', SECOND_TAB);
    else if (type === Type.KingFight) call('KingFightHelp.jump');
    else if (type === Type.TopTeam) Vopen('TopTeamView', SECOND_TAB);
    else if (type === Type.GuildRelicPeak && isOpen) Vopen('GuildRelicRiseMainView');
    else if (type === Type.GuildRelicPeak) Vopen('GuildRelicMainView', [1]);
    else if (type === Type.StarKing && call('SKH.isStarKingOpen')) {
      Object.assign(feature<object>('StarKingModel') ?? {}, { isOpen: true });
      call('StarKingCtrl.sendMainUIMsg');
    }
  }

  /** Does that icon show now? */
  static checkOpen(iconId: number): boolean {
    const info = ArenaPreviewModel.ins().getPrevInfo(ArenaPreviewHelper.iconId2TypeMap[iconId] ?? 0);
    if (!info) return false;
    return info.isOpen ? info.leftTime > 0 : (info.untilShown ?? 1) <= 0;
  }
}
