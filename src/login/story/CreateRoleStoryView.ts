import { Tween, type Visual } from '../../engine';
import { AppVars } from '../../framework/util/AppVars';
import { bringPictures, inPatience, SCENE_PATIENCE } from '../../framework/view/bringPictures';
import { viewCode } from '../../framework/view/ViewCode';
import { Vclose, Vready } from '../../framework/view/ViewMgr';
import { LoginCtrl } from '../enter/LoginCtrl';
import { LoginModel } from '../enter/LoginModel';
import { LoginScene } from '../scene/LoginScene';
import { SceneMgr } from '../scene/SceneMgr';
import { CreateRoleView } from '../screens/CreateRoleView';
import { Screen } from '../screens/Screen';
import { PHPReportAPI } from '../web/PHPReportAPI';
import { SCENES, StorySkin } from './StorySkin';

const SCENE_MS = 5000;
const FADE_MS = 700;
const LEAVE_MS = 600;
const SKIPPED = 33;
/** Some hosts put buttons of their own over the page. */
const BELOW_HOST = 185;

/** How a new player comes into the game: a few pictures and the opening battle, then who he is. */
export class CreateRoleStoryView extends Screen<typeof StorySkin> {
  static override skin = StorySkin;
  private scene = -1;
  private readonly clock = {};
  private isOver = false;

  /** 1 begins the story; 2 is what follows the battle. */
  override open(step = 1): void {
    // The battle also ends because somebody has gone on without it.
    const isDue = SceneMgr.getCurrentScene() === LoginScene && !LoginModel.ins().players.length;
    if (step === 2 && !isDue) {
      Vclose(this);
      return;
    }
    super.open();
    this.halt();
    Object.assign(this, { alpha: 1, childrenTouchable: true, isOver: false });
    if (step === 2) void this.toRole();
    else void this.tell();
  }

  protected override addEvents(): void {
    if (AppVars.isMiniGame) this.ui.btnSkip.top = BELOW_HOST;
    this.addTouchEvent(this.ui.rect, this.next);
    this.addTouchEvent(this.ui.btnSkip, this.skip);
  }

  private async tell() {
    // The battle comes while the player looks.
    void viewCode.load('DramaFightView').catch(() => {});
    const [first, ...rest] = SCENES.map(({ source }) => source);
    this.alpha = 0;
    await inPatience(bringPictures([first!]), SCENE_PATIENCE);
    void bringPictures(rest);
    if (!this.stage || this.scene >= 0) return;
    // Where no login screen has taken its place, the first screen of all still stands behind.
    Tween.of(this as Visual).to({ alpha: 1 }, FADE_MS).call(() => Vclose('LoadingView'));
    this.next();
  }

  private next() {
    if (this.scene === SCENES.length) return;
    const scene = SCENES[++this.scene], { grpPictures, imgOne, imgTwo, labOne, labTwo } = this.ui;
    Tween.stop(this.clock);
    if (!scene) return void this.toBattle();
    const picture = this.scene % 2 ? imgTwo : imgOne;
    grpPictures.add(picture);
    for (const one of [picture, labOne, labTwo]) Tween.stop(one);
    Object.assign(picture, { source: scene.source, alpha: 0, anchorX: 360, anchorY: 700, scale: 1 });
    Tween.of(picture as Visual).to({ alpha: 1 }, FADE_MS);
    Tween.of(picture as Visual).to({ scale: 1.1 }, 2 * SCENE_MS);
    [labOne, labTwo].forEach((label, i) => {
      Object.assign(label, { text: scene.words[i], alpha: 0 });
      Tween.of(label as Visual).wait(400 + 1100 * i).to({ alpha: 1 }, 500);
    });
    Tween.of(this.clock).wait(SCENE_MS).call(this.next, this);
  }

  /** The last picture stays until the battle is there, which takes this away. */
  private async toBattle() {
    void CreateRoleView.bring();
    if (!(await Vready('DramaFightView')) && this.stage) void this.toRole();
  }

  private skip() {
    PHPReportAPI.ins().track(SKIPPED);
    // It may be on its way.
    Vclose('DramaFightView');
    void this.toRole();
  }

  private async toRole() {
    if (this.isOver) return;
    this.isOver = true;
    const { btnSkip, labOne, labTwo } = this.ui;
    this.halt();
    this.scene = SCENES.length;
    Object.assign(this, { alpha: 1, childrenTouchable: false });
    for (const part of [btnSkip, labOne, labTwo]) part.visible = false;
    await inPatience(CreateRoleView.bring(), SCENE_PATIENCE);
    if (!this.stage) return;
    LoginCtrl.ins().loginStep(2);
    this.addToParent();
    this.leave();
  }

  /** Lets what lies behind it be seen. */
  leave(): void {
    this.halt();
    this.childrenTouchable = false;
    Tween.of(this as Visual).to({ alpha: 0 }, LEAVE_MS).call(() => Vclose(this));
  }

  private halt() {
    const { imgOne, imgTwo, labOne, labTwo } = this.ui;
    for (const one of [this, this.clock, imgOne, imgTwo, labOne, labTwo]) Tween.stop(one);
  }

  override close(): void {
    super.close();
    this.halt();
  }
}
