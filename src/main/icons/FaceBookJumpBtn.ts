import { AppVars } from '../../framework/util/AppVars';
import { openPage } from '../../login/host/openPage';
import { CommonIconBtn } from './CommonIconBtn';

declare module '../../framework/util/AppVars' {
  interface LaunchData {
    /** The address of the game's page there. */
    faceBookUrl?: string;
  }
}

/** Leads to the players' page of the game, where the host names one. */
export class FaceBookJumpBtn extends CommonIconBtn {
  static checkFaceBookJumpOpen(): boolean {
    return !!AppVars.faceBookUrl;
  }

  override viewOpen(): void {
    openPage(AppVars.faceBookUrl);
  }
}
