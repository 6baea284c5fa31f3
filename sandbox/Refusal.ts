import { errorText } from './data';

/** What a handler throws when the answer is no. */
export class Refusal extends Error {
  override name = 'Refusal';

  constructor(readonly code: number) {
    super(`refused with ${code}`);
  }
}

/** Answers with a code of `game/errors/`. Whatever the handler has changed until here never happened. */
export function refuse(code: number): never {
  if (!errorText(code)) throw new Error(`game/errors/ says nothing of ${code}`);
  throw new Refusal(code);
}
