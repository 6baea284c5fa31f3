/** The connection as the controllers see it. `MainSocket` fills it in. */
export interface Line {
  /** Does anybody wait for an answer? */
  readonly isAsking: boolean;
  /** `refused` gets the code of a failure; without it the connection tells the player. */
  send(id: number, body: object | undefined, reply?: (body: any) => void, refused?: (code: number) => void): void;
  /** The one listener of a push; a later one replaces it. */
  listen(id: number, handler: (body: any) => void, owner: object): void;
  /** Without a number: all of them. */
  unlisten(id?: number): void;
}

export const line: { to: Line | null } = { to: null };

/** The connection; there is one from the start of the client on. */
export function theLine(): Line {
  if (!line.to) throw new Error('there is no connection yet: MainSocket has not been made');
  return line.to;
}
