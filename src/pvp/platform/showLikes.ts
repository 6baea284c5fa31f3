import type { platform_league } from '../../../build/types/messages';
import { RedPointModel } from '../../role/RedPointModel';
import { RoleModel } from '../../role/RoleModel';
import type { LikeButton } from '../../ui/kit/LikeButton';
import { AbattoirModel } from './AbattoirModel';

/** Likes that wait to be given, by the list that is loaded. */
const REDS = [40503, 40504];

/** The likes of somebody in the list that is loaded. Nobody likes himself. */
export function showLikes(button: LikeButton, { like_cnt: count, like_state, uid }: platform_league.Rank): void {
  const { leftLikeCnt, rankSelIdx } = AbattoirModel.ins(), isLiked = !!like_state;
  button.visible = !RoleModel.checkSelfUid(uid);
  button.show({ count, isLiked, mayLike: !isLiked && leftLikeCnt > 0, isRed: RedPointModel.ins().getServerRP(REDS[rankSelIdx] ?? 0) });
}
