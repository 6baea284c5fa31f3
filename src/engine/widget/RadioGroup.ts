import type { Signal } from '../core/Emitter';
import { Emitter } from '../core/Emitter';
import type { CheckBox } from './CheckBox';

/** Check boxes of which only one is on. Raises "change" after a tap chose another. */
export class RadioGroup<V = any> extends Emitter {
  private readonly boxes = new Map<CheckBox, V>();
  private chosen: CheckBox | null = null;

  /** Takes a box in, with what it stands for. */
  add(box: CheckBox, value: V): this {
    this.boxes.set(box, value);
    box.on('change', this.tapped, this, { priority: Infinity });
    if (box.selected) this.selected = box;
    return this;
  }

  get selected(): CheckBox | null {
    return this.chosen;
  }
  set selected(box: CheckBox | null) {
    this.chosen = box;
    for (const other of this.boxes.keys()) other.selected = other === box;
  }

  /** What the chosen box stands for. */
  get value(): V | undefined {
    return this.chosen ? this.boxes.get(this.chosen) : undefined;
  }
  set value(value: V | undefined) {
    this.selected = [...this.boxes].find(([, v]) => v === value)?.[0] ?? null;
  }

  private tapped({ from }: Signal) {
    const box = from as CheckBox;
    const another = box !== this.chosen;
    this.selected = box;
    if (another) this.raise('change');
  }
}
