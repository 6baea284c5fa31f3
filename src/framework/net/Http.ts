import { MessageCenter } from '../event/MessageCenter';
import { Singleton } from '../event/Singleton';
import { EasyLoading, LoadingType } from '../view/EasyLoading';
import { HttpQueue, type HttpRequest } from './HttpQueue';

export type HttpParams = Record<string, string | number | boolean>;

/**
 * Asks the web service. The answer to a request of type "notice" is announced on the message centre as
 * "notice_HttpUpdate".
 */
export class Http extends Singleton {
  private readonly requests = new HttpQueue({
    begin: () => EasyLoading.ins().showLoading(LoadingType.REQUEST),
    end: () => EasyLoading.ins().hideLoading(),
  });
  private readonly reports = new HttpQueue();
  private readonly servers: Pick<HttpRequest, 'url' | 'method'>[] = [];
  private readonly reported = new Set<string>();

  /** Says where the next request goes: once before each `send` or `report`. */
  initServer(url: string, method: 'GET' | 'POST'): void {
    this.servers.push({ url, method });
  }

  /** Asks for something that the player waits for. One request runs at a time. */
  send(type: string, params: HttpParams = {}): void {
    this.requests.add(this.request(type, params));
  }

  /**
   * Tells the service something, beside the requests and without a sign; with `once` only the first of that name.
   * False where it tells nothing.
   */
  report(type: string, params: HttpParams = {}, once = ''): boolean {
    const request = this.request(type, params);
    if (once && this.reported.has(once)) return false;
    this.reported.add(once);
    this.reports.add(request);
    return true;
  }

  /** The parameters as they are sent. */
  protected getURLVariables(params: HttpParams): string {
    return Object.entries(params).map(([key, value]) => `${key}=${encodeURIComponent(value)}`).join('&');
  }

  /** The request of that type that runs has ended, answered or not. */
  protected over(_type: string): void {}

  private request(type: string, params: HttpParams): HttpRequest {
    const server = this.servers.shift();
    if (!server) throw new Error(`"${type}" has no address: initServer comes before it`);
    return {
      ...server,
      params: this.getURLVariables(params),
      answered: (text) => MessageCenter.ins().dispatch(`${type}_HttpUpdate`, text),
      over: () => this.over(type),
    };
  }
}
