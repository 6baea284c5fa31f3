import { Button } from './Button';
import { checkBoxSkin } from './plainSkins';

/** A button that is on or off: its skin shows the state "selected". Raises "change" after a tap changed it. */
export class CheckBox<S extends object = any> extends Button<S> {
  static override skin: object | string | null = checkBoxSkin;

  private $selected = false;

  constructor() {
    super();
    this.on('tap', this.$flip, this, { priority: Infinity });
  }

  get selected() {
    return this.$selected;
  }
  set selected(value: boolean) {
    if (this.$selected === value) return;
    this.$selected = value;
    this.setOwnState('selected', value);
  }

  private $flip() {
    this.selected = !this.selected;
    this.raise('change');
  }
}
