import { frames, guard, time } from '../../engine';
import { CtrlMgr } from '../event/CtrlMgr';
import { TimerMgr } from '../event/TimerMgr';
import { tellSetback } from './setback';
import { netHooks, SILENT } from './netHooks';
import { type Direction, GameSocket, type Request, SENT } from './GameSocket';
import { line } from './line';
import type { PacketReader } from './PacketReader';
import type { ProtoMap, Schema } from './schema';
import { type Closing, CONNECTING } from './Socket';

const ACCOUNT_CHECK = 10;
const CREATE_ROLE = 8;
const ENTER_ROLE = 26;
const GATEWAY_CHECK = 5;
const HEARTBEAT = 410;
/** All that may be said before the gateway has let the role in. */
const LOGIN = new Set([ACCOUNT_CHECK, CREATE_ROLE, ENTER_ROLE, GATEWAY_CHECK]);
/** How a battle begins or has ended, or that its end was seen: the server knows each battle, however often it hears of it. */
const REPEATABLE = new Set([102, 103, 546, 830, 1125, 1249, 1271, 1621, 1770, 1771]);
/** Pushes after which the server does not want to see this client again: entered elsewhere, shut down, banned. */
const FAREWELLS = new Set([504, 742, 1448]);

/** After so long without a word from the server it is asked for one; sooner while an answer is due. In milliseconds. */
const QUIET = 20000;
const QUIET_WITH_QUESTION = 5000;
/** Then it is given up. */
const PATIENCE = 15000;
/** Between the attempts to reach the server; after the last the player is asked. */
const DELAYS = [300, 1000, 2000, 4000, 8000, 10000, 10000, 10000];

const isSame = (earlier: unknown, later: unknown) => JSON.stringify(earlier) === JSON.stringify(later);

/** The game's one connection: to the login server, then to the gateway. It comes back by itself when it is lost. */
export class MainSocket extends GameSocket {
  /** There from `make` on. */
  static ins: MainSocket;

  /** From the loss of a connection until the game scene has taken up the new one, and lowers it. */
  isReconnect = false;
  /** Has a loss kept something from the server that the player did? The game scene tells him, and lowers it. */
  hasLostDeed = false;
  /** Has the gateway let the role in? */
  isIn = false;
  /** Are messages being counted? */
  $stating = false;
  private readonly stats = new Map<string, { times: number; bytes: number }>();
  private onOpen: (() => void) | null = null;
  /** Checks the account, at first and after each loss; null when the connection is not wanted. */
  private checkAccount: (() => void) | null = null;
  /** Has the login server known the account? */
  private isChecked = false;
  private isSpread = false;
  private isCovered = false;
  private attempts = 0;
  private nextAttempt = 0;
  private connectingSince = 0;
  /** Sent without an answer to come: they have arrived when the server speaks again. */
  private unheard: Request[] = [];

  /** Makes the connection of the client, and gives it to the controllers. */
  static make(schemas: Schema, protoMap: ProtoMap): MainSocket {
    this.ins?.resetNetWork();
    const socket = (this.ins = new MainSocket(schemas, protoMap));
    line.to = {
      get isAsking() {
        return socket.isAsking;
      },
      send: (id, body, reply, refused) => socket.sendMsg(id, body, reply, refused),
      listen: (id, handler, owner) => socket.listen(id, handler, owner),
      unlisten: (id) => socket.unlisten(id),
    };
    return socket;
  }

  constructor(schemas: Schema, protoMap: ProtoMap) {
    super(schemas, protoMap);
    // A close without a word from the other side was our own.
    const closed = (closing?: Closing) => closing && this.lost();
    this.setCallbacks(this.opened, closed, null, this.lost, (text) => console.debug(text), this);
    this.resendMsgFilter = (id) => !LOGIN.has(id) && id !== HEARTBEAT;
    this.duplicatedMsgFilter = (earlier, later) => earlier.id === later.id && isSame(earlier.body, later.body);
    // A server that still speaks, but not of this, has forgotten it.
    this.timeoutMsgFilter = (id) => LOGIN.has(id) || time.sinceStart() - this.lastReceiveTime < QUIET_WITH_QUESTION;
    this.onBeforeRespond = (_id, code) => {
      if (code) netHooks.refused(code);
      return code !== 0;
    };
    TimerMgr.ins().doTimer(1000, 0, this.watch, this);
  }

