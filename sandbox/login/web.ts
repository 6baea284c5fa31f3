/*
 * Answers what a client asks over the web before it connects: server lists, launch data, notices
 * and a few fixed settings. Handlers are keyed by address and get the query first, then the world
 * and the host. Bans, roles and launch extras are read from the player's state and nothing here
 * assigns to it, so the pages need no order among themselves. The check word handed out in the
 * launch data is the one that the account check in door.ts compares.
 */
import { pages } from '../rules';
import { slice } from '../slice';
import type { World } from '../World';
import { CHECK_WORD } from './door';
import { serverOf, SERVERS, ZONES } from './servers';

declare module '../slice' {
  interface State {
    /** What a developer has the launch data say, besides what they always do. */
    launch: Record<string, unknown>;
  }
}

/**
 * Empty at first. launchData spreads it last, so a key set here replaces the usual one: { age: 30
 * } wins over the age 15 of a minor's account.
 */
export const launch = slice('launch', () => ({}));

export const VERSION = 1;

/** An account called "minor" is that of a child, and one called "old" has an app that was not updated. */
export const isCalled = (account: string, name: string) => account.replace(/\d+$/, '') === name;

/** What a page must know before it can connect. */
export const launchData = (world: World, account: string, host: string, server = SERVERS[0]!) => ({
  user: account,
  pfid: 100,
  serverid: server.server_id,
  serverName: server.name,
  srvaddr: host,
  srvport: world.port,
  ssl: 0,
  checkWord: CHECK_WORD,
  appid: 1,
  regionNo: 0,
  ...(isCalled(account, 'minor') && { fcmMode: 1, age: 15 }),
  ...world.player(account).state.launch,
});

/**
 * A ban ends by itself, as bannedUntil is compared with the world's clock in seconds; the starting
 * value 0 is long past. The empty account counts as not banned without a look at its state.
 */
const isBanned = (world: World, account: string) =>
  account !== '' && world.player(account).state.access.bannedUntil > world.now;

/**
 * A role exists once it has a name, so this gives one entry or none. The spread copies the
 * server's record, which leaves SERVERS unchanged.
 */
function actorsOf(world: World, account: string) {
  const { texts } = world.player(account).state.role;
  return texts.Name ? [{ ...SERVERS[0]!, available: 1, mergeid: 0, online: 1 }] : [];
}

export default pages({
  'api/getQualificationInfo': () => '本服为体验服，仅供试玩',

  'mlogin/serverlist': ({ sdkaccount = '', access_token = '' }, world) => {
    // With || an empty sdkaccount also falls through to access_token, and an empty token to 'dev';
    // the defaults above catch just the absent ones.
    const account = sdkaccount || access_token || 'dev';
    const isNew = !actorsOf(world, account).length;
    return {
      lastserver: { last_server: isNew ? [] : [SERVERS[0]], default_server: SERVERS[0] },
      server_zone_info: ZONES,
      // It is written right behind a server's number.
      params: `&account=${encodeURIComponent(account)}`,
      chid: 1,
      ...(isBanned(world, account) && { isBan: 1 }),
    };
  },

  'mlogin/report': () => 'ok',
  'mlogin/getServerList': ({ zone_id }) => ({ serverlist: SERVERS.filter((server) => server.zone_id === Number(zone_id)) }),
  'mlogin/getServerZone': () => ({ server_zone_info: ZONES }),

  'mlogin/': ({ account = 'dev', serverId = '' }, world, host) => {
    // Without a serverId this is the first server: Number('') is 0, which no server has, and
    // serverOf then falls back.
    const server = serverOf(serverId);
    return {
      ...launchData(world, account, host, server),
      version: VERSION,
      server_status: server.server_status,
      ...(isBanned(world, account) && { isBan: 1 }),
    };
  },

  'api/notice': () => [
    {
      title: '扬帆起航',
      content: '欢迎来到|C=0xA85A00&T=云海群岛|！\n\n群岛的风正好，浮空的灯火已经点亮。招募同伴，登上飞舟，去看云海尽头的那座岛吧。',
      ban: 0,
    },
    { title: '开服活动', content: '登岛头八日天天有礼，第一天便有丹心药师同行。\n各项纪录的领先者，都会列名|C=0x8A3CC0&T=群英殿|。', ban: 0 },
  ],
  'api/getActorList': ({ account = 'dev' }, world) => actorsOf(world, account),
  /** Nothing of this changes what an ordinary player is shown. */
  'api/getEnterIconConfig': () => ({
    enterCnf: { roleGrade: [0, 0], totalOnlineTime: [], totalPayAmount: [] },
    hexieCdt: { isAnd: 0, roleGrade: [], payMoney: [], openDay: [], onlineTime: [] },
    videoGameEnterCnf: { grade: 9999 },
    videoGameListCnf: [],
    keFuConf: { grade: [9999, 9999], diamond: [0, 0] },
    sqSvipCnf: {},
    fbCnf: {},
    casualGameConf: [],
    singleRebateCnf: [],
  }),
  'api/getGameConfig': () => ({ giftSwitch: { isHide: 0 } }),
});
