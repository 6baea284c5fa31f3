import { assets, frames, Picture, Tween, type Visual } from '../../engine';
import { chance, part, seen, strew } from '../../framework/util/drift';
import { BaseView } from '../../framework/view/BaseView';
import { SkySceneSkin } from './SkySceneSkin';

const WIDTH = 720;
const LANTERNS = 10;
const PETALS = 14;

/**
 * The islands in the evening, behind all screens of the login. All that moves follows the clock alone, so that the next
 * screen goes on where this one was.
 */
export class SkyScene extends BaseView<typeof SkySceneSkin> {
  static override skin = SkySceneSkin;
  private lanterns: Picture[] = [];
  private petals: Picture[] = [];
  private readonly carried: Visual[] = [];

  constructor() {
    super();
    Object.assign(this, { left: 0, right: 0, top: 0, bottom: 0, touchable: false });
  }

  /** Lets something stand on the island of the hall and move with it; it stays where it is on the screen. */
  carry(one: Visual): void {
    this.carried.push(one);
  }

  protected override built(): void {
    this.lanterns = strew(this.ui.grpLights, LANTERNS, 'login/lantern.png');
    this.petals = strew(this.ui.grpPetals, PETALS, 'login/petal.png');
  }

  protected override addEvents(): void {
    frames.every(this.move, this);
    this.move();
    this.appear();
  }

  protected override leftStage(): void {
    super.leftStage();
    frames.drop(this.move, this);
  }

  /** What is not loaded yet comes out of the dark when it is. */
  private appear() {
    // The sky comes before what stands in it.
    void assets.get(SkySceneSkin.imgSky.source, 1);
    for (const part of Object.values(this.ui)) {
      if (!(part instanceof Picture) || part === this.ui.imgGlow || assets.peek(`${part.source}`)) continue;
      const { alpha } = part;
      const show = () => Tween.of(part as Visual).to({ alpha }, 400);
      part.alpha = 0;
      this.waitRes(part)?.then(show, show);
    }
  }

  private move() {
    const t = frames.now / 1000;
    const { ui, height } = this;
    const sway = (seconds: number, far: number, from = 0) => Math.sin((t / seconds + from) * Math.PI * 2) * far;
    ui.grpHall.offsetY = sway(7, 7);
    for (const one of this.carried) one.offsetY = ui.grpHall.offsetY;
    ui.imgLeft.offsetY = sway(6, 9, 0.3);
    ui.imgRight.offsetY = sway(8, 8, 0.6);
    ui.imgName.offsetY = sway(5, 4, 0.2);
    ui.imgGlow.alpha = ui.imgHall.alpha * (0.72 + sway(2.3, 0.12) + sway(0.9, 0.06, 0.4));
    ui.imgShip.x = part(t / 75 + 0.42) * (WIDTH + 300) - 280;
    ui.imgShip.offsetY = sway(4, 6);
    ui.imgShip.rotation = sway(5, 1.6);
    [ui.cloud0, ui.cloud1, ui.cloud2, ui.cloud3].forEach((cloud, i) => {
      cloud.x = part(t / (120 - i * 18) + i * 0.31) * (WIDTH + 420) - 400;
    });
    [ui.sea0, ui.sea1, ui.sea2].forEach((sea, i) => (sea.offsetX = sway(26 - i * 5, 90, i * 0.37)));
    this.lanterns.forEach((lantern, i) => {
      const age = t / (26 + i * 2) + i / LANTERNS;
      const life = part(age);
      const x = chance(i, Math.floor(age)) * (WIDTH + 40) - 60;
      lantern.scale = 0.24 + (i / LANTERNS) * 0.42;
      lantern.x = x + sway(9, 22, i * 0.2);
      lantern.y = height * (0.86 - life * 0.9);
      lantern.alpha = seen(life, 0.16);
    });
    this.petals.forEach((petal, i) => {
      const age = t / (9 + (i % 5)) + i / PETALS;
      const life = part(age);
      petal.scale = 0.5 + (i % 4) * 0.16;
      petal.x = chance(i, Math.floor(age)) * WIDTH * 1.2 - life * 220 + sway(3, 26, i * 0.3);
      petal.y = height * (0.36 + life * 0.62);
      petal.rotation = age * 540;
      petal.alpha = seen(life, 0.14) * 0.9;
    });
  }
}
