/** What the resources ask of the game above them. */
export const resHooks = {
  /** Sends an error to the web service. */
  reportError: (_text: string): void => {},
};
