import type { Visual } from '../display/Visual';
import type { List } from './List';
import { rowSkin } from './plainSkins';
import { Pose } from './Pose';
import { Widget } from './Widget';

/** Shows one item of a list; can also stand alone, with `data` set by hand. */
export class Row<T = any, S extends object = any> extends Widget<S> {
  static override skin: object | string | null = rowSkin;

  private $data: T | undefined;
  private $filled = false;
  private $index = -1;
  private $selected = false;
  /** How it and its parts were before any item changed them. */
  private $poses: Pose[] = [];
  private $posed: object | null = null;
  private $firstState: string = '';
  /** The list that it is a row of. */
  list: List<T> | null = null;

  constructor() {
    super();
    this.touchable = true;
  }

  /** Setting it always refreshes the row, also with the same object. */
  get data(): T {
    return this.$data as T;
  }
  set data(value: T) {
    this.$data = value;
    if (!this.$ready) this.$build();
    this.$filled = true;
    this.dataChanged();
  }

  /** Its place in the list; -1 for one that stands alone. */
  get index() {
    return this.$index;
  }
  set index(value: number) {
    if (this.$index === value) return;
    this.$index = value;
    this.indexChanged();
  }

  get selected() {
    return this.$selected;
  }
  set selected(value: boolean) {
    if (this.$selected === value) return;
    this.$selected = value;
    this.setOwnState('selected', value && !this.list?.$isPlain);
    this.selectionChanged();
  }

  /** Shows the data. Called at each setting, also with the same object. */
  protected dataChanged(): void {
    const { $data: data } = this;
    const { label } = this.ui as Record<string, { text?: string }>;
    if (label && (typeof data === 'string' || typeof data === 'number')) label.text = `${data}`;
  }

  protected selectionChanged(): void {}

  /** Called when it shows the same item at another place of the list. */
  protected indexChanged(): void {}

  protected override partsReady() {
    if (this.$filled) this.dataChanged();
  }

  /** Shows another item; nothing that the last one moved, greyed or hid stays that way. */
  $rebind(data: T, index: number, selected: boolean): void {
    if (!this.$ready) this.$build();
    if (this.$posed === this.ui) this.$settleDown();
    else this.$pose();
    const turned = this.$selected !== selected;
    this.$selected = selected;
    this.$index = index;
    this.setOwnState('selected', selected && !this.list?.$isPlain);
    this.$show(data);
    if (turned) this.selectionChanged();
  }

  /** What it fails to show it does not show at all: half of it would be another item's still, and so would its buttons. */
  $show(data: T): void {
    try {
      this.data = data;
    } catch (error) {
      this.$data = undefined;
      this.$filled = this.visible = false;
      throw error;
    }
  }

  /** The scale that the layout of the list counts: not the one of a movement that runs. */
  get $rest(): Pose {
    return (this.$poses[0] ??= new Pose(this));
  }

  private $pose() {
    const parts = Object.values(this.ui as Record<string, Visual>);
    this.$posed = this.ui;
    this.$poses = [this, ...parts.filter((part) => part !== this)].map((part) => new Pose(part));
    this.$firstState = this.state;
  }

  private $settleDown() {
    this.$stopTimelines();
    this.setOwnState('selected', false);
    this.state = this.$firstState as typeof this.state;
    for (const pose of this.$poses) pose.restore();
  }
}
