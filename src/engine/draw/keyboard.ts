/*
 * Types into a text input of the stage through an element of the page that is laid over it. `open`
 * picks or makes the element, fills it and gives it the focus; from then on `place` makes it
 * follow the input, and `take` carries typed text back. `input` and `field` are set and cleared
 * together. The listeners look up `input` when their event comes, so nothing reaches an input
 * after `close`.
 */
import { stage } from '../display/Stage';
import { lineHeight } from '../text/layout';
import { fontFamily } from '../text/fonts';
import type { TextInput } from '../text/TextInput';

type Field = HTMLInputElement | HTMLTextAreaElement;

const sides = { start: 'left', middle: 'center', end: 'right' };

/** Lays an element of the page over the text input that is typed into: only that can call up a keyboard. */
export class Keyboard {
  private input: TextInput | null = null;
  private field: Field | null = null;
  /**
   * Keyed by `lines`: one textarea and one single-line element, each made at first need and kept,
   * so its listeners are added once.
   */
  private readonly fields = new Map<boolean, Field>();

  constructor(private readonly canvas: HTMLCanvasElement) {}

  open(input: TextInput) {
    const field = this.fieldFor(input.lines);
    this.input = input;
    this.field = field;
    field.value = input.text;
    field.placeholder = input.prompt;
    // Shown before `focus`, since an element with `display: none` cannot take the focus.
    field.style.display = 'block';
    this.place();
    field.focus({ preventScroll: true });
    field.setSelectionRange(field.value.length, field.value.length);
  }

  close() {
    const { field } = this;
    if (!field) return;
    // A word that is still being composed counts as typed.
    this.take();
    // Cleared before `blur()` below, so that the blur listener finds no input to call `blurNow`
    // on.
    this.input = null;
    this.field = null;
    field.style.display = 'none';
    field.blur();
  }

  /** Keeps the element where the input is drawn. Called every frame. */
  place() {
    const { input, field } = this;
    if (!input || !field) return;
    const box = this.canvas.getBoundingClientRect();
    const k = box.width / stage.width;
    const top = input.lines ? 0 : input.$textTop;
    // Three points one unit apart give the axes of the input on the stage, and `k` turns them into
    // page pixels: at scale 2 on a canvas shown at half size, the steps of 2 become 1.
    const from = input.toStage(0, top);
    const right = input.toStage(1, top);
    const down = input.toStage(0, top + 1);
    const matrix = [right.x - from.x, right.y - from.y, down.x - from.x, down.y - from.y].map((value) => value * k);
    const { style } = field;
    style.transform = `matrix(${matrix.join()},${box.left + from.x * k},${box.top + from.y * k})`;
    const line = lineHeight(input.size);
    style.width = `${input.width}px`;
    style.height = `${input.lines ? Math.max(line, input.height) : line}px`;
    style.font = `${input.italic ? 'italic ' : ''}${input.bold ? 700 : 400} ${input.size}px/${line + input.lineGap}px ${
      input.family ? `${input.family}, ` : ''
    }${fontFamily}`;
    style.color = `#${input.colour.toString(16).padStart(6, '0')}`;
    style.textAlign = sides[input.alignX];
  }

  private fieldFor(lines: boolean): Field {
    let field = this.fields.get(lines);
    if (!field) {
      field = document.createElement(lines ? 'textarea' : 'input');
      this.fields.set(lines, field);
      field.style.cssText =
        'position:fixed;left:0;top:0;transform-origin:0 0;margin:0;padding:0;border:0;outline:0;background:none;' +
        'resize:none;overflow:hidden;box-sizing:border-box;user-select:text;z-index:1';
      field.spellcheck = false;
      field.autocomplete = 'off';
      // Half-composed text stays in the element until `compositionend` or `close` brings it over.
      field.addEventListener('input', (event) => (event as InputEvent).isComposing || this.take());
      field.addEventListener('compositionend', () => {
        this.take();
        this.input?.raise('composed', this.input.text);
      });
      field.addEventListener('blur', () => this.input?.blurNow());
      field.addEventListener('keydown', (event) => {
        const { key, isComposing } = event as KeyboardEvent;
        if (key === 'Enter' && !isComposing && !lines) this.input?.blurNow();
      });
      document.body.append(field);
    }
    return field;
  }

  /** Brings the input what stands in the element, and the element what the input made of it. */
  private take() {
    const { input, field } = this;
    if (!input || !field || input.$typed(field.value)) return;
    // Read before the value is replaced, which moves the cursor; if the text became shorter, the
    // cursor goes to its end.
    const end = Math.min(field.selectionStart ?? 0, input.text.length);
    field.value = input.text;
    field.setSelectionRange(end, end);
  }
}
