import { frames } from '../core/FrameClock';

/** The part of a WebSocket that is used here. A test offers one whose other end is a server in the same process. */
export interface Wire {
  binaryType: string;
  readonly readyState: number;
  onopen: (() => void) | null;
  onmessage: ((message: { data: unknown }) => void) | null;
  onerror: (() => void) | null;
  onclose: ((end: { code: number; reason: string }) => void) | null;
  send(bytes: Uint8Array): void;
  close(): void;
}

/** What connects sockets; a test replaces it. */
export const wires = {
  connect: (url: string): Wire => new WebSocket(url) as unknown as Wire,
};

const open = 1;

/** A connection that carries bytes. */
export class Socket {
  onOpen: (() => void) | null = null;
  onMessage: ((bytes: Uint8Array) => void) | null = null;
  onError: (() => void) | null = null;
  /** The other side, or the network, ended it. */
  onClose: ((code: number, reason: string) => void) | null = null;
  private wire: Wire | null = null;

  /** Connects at once; an address that cannot be used is told as an error, like one that does not answer. */
  constructor(readonly url: string) {
    try {
      const wire = (this.wire = wires.connect(url));
      wire.binaryType = 'arraybuffer';
      wire.onopen = () => this.onOpen?.();
      wire.onmessage = ({ data }) => {
        if (data instanceof ArrayBuffer) this.onMessage?.(new Uint8Array(data));
        else if (data instanceof Uint8Array) this.onMessage?.(data);
      };
      wire.onerror = () => this.onError?.();
      wire.onclose = ({ code, reason }) => this.onClose?.(code, reason);
    } catch {
      frames.nextFrame(() => this.onError?.());
    }
  }

  get open(): boolean {
    return this.wire?.readyState === open;
  }

  /** Sends one message; what is sent while it is not open is lost. */
  send(bytes: Uint8Array): void {
    if (this.open) this.wire!.send(bytes);
  }

  /** Ends it. Nothing is heard of it any more. */
  close(): void {
    this.onOpen = this.onMessage = this.onError = this.onClose = null;
    this.wire?.close();
    this.wire = null;
  }
}
