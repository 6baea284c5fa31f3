import { DAY, HOUR } from '../../src/framework/util/seconds';
import { orderPhase } from '../activity/calendar';
import { orderEvent } from '../activity/theme';
import { give } from '../bag/bag';
import { showRewards } from '../bag/rewards';
import { orderOdds } from '../battle/odds';
import { orderFight } from '../battle/orders';
import { heal } from '../battle/wounds';
import { standBeside } from '../guild/adventure/season';
import { some } from '../people/people';
import type { Player } from '../Player';
import { tellFunctions } from '../main/functions';
import { countDown } from '../main/icons';
import { hireNow } from '../pve/mercenary';
import { putOn, tellBoard } from '../pve/relic/board';
import { tellEvent } from '../pve/relic/fights';
import { endSoon, reach } from '../pve/skycrack/orders';
import { standBefore } from '../pve/stellar/fights';
import { orderPlace } from '../pvp/cloudtop/ladder';
import { setNumber } from '../role/role';
import { handlers } from '../rules';
import { charge } from '../shop/orders';
import { orderChat } from '../social/chat';
import { endOffers } from '../welfare/offers';

const commands: Record<string, (player: Player, ...words: string[]) => string | void> = {
  /** "set Cash 500", and any other number of the role. */
  set(player, name = '', value = '0') {
    if (!Number.isFinite(Number(value))) return `${value} 不是数字`;
    setNumber(player, name, Number(value));
    // A level may open some.
    tellFunctions(player);
  },
  /** "give 10001 5" */
  give: (player, item = '', amount = '1') => give(player, Number(item), Number(amount)),
  /** "reward 17 item 5 10001", "reward 1 exp 500": gives that, and shows it in the way that the client knows by the first number. */
  reward: (player, way, tagtype = '', count = '1', no = '0') =>
    showRewards(player, [{ tagtype, count: Number(count), no: Number(no) }], Number(way)),
  /** A purchase that nobody pays. */
  charge: (player, id) => (charge(player, Number(id)) ? undefined : `没有商品 ${id}`),
  /** "icon 4 3600": that icon of the main screen counts down. */
  icon: (player, id, seconds = '0') => countDown(player, Number(id), Number(seconds)),
  /** "floor 19": the player stands before that floor of the stellar tower. */
  floor: (player, floor = '1') => standBefore(player, Number(floor)),
  /** "survey https://example.com": the players are asked for their opinion there; without an address no more. */
  survey: (player, url = '') => player.push(905, { url, is_open: url ? 1 : 0 }),
  /** "launch isAuditing 1": so say the launch data of the account from its next page on; without a value no more. */
  launch({ state: { launch } }, key = '', ...value) {
    if (!value.length) return void delete launch[key];
    try {
      launch[key] = JSON.parse(value.join(' '));
    } catch {
      return `${value.join(' ')} 不是 JSON`;
    }
  },
  /** "follow 1": followers of the game get a gift; 0 takes it away. "platform 1" does the same for what the platform offers. */
  follow: (player, openType = '1') => player.push(2440, { openType: Number(openType) }),
  platform: (player, openType = '1') => player.push(2441, { openType: Number(openType), urlData: [] }),
  /** "preview 1005 1003": announces these functions. */
  preview: (player, ...ids) => player.push(2009, { acts: ids.map(Number) }),
  /** "news 仙市开张": runs through the strip above all windows; with a number behind it, where `ChatSysData` says. */
  news: (player, msg = '', no = '1') => player.push(2, { type: 1, msg, sys_no: Number(no) }),
  /** "chat shut 5": nobody speaks in that channel; "chat face 27" brings a face. See there for more. */
  chat: (player, ...words) => orderChat(player, words),
  /** "day +1", "hour +3", "week" */
  day: (player, count = '1') => player.world.turnOn(Number(count) * DAY),
  hour: (player, count = '1') => player.world.turnOn(Number(count) * HOUR),
  week: (player) => player.world.turnOn(7 * DAY),
  /** "clock 23:59:50": the next such moment in China. */
  clock({ world }, at = '') {
    const [, hour, minute, second] = /^(\d+):(\d+)(?::(\d+))?$/.exec(at)?.map(Number) ?? [];
    if (hour === undefined || minute === undefined) return `${at} 不是时间`;
    const left = (hour - 8) * HOUR + minute * 60 + (second || 0) - (world.now % DAY);
    world.turnOn(((left - 1 + 2 * DAY) % DAY) + 1);
  },
  /**
   * "event day 5": the clock goes on to that day of the theme event. "event end" ends it, "event next" begins the next one, "event odd"
   * adds a tab that no client knows; "event next 2" does so with the event of the first weeks, 3 with that of guests.
   */
  event: orderEvent,
  /** "phase ranks tower": that phase of an event begins; "phase ranks end": the one that runs ends in ten seconds. So "phase bounty start". */
  phase: ({ world }, event, what) => orderPhase(world, event, what),
  /** "offer end": all that is offered to the player for a while ends in ten seconds. */
  offer: (player, what) => (what === 'end' ? endOffers(player) : `没有 ${what}`),
  /** "feast 24": for so many hours the city can be decorated. */
  feast: (player, hours = '24') => player.push(2658, { state: 1, leftTime: Number(hours) * HOUR }),
  /** "refuse 48": the next such question is refused. */
  refuse: ({ visit }, id) => void visit?.troubles.set(Number(id), 'no'),
  /** "late 3000 48": its next answer comes so much later. */
  late: ({ visit }, ms, id) => void visit?.troubles.set(Number(id), Number(ms)),
  /**
   * "fight 3": what that mode would do. Who stands there: boss, weak, strong. How it comes where the server fights: late,
   * broken, whole. Besides: watch (the server fights it), teams 3, queue, match, tower, others (the player is not in it).
   */
  fight: (player, type, ...words) => orderFight(player, Number(type), words),
  /** Somebody asks for a friendly fight. */
  duel(player) {
    for (const { uid, name } of some(1, 5)) player.push(1178, { uid, name });
  },
  /** "odds weak": from now on who stands against the player falls at a blow; "odds strong": nobody beats him; "odds": all is as usual. */
  odds: orderOdds,
  /** "relic 25": the hero stands on that cell of his board, counted from 1. With "free" behind it nothing waits there. */
  relic(player, place = '1', state = '') {
    putOn(player, Number(place), state === 'free');
    tellBoard(player);
    tellEvent(player);
  },
  /** "island 4": on the island of his guild the player's party stands beside the first one of that type. */
  island: (player, type = '1') => standBeside(player, Number(type)),
  /** "hire": all owners agree to what the player has applied for. "hire 1003": that hero comes without having been asked. */
  hire: (player, heroNo = '0') => hireNow(player, Number(heroNo)),
  /** "crack 3": the player has come to that layer of the sky crack. */
  crack: (player, layer = '1') => reach(player, Number(layer)),
  /** "period end": its period ends in a few seconds. */
  period: (player, what) => (what === 'end' ? endSoon(player) : `没有 ${what}`),
  /** "cloudtop 70": the player gets that place in the cloud top; with 0 he has none. */
  cloudtop: (player, place = '1') => orderPlace(player, Number(place)),
  /** "heal maze": nobody is wounded there any more; nowhere without a word. */
  heal: (player, run) => heal(player, run),
  /** The server offers to leave out all lessons. */
  guide: (player) => player.push(2664, {}),
  /** The line breaks. */
  lose: ({ visit }) => visit?.leave(),
  /** "end 714 2": what ends or limits the session, by its number. */
  end(player, id = '742', type = '1') {
    if (id === '714') player.push(714, { type: Number(type) });
    else if (id === '1448') player.push(1448, { left_time: player.world.now + 3600 });
    else player.push(742, { place_holder: 1 });
  },
};

export default handlers({
  /** What a developer types into the console of the client. */
  3101: (player, { text }) => {
    const [name = '', ...words] = text.trim().split(/\s+/);
    if (!Object.hasOwn(commands, name)) return { text: `没有指令 ${name}` };
    return { text: commands[name]!(player, ...words) || 'OK' };
  },
});
