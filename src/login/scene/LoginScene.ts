import { loadGameFont, trouble } from '../../engine';
import { Priority } from '../../framework/res/Priority';
import { bringPictures, inPatience, missingIn, SCENE_PATIENCE } from '../../framework/view/bringPictures';
import { ViewCode } from '../../framework/view/ViewCode';
import { liveViewNamed } from '../../framework/view/View';
import { Vmgr } from '../../framework/view/ViewMgr';
import { loadFeatures } from '../../framework/event/features';
import { isLetIn } from '../host/isLetIn';
import { SkyScene } from '../screens/SkyScene';

/**
 * The common widgets alone, and of them none that knows a feature: what else the windows need comes while the player
 * looks at the login screen.
 */
const kit = new ViewCode(
  import.meta.glob<Record<string, unknown>>(['/src/ui/kit/[A-Z]*.ts', '!/src/ui/kit/*{Skin,.test,Tab,Tabs,TopStrip}.ts']),
);

const bringCode = async () => {
  const [{ LoginView }, { Loading3View }, { LoginCtrl }, { bringCity }] = await Promise.all([
    import('../screens/LoginView'),
    import('../screens/Loading3View'),
    import('../enter/LoginCtrl'),
    import('./bringCity'),
    kit.load('GoldButton'),
  ]);
  return { LoginView, Loading3View, LoginCtrl, bringCity };
};

/** Where the player says who he is and where he plays. */
export class LoginScene {
  private static code: Awaited<ReturnType<typeof bringCode>>;

  /** Asks for the code of the scene, so that it comes beside the first files. */
  static expect(): void {
    bringCode().catch(() => {});
  }

  /** Brings what the scene shows; it can be entered from then on. */
  static async prepare(): Promise<void> {
    this.code = await bringCode();
    const { skin } = this.code.LoginView;
    if (!isLetIn()) await inPatience(bringPictures(missingIn([SkyScene.skin, skin])), SCENE_PATIENCE);
  }

  static enter(): void {
    const { LoginView, Loading3View, LoginCtrl, bringCity } = this.code;
    if (!isLetIn()) Vmgr.showBasic(LoginView);
    else {
      // At the start the first screen of all still shows.
      if (!liveViewNamed('LoadingView')) Vmgr.showBasic(Loading3View);
      LoginCtrl.ins().login();
    }
    loadFeatures().catch(trouble.report);
    // The city comes while the player looks at the title. What is missing is told when it is needed.
    void bringCity(Priority.LATER).then(loadGameFont);
  }

  static exit(): void {
    Vmgr.cleanup();
  }
}
