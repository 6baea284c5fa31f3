import type { Visual } from '../display/Visual';

export type KindClass = new () => Visual;

const kinds = new Map<string, KindClass>();

/** Makes a class known by name, for skins and for lists. Its type joins `Kinds`. */
export function registerKind(name: string, kind: KindClass): void {
  kinds.set(name, kind);
}

/** The class that was registered under that name. */
export function kindOf(name: string): KindClass {
  const kind = kinds.get(name);
  if (!kind) throw new Error(`No class is registered as "${name}"`);
  return kind;
}
