import { createHash, randomBytes } from 'node:crypto';
import { refuse } from '../Refusal';
import { takeName } from '../role/names';
import { OWN_HEADS } from '../role/role';
import { greetings } from '../rules';
import { shared, slice } from '../slice';
import type { Visit } from '../Visit';
import { OWN_SERVER, serverOf } from './servers';

declare module '../slice' {
  interface State {
    access: { bannedUntil: number };
  }
  interface Shared {
    lastUid: { uid: number };
    /** Whose role it is, by its number. */
    accounts: Record<number, string>;
    /** By account: what shows the gateway that the login server sent it. Each is good once. */
    tickets: Record<string, { uid: number; secret: string; until: number }>;
  }
}

export const access = slice('access', () => ({ bannedUntil: 0 }), { banned: () => ({ bannedUntil: 4102444800 }) });
/** Numbers of roles need more than 32 bits, as they do where there are many servers. */
export const lastUid = shared('lastUid', () => ({ uid: 7_000_100_000 }));
export const accounts = shared('accounts', () => ({}));
export const tickets = shared('tickets', () => ({}));

/** Known to the clients that belong to this server. */
export const CHECK_WORD = 'isles';

const TICKET_TIME = 60;

function playerOf(visit: Visit) {
  return visit.account ? visit.world.player(visit.account) : refuse(105);
}

function newUid({ world: { state }, account }: Visit) {
  const uid = ++state.lastUid.uid;
  state.accounts[uid] = account;
  return uid;
}

function rolesOf(visit: Visit) {
  const { numbers, texts } = playerOf(visit).state.role;
  if (!texts.Name) return { pinfos: [] };
  // A prepared account has a role that nobody has created.
  if (!numbers.Uid) {
    numbers.Uid = newUid(visit);
    visit.world.state.names[texts.Name] ??= numbers.Uid;
  }
  const { Uid: uid, Grade: grade = 1, Sex: sex = 0, Birthday: birthday } = numbers;
  return { pinfos: [{ uid, name: texts.Name, grade, sex, birthday }] };
}

/** Minors play from 20 to 21 o'clock on Fridays, Saturdays and Sundays. */
function isMinorsHour({ now }: Visit['world']) {
  const date = new Date((now + 8 * 3600) * 1000);
  return [5, 6, 0].includes(date.getUTCDay()) && date.getUTCHours() === 20;
}

export default greetings({
  /** The account check. */
  10: (visit, { acct, adult, age, extend, sign }) => {
    const { world } = visit;
    if (!acct || acct.length > 64 || extend !== CHECK_WORD || sign !== CHECK_WORD) refuse(105);
    if (adult && age < 18 && !isMinorsHour(world)) refuse(984);
    visit.account = acct;
    if (playerOf(visit).state.access.bannedUntil > world.now) {
      visit.account = '';
      refuse(106);
    }
    return rolesOf(visit);
  },

  /** A new role. */
  8: (visit, { name, sex }) => {
    const { world } = visit;
    const { numbers, texts } = playerOf(visit).state.role;
    if (texts.Name) refuse(101);
    const uid = newUid(visit);
    takeName(world, uid, name);
    const own = sex ? 1 : 0;
    Object.assign(numbers, { Uid: uid, Sex: own, Photo: OWN_HEADS[own], Birthday: world.now });
    texts.Name = name;
    return rolesOf(visit);
  },

  /** The role is sent to the gateway. */
  26: (visit, { uid }) => {
    const { world, account, line } = visit;
    if (!uid || playerOf(visit).state.role.numbers.Uid !== uid) refuse(104);
    const secret = randomBytes(16).toString('hex');
    world.state.tickets[account] = { uid, secret, until: world.now + TICKET_TIME };
    return { ip: line.host, port: world.port, sport: world.port, secret };
  },

  /** At the gateway. */
  5: (visit, { acct, sign }) => {
    const { world } = visit;
    const ticket = Object.hasOwn(world.state.tickets, acct) ? world.state.tickets[acct] : undefined;
    if (!ticket || ticket.until < world.now || sign.toLowerCase() !== signOf(acct, ticket)) refuse(105);
    delete world.state.tickets[acct];
    visit.account = acct;
    world.enter(visit);
    return { server_name: serverOf(OWN_SERVER).name, login_day: world.player(acct).state.online.days };
  },
});

const signOf = (acct: string, { uid, secret }: { uid: number; secret: string }) =>
  createHash('md5').update(`acct=${acct}&uid=${uid}&secret=${secret}`).digest('hex');
