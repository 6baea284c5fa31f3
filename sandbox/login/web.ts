import { pages } from '../rules';
import type { World } from '../World';

const SERVER = { server_id: 1, name: '云海一服', zone_id: 1, zone_name: '群岛', server_status: 1 };
const ZONES = [{ zone_id: SERVER.zone_id, zone_name: SERVER.zone_name }];
export const VERSION = 1;

/** What a page must know before it can connect. */
export const launchData = (world: World, account: string, host: string) => ({
  user: account,
  pfid: 100,
  serverid: SERVER.server_id,
  serverName: SERVER.name,
  srvaddr: host,
  srvport: world.port,
  ssl: 0,
  appid: 1,
  regionNo: 0,
});

const isBanned = (world: World, account: string) =>
  account !== '' && world.player(account).state.access.bannedUntil > world.now;

function actorsOf(world: World, account: string) {
  const { numbers, texts } = world.player(account).state.role;
  return texts.Name ? [{ ...SERVER, available: 1, mergeid: 0, online: 1, level: numbers.Grade, actorname: texts.Name }] : [];
}

export default pages({
  'api/getQualificationInfo': () => '本服为体验服，仅供试玩',

  'mlogin/serverlist': ({ sdkaccount = '', access_token = '' }, world) => {
    const account = sdkaccount || access_token || 'dev';
    const isNew = !actorsOf(world, account).length;
    return {
      lastserver: { last_server: isNew ? [] : [SERVER], default_server: SERVER },
      server_zone_info: ZONES,
      // It is written right behind a server's number.
      params: `&account=${encodeURIComponent(account)}`,
      chid: 1,
      ...(isBanned(world, account) && { isBan: 1 }),
    };
  },

  'mlogin/getServerList': () => ({ serverlist: [SERVER] }),
  'mlogin/getServerZone': () => ({ server_zone_info: ZONES }),

  'mlogin/': ({ account = 'dev' }, world, host) => ({
    ...launchData(world, account, host),
    version: VERSION,
    server_status: SERVER.server_status,
    ...(isBanned(world, account) && { isBan: 1 }),
  }),

  'api/notice': () => [{ title: '欢迎来到云海', content: '群岛的风正好，扬帆吧！', ban: 0 }],
  'api/getActorList': ({ account = 'dev' }, world) => actorsOf(world, account),
  'api/getEnterIconConfig': () => ({}),
  'api/getGameConfig': () => ({ giftSwitch: 1 }),
});
