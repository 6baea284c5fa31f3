/** A number that is pushed away from 0, and swings back without passing it. */
export class Spring {
  value = 0;
  private speed = 0;

  /** It is farthest away after `ms`. */
  constructor(private readonly ms: number) {}

  /** Pushes it that far from where it is; of many pushes at once the strongest counts. */
  push(far: number): void {
    this.speed = Math.max(this.speed, (far * Math.E) / this.ms);
  }

  pass(ms: number): void {
    const { value, speed } = this;
    if (!value && !speed) return;
    const pull = speed + value / this.ms, left = Math.exp(-ms / this.ms);
    this.value = (value + pull * ms) * left;
    this.speed = (speed - (pull * ms) / this.ms) * left;
    if (Math.abs(this.value) < 0.05 && Math.abs(this.speed) < 0.001) this.value = this.speed = 0;
  }
}
