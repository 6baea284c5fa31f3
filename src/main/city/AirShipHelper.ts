/** What the city remembers while the game runs. */
export class AirShipHelper {
  /** The city has not been seen yet: it opens more slowly. */
  static showOpen = true;
}
