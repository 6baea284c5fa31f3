/** The battlefield of the servers. */
export class LegionLightWarHelper {
  /** One for each team. */
  static readonly fightTypes: readonly number[] = [146, 147, 148];
}
