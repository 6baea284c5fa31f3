/** The folder that a file of the client loads with: the second below `src`. What lies directly in a wing is one more. */
export function roomOf(path: string): string {
  return /\/src\/([^/]+(?:\/[^/]+(?=\/))?)\//.exec(path)?.[1] ?? '';
}
