import { MessageType } from './MessageType';
import type { Schema } from './schema';

/** The messages of a schema file. Each is made ready when it is first used. */
export class MessageTypes {
  private readonly known = new Map<string, MessageType>();

  constructor(private readonly root: Schema) {}

  /** By the name of the package, a full stop and the name of the message. */
  get(name: string): MessageType {
    let type = this.known.get(name);
    if (!type) {
      const schema = this.find(name);
      if (!schema?.fields) throw new Error(`missing proto descriptor '${name}'`);
      type = new MessageType(name, schema.fields, this);
      this.known.set(name, type);
    }
    return type;
  }

  /** The values of an enumeration, null where that name is a message's. */
  valuesOf(name: string): Record<string, number> | null {
    return this.find(name)?.values ?? null;
  }

  /** The full name of a type that a message names from where it stands. */
  nameFrom(scope: string, type: string): string {
    for (let at = scope; at; at = at.slice(0, Math.max(0, at.lastIndexOf('.')))) {
      if (this.find(`${at}.${type}`)) return `${at}.${type}`;
    }
    return type;
  }

  private find(name: string) {
    const [space, ...path] = name.split('.');
    let at = inside(this.root, space!);
    if (!at) throw new Error(`missing namespace descriptor '${space}'`);
    for (const step of path) at = at && inside(at, step);
    return at;
  }
}

const inside = (schema: Schema, name: string) =>
  schema.nested && Object.hasOwn(schema.nested, name) ? schema.nested[name] : undefined;
