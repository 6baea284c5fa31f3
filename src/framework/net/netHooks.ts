/** Where a server is. */
export interface Address {
  host: string;
  port: number;
}

/** The code of a failure of which the player hears otherwise, or not at all. */
export const SILENT = 907;

/** What the connection asks of the game above it. The login, the toasts and the scenes fill it in. */
export const netHooks = {
  /** The login server that was chosen; null where there is none. */
  loginServer: (): Address | null => null,
  /** Are connections to be encrypted? */
  secure: (): boolean => false,
  /** Tells the player why something was refused. */
  refused: (_code: number): void => {},
  /** Covers the screen while a lost connection is sought, and uncovers it. */
  reconnecting: (_isOn: boolean): void => {},
  /** The server cannot be reached: asks the player whether to go on trying, or to go back to the login. */
  unreachable: (retry: () => void, _leave: () => void): void => retry(),
  /** The account was entered elsewhere. */
  robbed: (): void => {},
  /** Back to the login scene; `noKitLogin`: without asking the host to log in. */
  showLogin: (_noKitLogin: boolean): void => {},
};
