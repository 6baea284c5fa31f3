/*
 * Lets a new player pick one of two figures and a name, then sends both to the server. built makes
 * the figures in the order of SEXES, and choose moves them between the front and the back place.
 * create checks the name and send passes it on, holding the button until a refusal frees it;
 * success leads to the next login step. While the screen is on stage, drift moves the scenery in
 * each frame.
 */
import { frames, Tween, type Visual } from '../../engine';
import type { BaseUIEntity } from '../../framework/anim/BaseUIEntity';
import { createDB } from '../../framework/anim/createDB';
import { DBFactory } from '../../framework/anim/DBFactory';
import { STAND } from '../../framework/anim/stand';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { NameUtil } from '../../framework/util/NameUtil';
import { RES_DIR_DB_ENTITY } from '../../framework/util/resDirs';
import { StringUtils } from '../../framework/util/StringUtils';
import { bringPictures, missingIn } from '../../framework/view/bringPictures';
import { Vmgr } from '../../framework/view/ViewMgr';
import { Toast } from '../../ui/toast/Toast';
import { checkName } from '../enter/checkName';
import { drawName } from '../enter/drawName';
import { LoginCtrl } from '../enter/LoginCtrl';
import { LoginModel } from '../enter/LoginModel';
import { NativeJSBridge } from '../host/NativeJSBridge';
import { feature } from '../../framework/event/features';
import { PHPReportAPI } from '../web/PHPReportAPI';
import { CreateRolesSkin } from './CreateRolesSkin';
import { Screen } from './Screen';
import { type Sex, SexTab } from './SexTab';

const ABROAD = 1;
const ENTITY = 1;
/**
 * Two numbers must be kept apart here. The position in this array (0 or 1) is what choose, figures
 * and BACK go by, while `index` names the figure and goes to the server. Position 0 thus has index
 * 1 and shows role1.
 */
const SEXES: readonly Sex[] = [{ index: 1, name: '少侠' }, { index: 0, name: '女侠' }];
// dragon/entity/role{0,1}
const figureOf = (sex: number) => `role${sex}`;

/** The chosen one, and the one behind: place, size. */
const FRONT = { x: 360, y: 630, scale: 2.4 };
/**
 * By position in SEXES: the first figure waits at the left, the second at the right.
 */
const BACK = [{ x: 116, y: 520, scale: 1.25 }, { x: 604, y: 520, scale: 1.25 }];

/** Where a new player chooses who he is. */
export class CreateRoleView extends Screen<typeof CreateRolesSkin> {
  static override skin = CreateRolesSkin;
  private readonly figures: BaseUIEntity[] = [];
  private chosen = -1;

  /** The creation of a role, as this host wants it. */
  static enterCreate(): void {
    Vmgr.showBasic(AppVars.skipCreateRole ? 'SkipCreateRoleView' : 'CreateRoleView');
  }

  /** Brings what the screen shows, so that nobody sees it half empty. */
  static async bring(): Promise<void> {
    const figures = SEXES.map(({ index }) => DBFactory.bring(RES_DIR_DB_ENTITY, figureOf(index)));
    // allSettled lets the screen open even if a picture or a figure could not be had.
    await Promise.allSettled([bringPictures([...missingIn(CreateRolesSkin), ...SexTab.pictures]), ...figures]);
  }

  static getName(): string {
    return drawName();
  }

  override open(): void {
    super.open();
    const { grpCreate } = this.ui;
    Tween.stop(grpCreate);
    // 330 is half the width of 660 that the skin gives this group, so it swells evenly to both
    // sides. Change the two together.
    Object.assign(grpCreate, { anchorX: 330, anchorY: 240, scale: 0.8 });
    Tween.of(grpCreate as Visual).to({ scale: 1.1 }, 30).wait(50).to({ scale: 1 }, 140);
    NativeJSBridge.sunUserInfo(6);
  }

  override addModelEvents(): void {
    const model = LoginModel.ins();
    model.onEv('CREATE_ROLE_SUCCESS', this.goOn, this);
    this.refreshOn(this.free, ...model.on('CREATE_ROLE_REFUSED'));
  }

  protected override built(): void {
    const { listSex, boxName } = this.ui;
    const { isnew, isMiniGame, shFriendCnf } = AppVars;
    // The invitation box shows only for new players outside the mini game whose configuration has
    // the switch at 1. Without a configuration the state is normal.
    this.state = isnew && !isMiniGame && shFriendCnf?.cRoleSwitch === 1 ? 'share' : 'normal';
    boxName.limit = this.isAbroad ? 12 : 6;
    listSex.rowClass = SexTab;
    listSex.rows.replaceAll([...SEXES]);
    for (const { index } of SEXES) {
      // A move such as attack gives way to standing when its loop ends; standing itself is left
      // alone.
      const onLoop = (name: string) => name !== STAND && figure.play(STAND);
      const figure = createDB({ dbName: figureOf(index), dbType: ENTITY, aniName: STAND, onLoop });
      figure.touchable = true;
      this.figures.push(this.ui.grpFigures.add(figure));
    }
    this.redraw();
    // chosen starts at -1, so this first call is not taken for a second tap on the same figure.
    // With `now` the figures are put in place at once, without gliding or showing a skill.
    this.choose(0, true);
    PHPReportAPI.ins().track(2);
  }

