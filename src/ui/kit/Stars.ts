import { Group, Picture, row } from '../../engine';

/** Stars in a row: those reached are gold, the others grey; half of one counts. */
export class Stars extends Group {
  private reached = 0;
  private all = 5;
  private side = 32;

  constructor() {
    super();
    this.arrange = row({ gap: -4 });
    this.show();
  }

  get value() {
    return this.reached;
  }
  set value(value: number) {
    this.reached = value;
    this.show();
  }

  /** How many there are; 0 shows only those reached. */
  get max() {
    return this.all;
  }
  set max(value: number) {
    this.all = value;
    this.show();
  }

  get size() {
    return this.side;
  }
  set size(value: number) {
    this.side = value;
    this.show();
  }

  private show() {
    const count = this.all || Math.ceil(this.reached);
    while (this.count > count) this.remove(this.at(this.count - 1)!);
    while (this.count < count) this.add(new Picture());
    for (let i = 0; i < count; i++) {
      const star = this.at(i) as Picture;
      const rest = this.reached - i;
      star.source = `kit/star-${rest >= 1 ? 'on' : rest >= 0.5 ? 'half' : 'off'}`;
      star.width = star.height = this.side;
    }
  }
}
