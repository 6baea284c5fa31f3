/*
 * Places each drifting thing of the city from the current time whenever move is called. Nothing is
 * carried from one call to the next, so skipped frames cause no drift and a pause needs no
 * catching up. The constructor collects the clouds and strews lanterns and petals into their
 * groups; move then only sets their properties.
 */
import { frames, type Picture, type Ui } from '../../engine';
import { chance, part, seen, strew } from '../../framework/util/drift';
import type { AirshipSkin } from './AirshipSkin';

const LANTERNS = 12;
const PETALS = 12;
const WIDTH = 1656;
const SKY = 1140;
const SCREEN = 720;

/** The air of the city: clouds, airships, lanterns and petals. All of it follows the clock alone. */
export class CityLife {
  private readonly lanterns: Picture[];
  private readonly petals: Picture[];
  private readonly far: Picture[];
  private readonly near: Picture[];

  constructor(private readonly ui: Ui<typeof AirshipSkin>) {
    this.far = [ui.cloudFar0, ui.cloudFar1, ui.cloudFar2];
    this.near = [ui.cloud0, ui.cloud1, ui.cloud2, ui.cloud3];
    this.lanterns = strew(ui.grpLights, LANTERNS, 'login/lantern.png');
    this.petals = strew(ui.grpPetals, PETALS, 'login/petal.png');
  }

  move(): void {
    const { ui } = this;
    const t = frames.now / 1000;
    const sway = (seconds: number, far: number, from = 0) => Math.sin((t / seconds + from) * Math.PI * 2) * far;
    // Rounds take 210, 170 and 130 seconds. Each runs from x -300 to 1160, so the jump back
    // happens beyond the 1140 of the sky.
    this.far.forEach((cloud, i) => {
      cloud.x = part(t / (210 - i * 40) + i * 0.37 + 0.2) * (SKY + 320) - 300;
    });
    this.near.forEach((cloud, i) => {
      cloud.x = part(t / (150 - i * 22) + i * 0.29) * (WIDTH + 460) - 440;
    });
    ui.imgShip.x = part(t / 110 + 0.46) * (WIDTH + 300) - 270;
    ui.imgShip.y = 258 + sway(9, 12);
    ui.imgShip.rotation = sway(7, 1.6);
    // The other one comes the other way, low over the clouds.
    ui.imgBoat.x = WIDTH + 60 - part(t / 84 + 0.3) * (WIDTH + 360);
    // The bobbing goes into offsetY, which leaves y at the skin's 1128.
    ui.imgBoat.offsetY = sway(6, 7, 0.4);
    this.lanterns.forEach((lantern, i) => {
      // The whole part of age numbers the round and picks a new x; the fraction is the way up,
      // from y 1180 to 100. Adding i / LANTERNS spreads the starts.
      const age = t / (30 + i * 2) + i / LANTERNS;
      const life = part(age);
      lantern.scale = 0.22 + (i / LANTERNS) * 0.4;
      lantern.x = chance(i, Math.floor(age)) * WIDTH + sway(9, 24, i * 0.2);
      lantern.y = 1180 - life * 1080;
      lantern.alpha = seen(life, 0.14);
    });
    const { height } = ui.grpPetals;
    this.petals.forEach((petal, i) => {
      const age = t / (10 + (i % 5)) + i / PETALS;
      const life = part(age);
      petal.scale = 0.45 + (i % 4) * 0.15;
      // The range is 900, wider than the screen, because a petal drifts 220 to the left as it
      // falls.
      petal.x = chance(i, Math.floor(age)) * SCREEN * 1.25 - life * 220 + sway(3, 26, i * 0.3);
      petal.y = height * (0.12 + life * 0.78);
      petal.rotation = age * 540;
      petal.alpha = seen(life, 0.14) * 0.85;
    });
  }
}
