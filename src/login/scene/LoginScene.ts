import { assets, frames, trouble } from '../../engine';
import { Priority } from '../../framework/res/Priority';
import { AppVars } from '../../framework/util/AppVars';
import { bringPictures, inPatience, missingIn, SCENE_PATIENCE } from '../../framework/view/bringPictures';
import { ViewCode } from '../../framework/view/ViewCode';
import { Vmgr } from '../../framework/view/ViewMgr';
import { loadFeatures } from '../../framework/event/features';
import { SkyScene } from '../screens/SkyScene';

/** Until then the title itself is in. */
const QUIET = 1500;

/** The common widgets alone: what else the windows need comes while the player looks at the login screen. */
const kit = new ViewCode(import.meta.glob<Record<string, unknown>>(['/src/ui/kit/[A-Z]*.ts', '!/src/ui/kit/*{Skin,.test}.ts']));

const bring = async () => {
  const [{ LoginView }, { LoginCtrl }] = await Promise.all([
    import('../screens/LoginView'),
    import('../enter/LoginCtrl'),
    kit.load('GoldButton'),
  ]);
  await inPatience(bringPictures(missingIn([SkyScene.skin, LoginView.skin])), SCENE_PATIENCE);
  return { LoginView, LoginCtrl };
};

/** Where the player says who he is and where he plays. */
export class LoginScene {
  private static code: Awaited<ReturnType<typeof bring>>;

  /** Brings what the scene shows; it can be entered from then on. */
  static async prepare(): Promise<void> {
    this.code = await bring();
  }

  static enter(): void {
    const { LoginView, LoginCtrl } = this.code;
    // A host that has logged its player in needs no screen for it.
    if (AppVars.isH5SDK || AppVars.isMiniGame) LoginCtrl.ins().login();
    else Vmgr.showBasic(LoginView);
    loadFeatures().catch(trouble.report);
    frames.after(QUIET, this.bringCity);
  }

  /** It comes while the player looks at the title. What is missing is told when it is needed. */
  private static bringCity() {
    void assets.loadGroup('res_main_loading', Priority.LATER).catch(() => {});
  }

  static exit(): void {
    Vmgr.cleanup();
  }
}
