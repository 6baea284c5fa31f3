/*
 * Renames the fields of a friend's record for the chat window; a `server_id` of 0 or none makes
 * `isCross` false.
 */
import { Vopen } from '../../framework/view/ViewMgr';
import type { Friend } from './FriendModel';

const PRIVATE = 3;

/** Opens the conversation with a friend. */
export function chatWith({ uid, name, photo, grade, headframe, sex, server_id, srvname = '' }: Friend): void {
  const PlayerInfo = {
    Uid: uid, Name: name, Photo: photo, Grade: grade, Frame: headframe, Sex: sex, TalkUid: null, isCross: !!server_id, serName: srvname,
  };
  Vopen('ChatView', PRIVATE, { PlayerInfo });
}
