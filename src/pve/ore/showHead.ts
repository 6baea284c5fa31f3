import type { BaseHeadView } from '../../ui/head/BaseHeadView';

const PLAYER = 1;
const OF_CONTEST = 5;

/** Somebody as all lists of the contest name him. */
interface Somebody {
  readonly uid: number;
  readonly server_id: number;
  readonly photo: string;
  readonly grade: number;
  readonly headframe: number;
}

/** Shows his head; a tap tells more of him. */
export function showHead(head: BaseHeadView, { uid, server_id, photo, grade, headframe }: Somebody): void {
  head.setPlayerInfo(photo, grade, headframe);
  head.setTouchHead(uid, PLAYER, server_id, OF_CONTEST);
}
