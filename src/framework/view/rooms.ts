/**
 * The folder that a file of the client loads with: the second below `src`. What lies directly in a wing is one more, and so
 * is the folder `fight` of a feature: what its battles add comes with the first of them. What wings add to the icons of the
 * city, in folders of that name, comes with the others there.
 */
export function roomOf(path: string): string {
  const room = /\/src\/([^/]+(?:\/[^/]+(?=\/)(?:\/fight(?=\/))?)?)\//.exec(path)?.[1] ?? '';
  return room.endsWith('/icons') ? 'main/icons' : room;
}
