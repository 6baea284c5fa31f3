/*
 * Builds the sender part of a chat message, which is everything but its text, channel and time. A
 * uid that counts as made up is turned into a person and described from that, while another uid is
 * looked up in the world and described from the player's own state. Both paths fill the same
 * shape, so a caller need not know which kind it got.
 */
import type { sent } from '../../build/types/messages';
import { Random } from '../../src/engine/core/random';
import { tables } from '../data';
import { OWN_SERVER } from '../login/servers';
import { serverName } from '../people/guilds';
import type { Person } from '../people/Person';
import { isMadeUp, personOf } from '../people/people';
import type { Player } from '../Player';
import { numberOf } from '../role/role';
import type { World } from '../World';

type Speak = sent.chat.S2c_Speak;
/** All that a message tells of who speaks. */
type Speaker = Omit<Speak, 'chat_msg' | 'channel' | 'time'>;

const PLATFORM = 100;
const GUESSER = 3;

export function speakerOf(player: Player): Speaker {
  const { role, worn } = player.state, of = (key: string) => numberOf(player, key), uid = of('Uid');
  return {
    uid, account: `${uid}`, corp_id: PLATFORM, name: role.texts.Name ?? '', photo: of('Photo'), frame: of('HeadFrame'), grade: of('Grade'),
    sex: of('Sex'), vip: of('Vip'), vip_state: of('VipState'), title: of('Title'), title2: of('Title2'), priv_title: of('PrivilegeTitle'),
    server_id: OWN_SERVER, servername: serverName(OWN_SERVER), provincial_no: of('ProvincialNo'), city_no: of('CityNo'), bubble: worn.bubble,
    guness_grade: GUESSER,
  };
}

export function madeUpSpeaker({ uid, name, photo, headFrame: frame, grade, sex, vip, title, serverId: server_id }: Person): Speaker {
  // The generator starts from the uid, so that the same person keeps the same bubble from message
  // to message.
  const random = new Random(uid), bubbles = Object.keys(tables.BubbleData).map(Number);
  // About seven in ten get bubble 1, the rest one from the whole table. The last field stays
  // within 1 to 9: uid 20 gives 1 + 2 = 3.
  return {
    uid, account: `${uid}`, corp_id: PLATFORM, name, photo, frame, grade, sex, vip, vip_state: vip ? 1 : 0, title, server_id,
    servername: serverName(server_id), bubble: random.next() < 0.7 ? 1 : random.pick(bubbles)!, guness_grade: 1 + (uid % 9),
  };
}

/** Whoever has that number; nobody where there is no such player. */
export function anySpeaker(world: World, uid: number): Speaker | undefined {
  if (isMadeUp(uid)) return madeUpSpeaker(personOf(uid));
  const player = world.role(uid);
  return player && speakerOf(player);
}
