import { type Parts, Widget } from '../../engine';
import { EuiUtils } from '../../framework/util/EuiUtils';
import { colours, full, onPaper } from './look';

const skin = {
  self: { is: 'Self', width: 400, height: 64 },
  imgBack: { is: 'Picture', ...full, source: 'kit/input' },
  input: {
    is: 'TextInput',
    ...onPaper.body,
    left: 18,
    right: 18,
    top: 0,
    bottom: 0,
    alignY: 'middle',
    promptColour: 0x8d7558,
  },
} satisfies Parts;

/** A field to type into: its part `input`. */
export class InputBox extends Widget<typeof skin> {
  static override skin: object = skin;

  get text() {
    return this.ui.input.text;
  }
  set text(value: string) {
    this.ui.input.text = value;
  }

  get prompt() {
    return this.ui.input.prompt;
  }
  set prompt(value: string) {
    this.ui.input.prompt = value;
  }

  /** How many characters there may be; 0 for any number. */
  get limit() {
    return this.ui.input.limit;
  }
  set limit(value: number) {
    this.ui.input.limit = value;
  }

  /** Is the text too long, or otherwise wrong? */
  get wrong(): boolean {
    return this.ui.input.colour === colours.paper.bad;
  }
  set wrong(value: boolean) {
    this.ui.input.colour = value ? colours.paper.bad : onPaper.body.colour;
  }

  protected override partsReady(): void {
    EuiUtils.blurTextInput(this.ui.input);
  }
}
