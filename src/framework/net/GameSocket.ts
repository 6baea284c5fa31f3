import { frames, guard, time, trouble } from '../../engine';
import { CRC } from './CRC';
import type { MessageType } from './MessageType';
import { MessageTypes } from './MessageTypes';
import { PacketReader } from './PacketReader';
import { PacketWriter } from './PacketWriter';
import type { ProtoMap, Schema } from './schema';
import { Socket } from './Socket';

/** Until so long after its beginning a frame takes messages that wait, in milliseconds. */
const BUDGET = 10;
const HEAD = 8;
/** The code of a question that was given up. */
const NO_ANSWER = 1;
/** Of `traceProtos`. */
export const RECEIVED = 1;
export const SENT = 2;

export type Direction = typeof RECEIVED | typeof SENT;
type Listener = { listener: (body: any) => void; thisObj: object };

/** A question, on its way or waiting for the connection. */
export interface Request {
  readonly id: number;
  readonly body: object | undefined;
  readonly reply: ((body: any) => void) | undefined;
  /** Gets the code of a failure, also when no answer will come, and handles it. */
  readonly refused: ((code: number) => void) | undefined;
  sentAt: number;
}

/** Nobody waits for its answer. */
const isSilent = (request: Request) => !request.reply && !request.refused;

/** Speaks in numbered messages: finds the question to each answer and the listener of each push. */
export class GameSocket extends Socket {
  readonly timeoutInterval = 15000;
  readonly listeners = new Map<number, Listener>();
  /** Sent and not answered yet, oldest first. */
  unresponsiveMsgs: Request[] = [];
  /** Waiting for the connection. */
  resendMsgs: Request[] = [];
  seqIndex = 0;

  /** Before a question goes out. It must not send anything itself. */
  onBeforeSend: ((id: number) => void) | null = null;
  /** Sees the code of every answer, and 1 when none came; true keeps it from the one who asked. */
  onBeforeRespond: ((id: number, code: number) => boolean | void) | null = null;
  /** May it wait for the connection, and be sent again? */
  resendMsgFilter: ((id: number) => boolean) | null = null;
  duplicatedMsgFilter: ((earlier: Request, later: Request) => boolean) | null = null;
  /** Is it given up when no answer comes? */
  timeoutMsgFilter: ((id: number) => boolean) | null = null;

  private readonly types: MessageTypes;
  private receivedMsgs: PacketReader[] = [];
  private isQueueing = false;
  private traced = 0;
  private traceFilter: ((direction: Direction, id: number, length: number) => boolean) | undefined;

  constructor(
    protoDesc: Schema,
    readonly protoMap: ProtoMap,
    private readonly clientPacket = new PacketWriter(),
  ) {
    super();
    this.types = new MessageTypes(protoDesc);
  }

  /** Does anybody wait for an answer? */
  get isAsking(): boolean {
    return [...this.unresponsiveMsgs, ...this.resendMsgs].some((request) => !isSilent(request));
  }

  /** Each push has one listener. */
  listen(id: number, listener: (body: any) => void, thisObj: object): void {
    this.listeners.set(id, { listener, thisObj });
  }

  /** Without a number: all of them. */
  unlisten(id?: number): void {
    if (id === undefined) this.listeners.clear();
    else this.listeners.delete(id);
  }

  /** Asks, or keeps the question until there is a connection. A failure goes to `refused` or to `onBeforeRespond`. */
  sendMsg(id: number, body?: object, reply?: Request['reply'], refused?: Request['refused']): void {
    const request: Request = { id, body, reply, refused, sentAt: time.sinceStart() };
    if (!this.mayGo(id)) {
      if (this.resendMsgFilter && !this.resendMsgFilter(id)) return;
      if (!this.isKnown(request, this.resendMsgs)) this.resendMsgs.push(request);
      return;
    }
    const packet = this.$encodeMsg(id, body);
    if (this.protoMap[id]!.response) {
      this.unresponsiveMsgs.push(request);
      if (!isSilent(request)) this.onBeforeSend?.(id);
    }
    this.trace(SENT, id, packet.position);
    this.send(packet);
  }

  /** Takes the oldest open question of that number. */
  respondMsg(id: number): Request | undefined {
    const at = this.unresponsiveMsgs.findIndex((request) => request.id === id);
    return at < 0 ? undefined : this.unresponsiveMsgs.splice(at, 1)[0];
  }

  /** Gives up what has waited too long; to be called now and then. */
  onRequestTimeOut(): void {
    // The answer may be among them.
    if (this.receivedMsgs.length) return;
    const late = time.sinceStart() - this.timeoutInterval;
    for (const request of [...this.unresponsiveMsgs]) {
      if (request.sentAt > late) return;
      if (!this.timeoutMsgFilter?.(request.id)) continue;
      // Taken first: it may be asked anew at once.
      this.unresponsiveMsgs = this.unresponsiveMsgs.filter((other) => other !== request);
      if (request.refused) guard(request.refused, undefined, NO_ANSWER);
      else if (request.reply) this.onBeforeRespond?.(request.id, NO_ANSWER);
    }
  }

  /** No answer will come any more. What may be sent again waits for the connection from now on. */
  flushUnresponsiveMsgs(resend = true): void {
    const requests = this.unresponsiveMsgs;
    this.unresponsiveMsgs = [];
    if (!resend) return;
    const kept: Request[] = [];
    for (const request of requests) {
      if (isSilent(request) || (this.resendMsgFilter && !this.resendMsgFilter(request.id))) continue;
      if (!this.isKnown(request, kept)) kept.push(request);
    }
    this.resendMsgs.push(...kept);
  }