  protected override addEvents(): void {
    const { listSex, boxName, btnCreate, btnDraw } = this.ui;
    const { input } = boxName.ui;
    this.addTouchList(listSex, ({ index }) => this.choose(index));
    this.figures.forEach((figure, i) => this.addTouchEvent(figure, () => this.choose(i)));
    this.addTouchEvent(btnDraw, this.redraw);
    this.addTouchEvent(btnCreate, this.create);
    this.addEUIEvent(input, 'blur', () => (input.text = NameUtil.replaceName(input.text)));
    this.addEUIEvent(input, 'change', () => {
      if (this.isAbroad) input.text = StringUtils.cutOutString(input.text, input.limit);
    });
    frames.every(this.drift, this);
  }

  protected override leftStage(): void {
    super.leftStage();
    // Pairs with frames.every in addEvents; without it drift would go on for a screen that has
    // left the stage.
    frames.drop(this.drift, this);
  }

  private get isAbroad() {
    return AppVars.regionNo === ABROAD;
  }

  /** Brings one to the front, who shows what he can do. */
  private choose(index: number, now = false) {
    // A tap on the one already in front moves nothing and only makes it attack once.
    if (index === this.chosen) {
      this.figures[index]!.play('attack', 1);
      return;
    }
    this.chosen = index;
    this.ui.listSex.selectedIndex = index;
    // The other one waits on a cloud.
    const { x, y } = BACK[1 - index]!;
    // With two figures, 1 - index is the other one. Choosing 0 takes BACK[1] at 604, 520 and puts
    // the cloud at 492, 446.
    Object.assign(this.ui.imgCloud, { x: x - 112, y: y - 74 });
    this.figures.forEach((figure, i) => {
      const isFront = i === index;
      const place = isFront ? FRONT : BACK[i]!;
      figure.mirrored = !isFront && i === 1;
      // A quick second choice may find the figure still gliding; the old movement must not pull
      // against the new one.
      Tween.stop(figure);
      if (now) Object.assign(figure, place);
      else Tween.of(figure as Visual).to(place, 320, 'sineInOut');
      if (isFront) this.ui.grpFigures.add(figure);
      if (isFront && !now) figure.play('bigskill', 1);
    });
  }

  private redraw() {
    this.ui.boxName.text = drawName();
  }

  private create() {
    PHPReportAPI.ins().track(3);
    const name = this.ui.boxName.text;
    if (name) checkName(name, () => this.send(name));
    else Toast.popTip(Lang.ROLE_NAME_NOT_NULL);
  }

  /** Once; the answer lets the button go. */
  private send(name: string) {
    const { btnCreate } = this.ui;
    // The name check calls back, so two taps may both get here. The first disables the button, and
    // the second ends at this line.
    if (!btnCreate.enabled) return;
    btnCreate.enabled = false;
    // False outside the share state and empty when nothing was typed; in both cases no code is
    // stored.
    const invite = this.state === 'share' && this.ui.boxInvite.text;
    const share = feature('ShareFriendModel');
    if (invite && share) share.inViteCodeDuanBao = invite;
    // chosen is a position, so it is turned into the index that the server expects.
    LoginCtrl.ins().sendCreateRole(name, SEXES[this.chosen]!.index);
  }

  private free() {
    this.ui.btnCreate.enabled = true;
  }

  private goOn() {
    LoginCtrl.ins().loginStep(3);
  }

  private drift() {
    const t = frames.now / 1000;
    const { ui } = this;
    // A sine wave with its period in seconds and its reach in `far`: sway(6, 9) is at 9 after 1.5
    // seconds and back at 0 after 3. The beam's alpha so stays between 0.7 and 1.
    const sway = (seconds: number, far: number) => Math.sin((t / seconds) * Math.PI * 2) * far;
    ui.imgLeft.offsetY = sway(6, 9);
    ui.imgRight.offsetY = sway(8, 8);
    ui.imgBeam.alpha = 0.85 + sway(3, 0.15);
    ui.sea0.offsetX = sway(26, 90);
    // The negative reach starts this sea the opposite way to the other.
    ui.sea1.offsetX = sway(20, -90);
    // The remainder makes the cloud run from -400 up to 740 and begin again. At t = 0 it stands at
    // -100; at t = 100 the sum 1200 wraps to 60, which gives -340.
    ui.cloud0.x = ((t * 9 + 300) % 1140) - 400;
    ui.cloud1.x = ((t * 14 + 700) % 1140) - 400;
  }
}
