/** What was written behind a command is not what it takes. */
export class WrongWord extends Error {
  override name = 'WrongWord';
}

/** The whole number that was written there. */
export function numberIn(text: string, option: string, most = Number.MAX_SAFE_INTEGER): number {
  if (!/^\d+$/.test(text) || Number(text) > most) throw new WrongWord(`${option} takes a whole number, not '${text}'`);
  return Number(text);
}
