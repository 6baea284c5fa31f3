/** Moves who hides from the bees; he stands still. */
export class HideBeeRoleCtrCom {
  onEnabled(): void {}

  /** Each frame. */
  update(): void {}
}
