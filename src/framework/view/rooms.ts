/**
 * The folder that a file of the client loads with: the second below `src`. What lies directly in a wing is one more, and so
 * is the folder `fight` of a feature: what its battles add comes with the first of them.
 */
export function roomOf(path: string): string {
  return /\/src\/([^/]+(?:\/[^/]+(?=\/)(?:\/fight(?=\/))?)?)\//.exec(path)?.[1] ?? '';
}
