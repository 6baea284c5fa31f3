import { frames, Socket as Wire, time } from '../../engine';
import { PacketReader } from './PacketReader';
import type { PacketWriter } from './PacketWriter';

export const CLOSED = 0;
export const CONNECTING = 1;
export const OPEN = 2;

/** A close is told a little later, so that what arrived with it comes first. */
const CLOSE_DELAY = 16;

/** What the other side said when it ended the connection; nothing where this side did. */
export interface Closing {
  code: number;
  reason: string;
}

/** One connection at a time to a server that speaks in frames, and its state. */
export class Socket {
  static readonly MAX_PACKET_COUNT = 64;
  private static readonly PacketPool: PacketReader[] = [];

  state = CLOSED;
  host = '';
  port = 0;
  /** Is the next connection an encrypted one? */
  secure = false;
  /** The clock when the latest frame arrived. */
  lastReceiveTime = 0;
  onconnect: (() => void) | null = null;
  onclose: ((closing?: Closing) => void) | null = null;
  onmessage: ((packet: PacketReader) => void) | null = null;
  onerror: (() => void) | null = null;
  onlog: ((text: string) => void) | null = null;
  /** On what the callbacks are called. */
  thisObj: object | null = null;
  private wire: Wire | null = null;

  static getPacket(): PacketReader {
    return this.PacketPool.pop() ?? new PacketReader();
  }

  /** Keeps a cleared packet for the next frame; false where there are enough. */
  static putPacket(packet: PacketReader): boolean {
    return this.PacketPool.length < this.MAX_PACKET_COUNT && this.PacketPool.push(packet) > 0;
  }

  get url(): string {
    return this.host && `${this.secure ? 'wss' : 'ws'}://${this.host}:${this.port}`;
  }

  get isConnected(): boolean {
    return this.state === OPEN && !!this.wire?.open;
  }

  setCallbacks(
    onconnect: Socket['onconnect'],
    onclose: Socket['onclose'],
    onmessage: Socket['onmessage'],
    onerror: Socket['onerror'],
    onlog: Socket['onlog'],
    thisObj: object,
  ): void {
    Object.assign(this, { onconnect, onclose, onmessage, onerror, onlog, thisObj });
  }

  connect(host: string, port: number): void {
    this.hangUp();
    this.host = host;
    this.port = port;
    this.state = CONNECTING;
    const wire = (this.wire = new Wire(this.url));
    wire.onOpen = () => {
      this.state = OPEN;
      this.$onopen();
    };
    wire.onMessage = (bytes) => {
      this.lastReceiveTime = time.sinceStart();
      const packet = Socket.getPacket();
      packet.data = bytes;
      this.onMsg(packet);
    };
    wire.onClose = (code, reason) => {
      this.$onclosing();
      frames.after(CLOSE_DELAY, () => {
        if (this.wire !== wire) return;
        this.forget();
        this.$onclose({ code, reason });
      });
    };
    wire.onError = () => {
      this.forget();
      this.onerror?.call(this.thisObj);
    };
  }

  close(): void {
    this.hangUp();
  }

  send(packet: PacketWriter): void {
    this.$encode(packet);
    this.wire?.send(packet.data);
  }

  log(text: string): void {
    this.onlog?.call(this.thisObj, text);
  }

  /** Ends the connection. The close is told at once, if it was open. */
  protected hangUp(): void {
    const wasOpen = this.state === OPEN;
    this.forget();
    if (wasOpen) this.onclose?.call(this.thisObj);
  }

  protected onMsg(packet: PacketReader): void {
    if (this.onmessage) this.onmessage.call(this.thisObj, packet);
    else this.handle(packet);
  }

  /** Handles a frame and gives its packet back. */
  protected handle(packet: PacketReader): void {
    this.$doMsg(packet);
    packet.clear();
    Socket.putPacket(packet);
  }

  // What a kind of socket adds.

  protected $onopen(): void {
    this.log(`成功建立连接：${this.url}`);
    this.onconnect?.call(this.thisObj);
  }

  /** The connection is about to end. */
  protected $onclosing(): void {}

  protected $onclose(closing: Closing): void {
    this.onclose?.call(this.thisObj, closing);
  }

  protected $doMsg(_packet: PacketReader): void {}

  /** The last look at a frame before it goes out. */
  protected $encode(_packet: PacketWriter): void {}

  private forget() {
    this.wire?.close();
    this.wire = null;
    this.state = CLOSED;
  }
}
