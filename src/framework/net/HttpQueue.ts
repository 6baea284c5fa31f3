import { frames, http, time } from '../../engine';

export interface HttpRequest {
  url: string;
  method: 'GET' | 'POST';
  /** The parameters as one text. */
  params: string;
  /** Hears each answer; more than one where several tries are answered. */
  answered(text: string): void;
  /** No answer comes any more. */
  over(): void;
}

/** Told when somebody begins and ends to wait for an answer. */
export interface Waiting {
  begin(): void;
  end(): void;
}

const TRY_MS = 5000;
const MOST_TRIES = 4;

/** Sends requests one after the other, and each again while no answer comes. */
export class HttpQueue {
  private readonly requests: HttpRequest[] = [];
  private current: HttpRequest | null = null;
  private tries = 0;
  /** Tries that have neither answered nor failed. */
  private open = 0;
  /** There was an answer or a failure: no further try. */
  private settled = false;
  private waits = false;
  private timeout = 0;

  constructor(private readonly waiting?: Waiting) {}

  add(request: HttpRequest): void {
    this.requests.push(request);
    if (!this.current) this.next();
  }

  private next() {
    this.current?.over();
    frames.cancel(this.timeout);
    this.current = this.requests.shift() ?? null;
    this.tries = this.open = 0;
    this.settled = false;
    if (this.current) this.try(this.current);
  }

  private try(request: HttpRequest) {
    this.tries++;
    this.open++;
    this.wait(true);
    this.timeout = frames.after(TRY_MS, this.timedOut, this);
    const get = request.method === 'GET';
    const url = `${request.url}${get ? request.params : ''}&uncache=${Math.floor(time.sinceStart())}`;
    http.text(url, get ? {} : { form: request.params }).then(
      (text) => this.ended(request, text),
      () => this.ended(request, null),
    );
  }

  /** An earlier try may still be answered, so none is broken off. */
  private timedOut() {
    this.wait(false);
    if (this.settled || this.tries === MOST_TRIES) this.next();
    else this.try(this.current!);
  }

  private ended(request: HttpRequest, text: string | null) {
    if (request !== this.current) return;
    this.wait(false);
    this.settled = true;
    this.open--;
    if (text !== null) request.answered(text);
    // While another try is open, its time-out goes on and leads to the next request.
    if (!this.open) this.next();
  }

  private wait(on: boolean) {
    if (this.waits === on) return;
    this.waits = on;
    if (on) this.waiting?.begin();
    else this.waiting?.end();
  }
}
