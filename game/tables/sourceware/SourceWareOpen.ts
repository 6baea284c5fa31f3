/** The places for wares in use: so many as there are rows. */
export interface SourceWareOpen {
  Name: string;
}
