import { host } from '../../engine';
import { AppVars } from '../util/AppVars';
import { alternateOf } from './alternateArt';

declare module '../util/AppVars' {
  interface LaunchData {
    /** The root of all resources. */
    res?: string;
    /** Resources lie in folders of their versions where this is a number. */
    v?: number | string;
    /** The folder of the art for a review. */
    auditResName?: string;
  }
}

/** An address of the web, not of a resource. */
export const isFullAddress = (path: string): boolean => /^https?:\/\//.test(path);

/** Where resources lie for a web page or a mini game. */
export class ResVer {
  private verData: Record<string, number> = {};
  private flavorResUrls: readonly string[] = [];

  /** Reads what the page says of the resources. */
  init(): void {
    const { verData, flavorResUrls } = host.page;
    this.verData = (verData as typeof this.verData | undefined) ?? {};
    this.flavorResUrls = (flavorResUrls as typeof this.flavorResUrls | undefined) ?? [];
  }

  getVirtualUrl(path: string): string {
    if (isFullAddress(path)) return path;
    const { res = '', v, auditResName } = AppVars;
    const url = this.flavorResUrls.includes(path) ? `flavor/${auditResName}/${path}` : alternateOf(path);
    return Number.isNaN(parseFloat(`${v}`)) ? res + url : `${res}${this.verData[url] ?? 0}/${url}`;
  }
}