  /** Connects to the login server. `checkAccount` is called once it is there, and again after each loss. */
  login(checkAccount: () => void): void {
    this.resetNetWork();
    this.checkAccount = checkAccount;
    this.toLoginServer();
  }

  /** Goes on to the gateway that the login server has named. */
  connectGateway(host: string, port: number, callback: () => void): void {
    this.onOpen = callback;
    this.secure = netHooks.secure();
    this.connectingSince = time.sinceStart();
    this.keepRepeatable();
    this.connect(host, port);
  }

  /** What changes something is asked once until there is an answer: a second tap pays nothing. */
  override sendMsg(id: number, body?: object, reply?: Request['reply'], refused?: Request['refused']): void {
    const open = this.unresponsiveMsgs.findLast((earlier) => earlier.id === id);
    if (!this.protoMap[id]?.response && this.mayGo(id)) {
      this.unheard = [...this.stillUnheard(), { id, body, reply, refused, sentAt: time.sinceStart() }];
    }
    if (!open || !isSame(open.body, body) || LOGIN.has(id) || this.protoMap[id]!.asks) super.sendMsg(id, body, reply, refused);
  }

  /** Ends the connection, and does not seek it again. */
  override close(): void {
    this.checkAccount = null;
    this.isIn = false;
    frames.cancel(this.nextAttempt);
    super.close();
    this.cover(false);
  }

  /** Drops the connection and all that belongs to its account, but for the listeners. */
  resetNetWork(): void {
    this.close();
    this.dropReceived();
    this.msgQueueEnabled(false);
    this.isReconnect = this.isChecked = this.hasLostDeed = false;
    this.attempts = 0;
    this.unheard = [];
    this.flushUnresponsiveMsgs(false);
    this.flushResendMgs(false);
  }

  /** Back to the login from inside the game. */
  reLogin(noKitLogin = false): void {
    this.resetNetWork();
    this.unlisten();
    CtrlMgr.init(true);
    netHooks.showLogin(noKitLogin);
  }

  /** The account was entered elsewhere. */
  doRobline(): void {
    this.close();
    netHooks.robbed();
  }

  /** Who waits for an answer that was given up may ask again. */
  override onRequestTimeOut(): void {
    const { length } = this.unresponsiveMsgs;
    super.onRequestTimeOut();
    if (this.unresponsiveMsgs.length < length) tellSetback();
  }

  override msgQueueEnabled(on: boolean): void {
    this.isSpread = on;
    super.msgQueueEnabled(on);
  }

  /** Begins to count messages, or ends it and shows the counts in the console. */
  $statProtos(): void {
    this.$stating = !this.$stating;
    if (!this.$stating) console.table(Object.fromEntries(this.stats));
    this.stats.clear();
  }

  protected override mayGo(id: number): boolean {
    return super.mayGo(id) && (this.isIn || LOGIN.has(id));
  }

  /** The loss ends the spreading of frames over the ticks, but only until the connection is back. */
  protected override $onclosing(): void {
    const { isSpread } = this;
    super.$onclosing();
    this.isSpread = isSpread;
  }

  protected override answer(request: Request, code: number, packet: PacketReader): void {
    const { id } = request;
    if (code) tellSetback(id);
    if (!LOGIN.has(id)) return this.hand(request, code, packet);
    if (!code) this.passed(id);
    super.answer(request, code, packet);
    if (code && id !== CREATE_ROLE && this.isReconnect) this.reLogin();
    // No screen of the login lets the player go on from there.
    else if (code && (id === ENTER_ROLE || id === GATEWAY_CHECK)) this.ask();
    // Where the login does not go on by itself, the player must be able to.
    else if (this.state !== CONNECTING && !this.unresponsiveMsgs.some((next) => LOGIN.has(next.id))) this.cover(false);
  }

