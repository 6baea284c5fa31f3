import type { Label } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { CommonUtils } from '../../framework/util/CommonUtils';
import { RoleHelper } from '../../role/RoleHelper';
import { CmnRankHelper, type RankSource } from '../rank/CmnRankHelper';
import type { BaseHeadView } from './BaseHeadView';

/** The parts that show a player; a skin may leave some out. */
interface PlayerParts {
  comHead?: BaseHeadView;
  labName?: Label;
  labPower?: Label;
}

/** Shows a player in the parts of a row or a window, whatever the server calls his fields; a tap on his head tells more. */
export function showPlayer({ comHead, labName, labPower }: PlayerParts, player: RankSource | null | undefined): void {
  const { uid, name, serName, serId, head, headFrame, grade, fight, fightType, serType } = CmnRankHelper.getPlayer(player ?? {});
  comHead?.setPlayerInfo(head, grade, headFrame);
  comHead?.setTouchHead(uid, fightType, serId, serType);
  if (labName) labName.text = player ? RoleHelper.serAndName(serName || serId || undefined, name) : Lang.RANK_VACANT;
  if (labPower) labPower.text = player ? Lang.SCORE + CommonUtils.transNum(fight) : '';
}
