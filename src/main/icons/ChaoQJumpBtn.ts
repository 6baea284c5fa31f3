import { AppVars } from '../../framework/util/AppVars';
import { openPage } from '../../login/host/openPage';
import { CommonIconBtn } from './CommonIconBtn';

declare module '../../framework/util/AppVars' {
  interface LaunchData {
    /** The address of the club. */
    chaoQUrl?: string;
  }
}

/** Leads to the members' club of the game, where the host names one. */
export class ChaoQJumpBtn extends CommonIconBtn {
  static checkChaoQJumpOpen(): boolean {
    return !!AppVars.chaoQUrl;
  }

  override viewOpen(): void {
    openPage(AppVars.chaoQUrl);
  }
}
