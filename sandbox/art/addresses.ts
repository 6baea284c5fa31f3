/** Where the picture of a name lies: addresses at themselves, names of resources in "art/". */
export function addressOf(name: string): string {
  if (name.includes('/')) return name;
  return `art/${name.replace(/_(png|jpg)$/, '.$1').replace(/_fnt$/, '.fnt')}`;
}

/** The files of a name: a skeleton has three, a clip its sheet beside it, and a font has its picture beside it. */
export function filesOf(name: string): string[] {
  if (name.startsWith('dragon/')) return ['ske.dbbin', 'tex.json', 'tex.png'].map((file) => `${name}_${file}`);
  if (name.startsWith('mc/')) return [`${name}.json`, `${name}.png`];
  const url = addressOf(name);
  return name.endsWith('_fnt') ? [url, url.replace(/\.fnt$/, '_fnt.png')] : [url];
}
