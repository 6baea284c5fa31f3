/*
 * Rolls one ball along a track for every easing in ease, with the curve drawn beside its name. The
 * tweens all run on one private Clock, which moves on only when pass or the jump button steps it,
 * so speed, hold and jump act on all balls alike. The lines must be built before play, which goes
 * through the balls they registered.
 */
import { Clock, ease, type EaseName, frames, Group, Label, type Parts, Picture, Plate, Shape, Tween } from '../../engine';
import { onPaper, small } from '../../ui/kit/look';
import { Page } from './Page';
import { sheet } from './sheet';

const LINE = 56;
const WAY = 380;
const MS = 1400;

const skin = {
  paper: {
    ...sheet,
    parts: {
      head: { is: 'Heading', top: 20, text: '缓动' },
      lines: { is: 'Group', left: 30, right: 30, top: 76, column: {} },
      headClock: { is: 'Heading', bottom: 190, text: '时钟' },
      labSpeed: { is: 'Label', ...onPaper.body, left: 30, bottom: 126, text: '100%' },
      slider: { is: 'SlideBar', left: 130, right: 30, bottom: 110, min: 0, max: 300, step: 10, value: 100 },
      buttons: { is: 'Group', midX: 0, bottom: 24, row: { gap: 16 }, parts: {
        btnPlay: { is: 'GoldButton', ...small, label: '重 来' },
        btnHold: { is: 'BlueButton', ...small, label: '停 住' },
        btnJump: { is: 'BlueButton', ...small, label: '快 进' },
      } },
    },
  },
} satisfies Parts;

/** Every way to move, side by side, on a clock of their own. */
export class MotionPage extends Page<typeof skin> {
  static override skin = skin;
  private readonly clock = new Clock();
  private readonly balls = new Map<EaseName, Picture>();

  protected override addEvents(): void {
    const { lines, slider, labSpeed, btnPlay, btnHold, btnJump } = this.ui;
    for (const name of Object.keys(ease) as EaseName[]) lines.add(this.line(name));
    this.addEUIEvent(slider, 'change', () => {
      // The slider counts in percent: 150 gives a speed of 1.5, and its maximum of 300 gives 3.
      this.clock.speed = slider.value / 100;
      labSpeed.text = `${slider.value}%`;
    });
    this.addTouchEvent(btnPlay, () => this.play());
    this.addTouchEvent(btnHold, () => {
      this.clock.held = !this.clock.held;
      // The label names what the next press will do, not the present state.
      btnHold.label = this.clock.held ? '继 续' : '停 住';
    });
    // Hands the clock 700 ms at once, half of one crossing.
    this.addTouchEvent(btnJump, () => this.clock.step(MS / 2));
    frames.every(this.pass, this);
    this.play();
  }

  protected override leftStage(): void {
    super.leftStage();
    // Needs the same method and owner as frames.every got, or the clock would be stepped on after
    // the page has gone.
    frames.drop(this.pass, this);
  }

  private pass(ms: number) {
    this.clock.step(ms);
  }

  private line(name: EaseName) {
    const line = Object.assign(new Group(), { percentWidth: 100, height: LINE });
    line.add(Object.assign(new Label(name), onPaper.note, { midY: 0 }));
    line.add(this.curve(name)).x = 130;
    // Wider than the way by one ball: the ball stops at x 576 and is 44 wide, so it ends flush
    // with the track at 620.
    line.add(Object.assign(new Plate(), { x: 196, midY: 0, width: WAY + 44, height: 8, colour: 0xd9bd86, corner: 4 }));
    const ball = line.add(Object.assign(new Picture('kit/slider-thumb'), { x: 196, y: 6, width: 44, height: 44 }));
    this.balls.set(name, ball);
    return line;
  }

  private curve(name: EaseName) {
    const shape = new Shape();
    for (let i = 0; i <= 40; i++) {
      // The y axis points down, so the value is subtracted: 0 lies at 41 and 1 at 13. An easing
      // that leaves that range is drawn past these marks.
      shape.rect({ x: i, y: 41 - ease[name](i / 40) * 28, width: 3, height: 3 }, 0xa85a00);
    }
    return shape;
  }

  private play() {
    for (const [name, ball] of this.balls) {
      // A looping tween does not end by itself; without this a second play would leave two of them
      // pulling at one ball.
      Tween.stop(ball);
      const way = Tween.of(ball, { clock: this.clock, loop: true }).set({ x: 196 });
      // There and back with two rests makes 3800 ms of clock time, and ends where it began, so the
      // loop has no jump.
      way.to({ x: 196 + WAY }, MS, name).wait(500).to({ x: 196 }, MS, name).wait(500);
    }
  }
}
