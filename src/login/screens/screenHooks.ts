/** What the screens of the login ask of the start-up, which fills it in. */
export const screenHooks = {
  /** What the whole game needs is loaded: takes it over, and leads to the login. */
  coreLoaded: async (): Promise<void> => {},
};
