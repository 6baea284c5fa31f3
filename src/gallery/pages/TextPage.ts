/*
 * Shows styled text with links, numbers that change by themselves and checked input fields. The
 * events react to taps and typing, while run works out every moving part from the time passed
 * since began, so nothing has to be counted between frames.
 */
import { frames, type Heard, type Run, time } from '../../engine';
import { TextFlow, TextFlowMaker } from '../../framework/util/TextFlowMaker';
import { Page } from './Page';
import { TextPageSkin } from './TextPageSkin';

const icon = (name: string): Run => ({ text: '', icon: `icon/item/${name}.png` });

const news: Run[] = [
  ...TextFlow('恭喜 |C=0x1f66b0&U=true&H=云中客&T=云中客| 在|C=0xa85a00&H=聚贤阁&T=聚贤阁|请到传说英雄 |C=0xc42a1e&S=32&H=凌波仙子&T=凌波仙子|，得到 '),
  icon('10003'),
  ...TextFlow('|C=0x8a3cc0&T=高级聚贤令 ×2|和 '),
  icon('10007'),
  ...TextFlow('|C=0xc42a1e&T=九转金丹|。'),
  { text: '点一点带颜色的名字。', italic: true, size: 20 },
];

const story = '云海之上，群岛如星。|C=0xa85a00&T=风起之时|，飞舟便从港口出发，去寻找传说中的摘星人……';
const LETTER = 60;

/** Styled text, numbers that run, and what a player types. */
export class TextPage extends Page<typeof TextPageSkin> {
  static override skin = TextPageSkin;
  private began = 0;
  private readonly letters = TextFlowMaker.subTextFlow(TextFlow(story));

  protected override addEvents(): void {
    super.addEvents();
    const { rich, labLink, inpDigits, inpName } = this.ui;
    rich.runs = news;
    this.addEUIEvent(rich, 'link', ({ data }: Heard<'link'>) => (labLink.text = `点到了：${data}`));
    // Any character that is not a digit refuses the whole change; an empty text passes, so the
    // field can be cleared.
    this.addEUIEvent(inpDigits.ui.input, 'beforeChange', (signal) => /\D/.test(signal.data) && signal.refuse());
    this.addEUIEvent(inpName.ui.input, 'change', () => (this.ui.labHello.text = `你好，${inpName.text}！`));
    this.began = frames.now;
    frames.every(this.run, this);
  }

  protected override leftStage(): void {
    super.leftStage();
    // The same function and owner as in frames.every are needed here; otherwise run would go on
    // after the page has left.
    frames.drop(this.run, this);
  }

  /** What changes by itself. */
  private run() {
    const passed = frames.now - this.began;
    const { typed, score, damage, clock } = this.ui;
    const { letters } = this;
    // The 40 extra steps are a pause with the full text: 40 times 60 is 2400 before it starts
    // again.
    const shown = Math.floor(passed / LETTER) % (letters.length + 40);
    // The runs are set only when the count changes, not on every frame.
    if (typed.runs.length !== shown && shown <= letters.length) typed.runs = letters.slice(0, shown);
    score.text = `${Math.floor(passed * 7.3)}`;
    // A new number comes every 400: step 1 gives -7919, and step 13 gives 102947, cut to -2947.
    damage.text = `-${(Math.floor(passed / 400) * 7919) % 100000}`;
    // Each hit starts at scale 1.5 and is back to 1 after 100; at 40 it is 1.3.
    damage.scale = 1 + Math.max(0, 0.5 - (passed % 400) / 200);
    clock.text = new Date(time.now()).toLocaleTimeString('zh-CN', { hour12: false });
  }
}
