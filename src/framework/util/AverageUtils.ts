/** The average of the latest samples. */
export class AverageUtils {
  private readonly samples: number[] = [];

  constructor(private readonly most = 10) {}

  push(sample: number): void {
    this.samples.push(sample);
    if (this.samples.length > this.most) this.samples.shift();
  }

  getValue(): number {
    return this.samples.reduce((sum, sample) => sum + sample, 0) / (this.samples.length || 1);
  }
}
