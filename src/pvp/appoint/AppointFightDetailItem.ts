/*
 * Shows a match of the hall with a like button for each player and the rate between their likes. A
 * tap only sends the like with the uid of the chosen side; the row changes when showPublic runs
 * again and reads the counts and like_uid from the match.
 */
import type { Parts } from '../../engine';
import type { LikeButton } from '../../ui/kit/LikeButton';
import { AppointFightCtrl } from './AppointFightCtrl';
import { AppointFightResultBase } from './AppointFightResultBase';
import { resultSkin } from './resultSkin';
import type { SupportRateCom } from './SupportRateCom';

const A_PLAYER = 1;

const skin = {
  ...resultSkin,
  self: { is: 'Self', percentWidth: 100, height: 346 },
  rate: { is: 'SupportRateCom', left: 142, right: 142, top: 282 },
  btnLeft: { is: 'LikeButton', left: 14, top: 280 },
  btnRight: { is: 'LikeButton', right: 14, top: 280 },
} satisfies Parts;

/** A match in the hall. The player can like one of the two, once. */
export class AppointFightDetailItem extends AppointFightResultBase {
  static override skin: object = skin;

  protected override addEvents(): void {
    super.addEvents();
    const like = (side: 'r_role' | 't_role') => {
      // Read at the moment of the tap, because a row can be given another match after the
      // listeners were added.
      const { index_id, [side]: { uid } } = this.data;
      AppointFightCtrl.ins().sendLike(A_PLAYER, index_id, '', uid);
    };
    this.addTouchEvent(this.part<LikeButton>('btnLeft')!, () => like('r_role'));
    this.addTouchEvent(this.part<LikeButton>('btnRight')!, () => like('t_role'));
  }

  protected override showPublic(): void {
    const { r_role, t_role, OtherHall: { r_like_cnt, l_like_cnt, like_uid } } = this.data;
    const show = (name: string, count: number, uid: number) => {
      const button = this.part<LikeButton>(name)!;
      button.show({ count, isLiked: like_uid === uid, mayLike: true });
      // One like locks both buttons: if like_uid is 7 and the players are 7 and 9, neither can be
      // touched, though only the first shows as liked. While like_uid fits neither player, both
      // can be.
      button.touchable = like_uid !== r_role.uid && like_uid !== t_role.uid;
    };
    super.showPublic();
    show('btnLeft', r_like_cnt, r_role.uid);
    show('btnRight', l_like_cnt, t_role.uid);
    this.part<SupportRateCom>('rate')!.data = { left: r_like_cnt, right: l_like_cnt };
  }
}
