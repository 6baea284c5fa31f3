/*
 * Takes in the short messages that players let fly and gives them out in pages, separately for
 * each kind. `publish` and `get` each make a handler for one kind, and they meet in the `bullets`
 * that the whole world shares. Invented cheers fill the pages up behind the real messages and are
 * never stored.
 */
import type { sent } from '../../build/types/messages';
import { StringUtils } from '../../src/framework/util/StringUtils';
import { ChatConst } from '../../src/social/chat/ChatConst';
import { some } from '../people/people';
import type { Player } from '../Player';
import { isLooking } from '../pvp/peak/guess';
import { refuse } from '../Refusal';
import { handlers } from '../rules';
import { shared } from '../slice';

type Bullet = sent.bulletchat.Bullet;

declare module '../slice' {
  interface Shared {
    /** What players have let fly, by kind. */
    bullets: Record<number, { uid: number; msg: string }[]>;
  }
}

export const bullets = shared('bullets', () => ({}));

const PAGE = 10;
const PAGES = 3;
const KEEPS = 100;
const OVER_BATTLES = 1;
/** In this kind a name stands before the words. */
const NAMED = 4;
const CHEERS = ['太精彩了！', '左边加油！', '右边必胜！', '这一击漂亮', '悬了悬了', '666', '稳住，能赢', '治疗来得真及时', '再来一局！', '大佬带带我'];

/** The words of somebody made up. */
const cheer = (kind: number, i: number): Bullet => {
  // Steps of 3 through ten cheers meet each one before any comes again: kind 1 begins with places
  // 1, 4, 7, 0.
  const [person] = some(1, 100 * kind + i), msg = CHEERS[(i * 3 + kind) % CHEERS.length]!;
  return { msg: kind === NAMED ? `${person!.name}：${msg}` : msg, is_self: 0 };
};

/** Over the battles of the peak championship all see it who watch, and somebody answers. */
function sayToWatchers(player: Player, msg: string) {
  const uid = player.state.role.numbers.Uid!, [other] = some(1, uid + player.world.now), watchers = player.world.online().filter(isLooking);
  const mlist = [{ msg, uid }, { msg: CHEERS[player.world.now % CHEERS.length]!, uid: other!.uid }];
  // The set keeps a speaker who is also watching from getting the messages twice.
  for (const one of new Set([player, ...watchers])) one.push(2797, { mlist });
}

const publish = (kind: number) => (player: Player, { msg }: { msg: string }) => {
  if (!msg.trim()) refuse(7001);
  if (StringUtils.getStringLength(msg) > ChatConst.MAX_MESSAGE_LENGTH) refuse(7002);
  // The name is added after the length was checked, so it does not count towards the limit, and it
  // is stored as part of the message.
  const { state: { role }, world: { state: { bullets } } } = player, whole = kind === NAMED ? `${role.texts.Name}：${msg}` : msg;
  bullets[kind] = [...(bullets[kind] ?? []), { uid: role.numbers.Uid!, msg: whole }].slice(-KEEPS);
  if (kind === OVER_BATTLES) sayToWatchers(player, whole);
  return { bullet: { msg: whole, is_self: 1 } };
};

/** Those of players come first. */
const get = (kind: number) => ({ state: { role }, world }: Player, { no }: { no: number }) => {
  // Newest first. `toReversed` makes a copy, so the stored order, on which `slice(-KEEPS)` relies,
  // stays as it is.
  const own = role.numbers.Uid, real = (world.state.bullets[kind] ?? []).toReversed().map(
    ({ uid, msg }): Bullet => ({ msg, is_self: uid === own ? 1 : 0 }),
  );
  // Pages count from 0, and a negative one is read as 0. With 5 real messages there are 35 in all:
  // page 3 holds the last 5, and page 4 is empty.
  const all = [...real, ...Array.from({ length: PAGE * PAGES }, (_, i) => cheer(kind, i))], from = Math.max(0, no) * PAGE;
  return { bullets: all.slice(from, from + PAGE) };
};

export default handlers({
  708: publish(1), 709: publish(2), 848: publish(3), 989: publish(NAMED),
  710: get(1), 711: get(2), 849: get(3), 990: get(NAMED),
});