  /** Where the one who asked fails at the answer, nobody waits for what it should have brought. */
  private hand(request: Request, code: number, packet: PacketReader) {
    try {
      super.answer(request, code, packet);
    } catch (error) {
      tellSetback(request.id);
      throw error;
    }
  }

  protected override push(id: number, packet: PacketReader): void {
    if (FAREWELLS.has(id)) this.close();
    super.push(id, packet);
  }

  protected override trace(direction: Direction, id: number, length: number): void {
    super.trace(direction, id, length);
    if (!this.$stating) return;
    const name = `${direction === SENT ? 'sent' : 'received'} ${id}`;
    const { times, bytes } = this.stats.get(name) ?? { times: 0, bytes: 0 };
    this.stats.set(name, { times: times + 1, bytes: bytes + length });
  }

  private cover(isOn: boolean) {
    if (isOn === this.isCovered) return;
    this.isCovered = isOn;
    netHooks.reconnecting(isOn);
  }

  private toLoginServer() {
    const server = netHooks.loginServer();
    if (server) this.connectGateway(server.host, server.port, this.checkAccount!);
  }

  private opened() {
    this.lastReceiveTime = time.sinceStart();
    this.onOpen?.();
  }

  /** A step of the login succeeded. */
  private passed(id: number) {
    this.isChecked = true;
    if (id === CREATE_ROLE) this.isReconnect = false;
    if (id !== GATEWAY_CHECK) return;
    this.attempts = 0;
    this.isIn = true;
    this.msgQueueEnabled(this.isSpread);
    // After a loss the game scene does it, when it is ready.
    if (!this.isReconnect) this.flushResendMgs();
  }

  private lost() {
    tellSetback();
    this.$onclosing();
    this.isIn = false;
    this.keepRepeatable();
    if (!this.checkAccount) return;
    if (this.isChecked) this.isReconnect = true;
    this.cover(true);
    const delay = DELAYS[this.attempts++];
    if (delay !== undefined) {
      this.nextAttempt = frames.after(delay, this.toLoginServer, this);
      return;
    }
    this.ask();
  }

  /** Lets the player decide how it goes on. */
  private ask() {
    this.attempts = 0;
    this.cover(false);
    netHooks.unreachable(
      () => this.checkAccount && this.lost(),
      () => this.reLogin(),
    );
  }

  /** Of what was asked and not answered, only that is asked again which changes nothing the second time. The rest is given up. */
  private keepRepeatable() {
    const { resendMsgFilter, unresponsiveMsgs } = this, unheard = this.stillUnheard();
    const mayRepeat = (id: number) => !LOGIN.has(id) && (REPEATABLE.has(id) || !!this.protoMap[id]!.asks);
    this.resendMsgFilter = mayRepeat;
    this.flushUnresponsiveMsgs();
    this.resendMsgFilter = resendMsgFilter;
    this.resendMsgs.push(...unheard.filter(({ id }) => mayRepeat(id)));
    this.unheard = [];
    for (const { id, refused } of [...unresponsiveMsgs, ...unheard]) {
      if (mayRepeat(id) || LOGIN.has(id)) continue;
      this.hasLostDeed ||= !this.protoMap[id]!.aside;
      if (refused) guard(refused, undefined, SILENT);
    }
  }

  private stillUnheard() {
    return this.unheard.filter(({ sentAt }) => sentAt >= this.lastReceiveTime);
  }

  /** Every second: is the other side still there? */
  private watch() {
    const now = time.sinceStart();
    const unheard = this.unresponsiveMsgs.filter((request) => request.sentAt >= this.lastReceiveTime);
    // Only these are answered at once by a server that lives.
    const probe = unheard.find(({ id }) => id === HEARTBEAT || LOGIN.has(id));
    const since = this.state === CONNECTING ? this.connectingSince : probe?.sentAt;
    if (since !== undefined && now - since >= PATIENCE) {
      this.hangUp();
      this.lost();
      return;
    }
    this.onRequestTimeOut();
    const quiet = unheard.length ? QUIET_WITH_QUESTION : QUIET;
    if (this.isIn && since === undefined && now - this.lastReceiveTime > quiet) this.sendMsg(HEARTBEAT);
  }
}
