/** What the server's result codes mean, in the player's words. */
export const ErrorMessage: { readonly [code: number]: string } = {};

const BUSY = 2;

/** The same for every code: one that nobody has named tells its number. */
export const errorText = (code: number): string => ErrorMessage[code] ?? `${ErrorMessage[BUSY] ?? ''} (${code})`;

/** Puts the texts of a file into `ErrorMessage`. */
export function fillErrors(texts: Record<string, string>): void {
  Object.assign(ErrorMessage, texts);
}
