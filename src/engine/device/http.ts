import { frames } from '../core/FrameClock';

export interface HttpOptions {
  /** Posted as a form: its fields, or its text when the caller has joined them. Without one it is a GET. */
  form?: string | Record<string, string | number | boolean>;
  /** Milliseconds until it is given up; none waits as long as the device does. */
  timeout?: number;
}

/** An answer that never came, or that is none. */
export class HttpError extends Error {
  override name = 'HttpError';

  constructor(
    readonly url: string,
    /** What the server answered; 0 when it did not. */
    readonly status: number,
    why: string,
  ) {
    // What follows the question mark can be secret.
    super(`${url.split('?')[0]}: ${why}`);
  }
}

/** Asks web servers. */
export const http = {
  /** What carries the requests; a test answers them itself. */
  send: (url: string, request: RequestInit): Promise<Response> => fetch(url, request),

  async text(url: string, options?: HttpOptions): Promise<string> {
    return ask(url, options, (reply) => reply.text());
  },

  async bytes(url: string, options?: HttpOptions): Promise<Uint8Array> {
    return ask(url, options, async (reply) => new Uint8Array(await reply.arrayBuffer()));
  },
};

async function ask<T>(url: string, options: HttpOptions = {}, read: (reply: Response) => Promise<T>): Promise<T> {
  const { form, timeout } = options;
  const aborter = new AbortController();
  const headers = { 'Content-Type': 'application/x-www-form-urlencoded;charset=UTF-8' };
  const body = typeof form === 'object' ? joined(form) : form;
  let timer = 0;
  const tooLate = new Promise<never>((_, reject) => {
    if (timeout === undefined) return;
    timer = frames.after(timeout, () => {
      reject(new HttpError(url, 0, `no answer in ${timeout} ms`));
      aborter.abort();
    });
  });
  const answer = async () => {
    const post = body === undefined ? {} : { method: 'POST', body, headers };
    const reply = await http.send(url, { signal: aborter.signal, ...post });
    if (!reply.ok) throw new HttpError(url, reply.status, `status ${reply.status}`);
    return read(reply);
  };
  try {
    return await Promise.race([answer(), tooLate]);
  } catch (error) {
    throw error instanceof HttpError ? error : new HttpError(url, 0, String(error));
  } finally {
    frames.cancel(timer);
  }
}

function joined(form: Record<string, string | number | boolean>) {
  return new URLSearchParams(Object.entries(form).map(([key, value]) => [key, String(value)])).toString();
}