  /** Sends what waited for the connection, or forgets it. */
  flushResendMgs(send = true): void {
    const requests = this.resendMsgs;
    this.resendMsgs = [];
    if (!send) return;
    for (const { id, body, reply, refused } of requests) guard(this.sendMsg, this, id, body, reply, refused);
  }

  /** Spreads the frames that arrive over several ticks. Turned off, those that wait are handled at once. */
  msgQueueEnabled(on: boolean): void {
    if (on === this.isQueueing) return;
    this.isQueueing = on;
    if (on) {
      frames.every(this.workOff, this);
    } else {
      frames.drop(this.workOff, this);
      this.workOff();
    }
  }

  /** Logs frames: 1 those received, 2 those sent, 3 both, 0 none. */
  traceProtos(flags: number, filter?: (direction: Direction, id: number, length: number) => boolean): void {
    this.traced = flags;
    this.traceFilter = filter;
  }

  getProtoType(name: string): MessageType {
    return this.types.get(name);
  }

  encodeProto(type: MessageType, body: object, packet = new PacketWriter()): PacketWriter {
    type.encode(body, packet);
    return packet;
  }

  decodeProto(type: MessageType, from: Uint8Array | PacketReader, length?: number): any {
    const packet = from instanceof PacketReader ? from : new PacketReader(from);
    return type.decode(packet, length === undefined ? packet.data.length : packet.position + length);
  }

  /** Builds the frame of a question. The next one is built in the same place. */
  protected $encodeMsg(id: number, body: object = { place_holder: 1 }): PacketWriter {
    const name = this.protoMap[id]?.request;
    if (!name) throw new Error(`nothing can be asked by ${id}`);
    const packet = this.clientPacket;
    packet.position = HEAD;
    this.encodeProto(this.getProtoType(name), body, packet);
    const end = packet.position;
    const check = CRC.CRC16(packet.data.subarray(HEAD));
    packet.position = 0;
    packet.short(id);
    packet.short(check);
    packet.long(this.seqIndex++);
    packet.position = end;
    return packet;
  }

  /** Reads the body of a frame whose number is read. Without a byte it has no field at all. */
  protected $decodeMsg(id: number, packet: PacketReader): any {
    const { request, response } = this.protoMap[id]!;
    const { position } = packet;
    packet.position = request ? 4 : 2;
    const isEmpty = !response || packet.position >= packet.data.length;
    const body = isEmpty ? {} : this.decodeProto(this.getProtoType(response), packet);
    packet.position = position;
    return body;
  }

  /** Is there a connection that takes this message now? */
  protected mayGo(_id: number): boolean {
    return this.isConnected;
  }

  /** Forgets the frames that wait. */
  protected dropReceived(): void {
    this.receivedMsgs = [];
  }

  protected override onMsg(packet: PacketReader): void {
    const { data } = packet;
    this.trace(RECEIVED, (data[0]! << 8) | data[1]!, data.length);
    if (this.isQueueing) this.receivedMsgs.push(packet);
    else super.onMsg(packet);
  }

  /** A frame that cannot be read, or a handler that fails, is reported and stops nothing. */
  protected override $doMsg(packet: PacketReader): void {
    guard(this.read, this, packet);
  }

  protected override $onclosing(): void {
    this.msgQueueEnabled(false);
  }

  /** The answer to a question: `code` 0 is success. */
  protected answer(request: Request, code: number, packet: PacketReader): void {
    const body = code ? undefined : this.bodyOf(request.id, packet);
    // Who cannot read the answer has none.
    if (!code && !body) return this.answer(request, NO_ANSWER, packet);
    if (this.onBeforeRespond?.(request.id, request.refused ? 0 : code)) return;
    if (code) request.refused?.(code);
    else request.reply?.(body);
  }

  /** Nothing where it cannot be read. */
  private bodyOf(id: number, packet: PacketReader): any {
    try {
      return this.$decodeMsg(id, packet);
    } catch (error) {
      trouble.report(error);
      return undefined;
    }
  }

  protected push(id: number, packet: PacketReader): void {
    const body = this.$decodeMsg(id, packet);
    const to = this.listeners.get(id);
    if (to) to.listener.call(to.thisObj, body);
    else console.warn(`未注册协议：${id}`);
  }

  private read(packet: PacketReader) {
    const id = packet.short();
    const types = this.protoMap[id];
    if (!types) {
      console.warn(`未知协议：${id}`);
    } else if (types.request) {
      // Taken before anything can fail, else this answer's question would get the next answer.
      const request = this.respondMsg(id), code = packet.short();
      // Whoever waits for no answer must still hear of a refusal.
      if (request && (code || !isSilent(request))) this.answer(request, code, packet);
      else this.log(`the response has not matched request, proto:${id}`);
    } else {
      this.push(id, packet);
    }
  }

  private workOff() {
    const until = this.isQueueing && !frames.hidden ? frames.began + BUDGET : Infinity;
    for (let packet = this.receivedMsgs.shift(); packet; packet = this.receivedMsgs.shift()) {
      this.handle(packet);
      if (time.exact() > until) return;
    }
  }

  private isKnown(later: Request, earlier: Request[]) {
    return earlier.some((request) => this.duplicatedMsgFilter?.(request, later));
  }

  protected trace(direction: Direction, id: number, length: number) {
    if (!(this.traced & direction) || this.traceFilter?.(direction, id, length) === false) return;
    this.log(`[${direction === SENT ? '发送' : '接收'}]: ${id}, length: ${length}`);
  }
}
