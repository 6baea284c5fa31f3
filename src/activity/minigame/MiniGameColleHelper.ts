import { AppVars } from '../../framework/util/AppVars';
import { ActivateUtils } from '../../framework/view/ActivateUtils';
import { Func } from '../../gate/Func';

declare module '../../framework/util/AppVars' {
  interface LaunchData {
    /** The picture of the host's collection of small games. */
    minGaCollImgUrl?: string;
  }
}

/** The host's collection of small games: it is there where he names its picture. */
export class MiniGameColleHelper {
  static hasAppVars(): boolean {
    return !!AppVars.minGaCollImgUrl;
  }

  static isActOpen(): boolean {
    return this.hasAppVars() && ActivateUtils.checkIsOpen(Func.MINI_GAMES);
  }
}
