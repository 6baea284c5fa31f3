/** What the server's result codes mean, in the player's words. */
export const ErrorMessage: { readonly [code: number]: string } = {};

/** Puts the texts of a file into `ErrorMessage`. */
export function fillErrors(texts: Record<string, string>): void {
  Object.assign(ErrorMessage, texts);
}
