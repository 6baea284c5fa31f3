import type { Signal } from '../core/Emitter';
import { CONTENT } from '../display/changes';
import type { Touch } from '../display/Touch';
import { Label } from './Label';
import type { Run } from './Run';

declare module '../core/Emitter' {
  interface Signals {
    /** A text input takes what is typed from now on. */
    focus: Signal<void>;
    /** It takes no more. */
    blur: Signal<void>;
    /** The player is about to change a text to `data`; can be refused. */
    beforeChange: Signal<string>;
    /** An input method has put its word in place; `data` is the whole text. */
    composed: Signal<string>;
  }
}

declare module '../widget/skin' {
  interface Kinds {
    TextInput: TextInput;
  }
}

/** Opens and closes what a player types into; filled by the drawing. */
export const typing = {
  open(_input: TextInput): void {},
  close(_input: TextInput): void {},
};

const shares = { start: 0, middle: 0.5, end: 1 };

/** A text that the player types. Raises "change" only for what was typed, not for what code sets. */
export class TextInput extends Label {
  /** The one that is typed into now. */
  static focused: TextInput | null = null;
  /** How many characters there may be; 0 for any number. */
  limit = 0;
  private hint = '';
  private hintSize = NaN;
  private hintItalic = false;
  private hintColour = 0x999999;
  private many = false;

  constructor(text = '') {
    super(text);
    this.on('tap', this.focus, this);
  }

  /** Stands there while the text is empty. */
  get prompt() {
    return this.hint;
  }
  set prompt(value: string) {
    this.hint = value;
    this.$textChanged();
  }

  /** The size of the prompt; the text's own unless set. */
  get promptSize() {
    return this.hintSize === this.hintSize ? this.hintSize : this.size;
  }
  set promptSize(value: number) {
    this.hintSize = value;
    this.$textChanged();
  }

  get promptItalic() {
    return this.hintItalic;
  }
  set promptItalic(value: boolean) {
    this.hintItalic = value;
    this.$textChanged();
  }

  get promptColour() {
    return this.hintColour;
  }
  set promptColour(value: number) {
    this.hintColour = value;
    this.$textChanged();
  }

  /** Can it hold several lines? */
  get lines() {
    return this.many;
  }
  set lines(value: boolean) {
    this.many = value;
    this.$textChanged();
  }

  /** Is it typed into now? */
  get focused(): boolean {
    return TextInput.focused === this;
  }

  /** Lets the player type. */
  focus(): void {
    if (this.focused || !this.stage) return;
    TextInput.focused?.blurNow();
    TextInput.focused = this;
    this.stage.on('down', this.touched, this, { early: true });
    this.hide(true);
    typing.open(this);
    this.raise('focus');
  }

  /** Ends the typing. */
  blurNow(): void {
    if (!this.focused) return;
    typing.close(this);
    TextInput.focused = null;
    this.hide(false);
    this.raise('blur');
  }

  /** Types at the end of the text, as a player would. */
  type(text: string): void {
    this.focus();
    this.$typed(this.text + text);
  }

  /** The player made this of the text. False when it may not be so. */
  $typed(text: string): boolean {
    let wanted = this.many ? text : text.replace(/[\r\n]+/g, ' ');
    const characters = [...wanted];
    if (this.limit > 0 && characters.length > this.limit) wanted = characters.slice(0, this.limit).join('');
    if (wanted !== this.text) {
      if (!this.raise('beforeChange', wanted, true)) return false;
      this.text = wanted;
      this.raise('change');
    }
    return this.text === text;
  }

  override get $shownRuns(): readonly Run[] {
    if (this.text || !this.hint) return super.$shownRuns;
    return [{ text: this.hint, size: this.promptSize, italic: this.hintItalic, colour: this.hintColour }];
  }

  /** A single line never breaks. */
  override get $lineWidth(): number | undefined {
    return this.many ? super.$lineWidth : undefined;
  }

  override get $textLeft(): number {
    return this.many ? 0 : Math.max(0, this.width - this.$layout.width) * shares[this.alignX];
  }

  override $textChanged() {
    super.$textChanged();
    // The first text comes before the fields of this class.
    if (this.hint !== undefined) this.holdIn();
  }

  override $boxChanged() {
    super.$boxChanged();
    this.holdIn();
  }

  /** What does not fit in its box is not shown. */
  private holdIn() {
    const { width, height } = this.$layout;
    const clip = width > this.$boxWidth || (this.many && height > this.$boxHeight) ? 'box' : null;
    if (this.clip !== clip) this.clip = clip;
  }

  protected override leftStage() {
    super.leftStage();
    this.blurNow();
  }

  private hide(hidden: boolean) {
    this.$hidden = hidden;
    this.$mark(CONTENT);
  }

  /** A touch anywhere else takes the focus away. */
  private touched(touch: Touch) {
    if (touch.hit === this) return;
    touch.at.off('down', this.touched, this);
    this.blurNow();
  }
}
