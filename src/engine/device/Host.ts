import { Emitter, type Heard, type ListenOptions, type Signal } from '../core/Emitter';
import { http } from './http';

declare module '../core/Emitter' {
  interface Signals {
    /** The program left the screen. */
    pause: Signal<void>;
    /** The program is on the screen again. */
    resume: Signal<void>;
  }
}

type Fn = (...args: any[]) => any;
export type HostKind = 'shell' | 'page' | 'miniGame';

/** The functions of the page and the native shell, by name. */
type Page = Record<string, unknown>;

const shellName = 'nativeShell';
const answerName = 'onNativeShell';
/** The player waits for that answer. In milliseconds. */
const PATIENCE = 5000;

/**
 * What the program runs in. A native shell leaves `nativeShell.call(name, text)` on the page before the start, and calls
 * back by `onNativeShell(name, text)`. Raises "pause" and "resume".
 */
export class Host extends Emitter {
  /** What the page holds by name, launch data among it; a test gives a record of its own. */
  page: Page = typeof document === 'undefined' ? {} : (globalThis as unknown as Page);
  /** What the browser says of itself. */
  agent = typeof navigator === 'undefined' ? '' : navigator.userAgent;
  private given: HostKind | null = null;
  private readonly answers = new Map<string, (text: string) => void>();
  private watching = false;

  /** A shell is known by its `nativeShell`; a mini-game host is told by its launch data, which set this. */
  get kind(): HostKind {
    return this.given ?? (this.page[shellName] ? 'shell' : 'page');
  }
  set kind(value: HostKind) {
    this.given = value;
  }

  get system(): 'iOS' | 'Android' | 'Windows' | 'Mac' | 'Linux' | '' {
    const { agent } = this;
    if (/iPhone|iPad|iPod/.test(agent)) return 'iOS';
    if (/Android/.test(agent)) return 'Android';
    if (/Windows/.test(agent)) return 'Windows';
    // A tablet may call itself a desktop; only its touches give it away.
    if (/Mac OS/.test(agent)) return typeof navigator !== 'undefined' && navigator.maxTouchPoints > 1 ? 'iOS' : 'Mac';
    return /Linux/.test(agent) ? 'Linux' : '';
  }

  get mobile(): boolean {
    return this.system === 'iOS' || this.system === 'Android' || /Mobile/.test(this.agent);
  }

  /** Calls the native shell, where there is one. */
  call(name: string, text = ''): void {
    (this.page[shellName] as { call: (name: string, text: string) => void } | undefined)?.call(name, text);
  }

  /** Hears the shell's calls of that name. */
  answer(name: string, fn: (text: string) => void): void {
    this.answers.set(name, fn);
    this.offer(answerName, (called: string, text = '') => this.answers.get(called)?.(String(text)));
  }

  /** A function of the page, null where it has none of that name. */
  pageFunction(name: string): Fn | null {
    const fn = Object.hasOwn(this.page, name) ? this.page[name] : null;
    return typeof fn === 'function' ? (fn as Fn) : null;
  }

  /** Leaves a function or a value on the page under that name. */
  offer(name: string, value: unknown): void {
    this.page[name] = value;
  }

  /** Copies a text to the clipboard; false when the host refused. */
  async copy(text: string): Promise<boolean> {
    if (this.kind === 'shell') {
      this.call('copyText', text);
      return true;
    }
    if (typeof document === 'undefined') return false;
    try {
      await navigator.clipboard.writeText(text);
      return true;
    } catch {
      return copyByField(text);
    }
  }

  /** Makes a font file usable in texts under that family name. */
  async addFont(family: string, bytes: Uint8Array): Promise<void> {
    if (typeof document === 'undefined') return;
    document.fonts.add(await new FontFace(family, bytes as Uint8Array<ArrayBuffer>).load());
  }

  /** Has another version taken the place of this one on the web? What this one has not loaded yet may be gone then. */
  async isOutdated(): Promise<boolean> {
    const script = typeof document === 'undefined' ? null : document.querySelector('script[type=module][src]')?.getAttribute('src');
    if (!script) return false;
    // By an address that no cache knows.
    const page = await http.text(`${location.pathname}?${Date.now()}`, { timeout: PATIENCE }).catch(() => script);
    return !page.includes(script);
  }

  /** Starts the program anew. */
  reload(): void {
    if (typeof document !== 'undefined') location.reload();
  }

  /** Shows a web page beside the game, which it cannot reach. Other addresses than those of the web are refused. */
  openLink(url: string): boolean {
    if (!/^https?:\/\//i.test(url) || typeof document === 'undefined') return false;
    window.open(url, '_blank', 'noopener,noreferrer');
    return true;
  }

  /** Lets the player choose a file; null when none was chosen. `accept` is as in a page's file field. */
  pickFile(accept = ''): Promise<{ name: string; bytes: Uint8Array } | null> {
    if (typeof document === 'undefined') return Promise.resolve(null);
    const field = document.createElement('input');
    field.type = 'file';
    field.accept = accept;
    return new Promise((resolve, reject) => {
      field.oncancel = () => resolve(null);
      field.onchange = () => {
        const file = field.files?.[0];
        if (!file) return resolve(null);
        file.arrayBuffer().then((bytes) => resolve({ name: file.name, bytes: new Uint8Array(bytes) }), reject);
      };
      field.click();
    });
  }

  override on<K extends string>(type: K, fn: (signal: Heard<K>) => void, owner?: object, options?: ListenOptions): boolean {
    if (!this.watching && typeof document !== 'undefined') {
      this.watching = true;
      document.addEventListener('visibilitychange', () => this.raise(document.hidden ? 'pause' : 'resume'));
    }
    return super.on(type, fn, owner, options);
  }

  /** Forgets what it was given: no page, no shell, no listeners. */
  $reset(): void {
    this.page = {};
    this.given = null;
    this.answers.clear();
    this.offAll();
  }
}

function copyByField(text: string): boolean {
  const field = document.createElement('textarea');
  field.value = text;
  field.style.cssText = 'position:fixed;opacity:0';
  document.body.append(field);
  field.select();
  try {
    return document.execCommand('copy');
  } finally {
    field.remove();
  }
}

export const host = new Host();
