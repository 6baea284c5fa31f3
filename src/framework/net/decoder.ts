import type { MessageField } from './MessageField';
import type { MessageType } from './MessageType';
import type { PacketReader } from './PacketReader';

export type Decode = (packet: PacketReader, end: number) => any;

/**
 * Writes the function that reads one type of message, as its own author would: a loop over a switch, and one record
 * with every field in it. Nothing else comes near it in speed. Of the schema only checked names and numbers get in.
 */
export function compileDecoder(type: MessageType): Decode {
  const { fields } = type;
  const start = fields.map((field) => `let f${number(field)} = ${first(field)};`);
  const required = fields.filter((field) => field.isRequired);
  const code = `
    return (p, end) => {
      ${start.join('\n')}
      while (p.position < end) {
        const tag = p.uint32();
        switch (tag) {
          ${fields.map(cases).join('\n')}
          default: p.skip(tag);
        }
      }
      p.finish(end);
      ${required.map((field) => `if (f${number(field)} === undefined) missing('${name(field)}');`).join('\n')}
      return { ${fields.map((field) => `${name(field)}: f${number(field)}`).join(', ')} };
    };`;
  const inner = Object.fromEntries(fields.filter((field) => !field.plain).map((field) => [number(field), later(field)]));
  const defaults = Object.fromEntries(fields.map((field) => [number(field), field.default]));
  return new Function('inner', 'defaults', 'missing', code)(inner, defaults, missing) as Decode;
}

function cases(field: MessageField): string {
  const id = number(field);
  const value = read(field);
  if (field.key) {
    // An entry is a message of its own: 1 the key, 2 the value.
    return `case ${tag(id, 2)}: {
      const last = p.end();
      let key = ${JSON.stringify(field.key.default)}, value = defaults[${id}];
      while (p.position < last) {
        const tag = p.uint32();
        if (tag === ${tag(1, field.key.wire)}) key = ${read(field.key)};
        else if (tag === ${tag(2, field.wire)}) value = ${value};
        else p.skip(tag);
      }
      p.finish(last);
      f${id}[key] = value;
      break;
    }`;
  }
  if (!field.isRepeated) return `case ${tag(id, field.wire)}: f${id} = ${value}; break;`;
  const single = `case ${tag(id, field.wire)}: f${id}.push(${value}); break;`;
  if (field.wire === 2) return single;
  return `${single}
    case ${tag(id, 2)}: {
      const last = p.end();
      while (p.position < last) f${id}.push(${value});
      p.finish(last);
      break;
    }`;
}

const tag = (id: number, wire: number) => ((id << 3) | wire) >>> 0;

const read = (field: MessageField) => (field.plain ? `p.${field.plain}()` : `inner[${number(field)}](p, p.end())`);

function first(field: MessageField) {
  if (field.key) return '{}';
  if (field.isRepeated) return '[]';
  return field.isRequired ? 'undefined' : `defaults[${number(field)}]`;
}

/** The type of a field is made ready when a message brings it. */
function later(field: MessageField): Decode {
  return (packet, end) => field.message.decode(packet, end);
}

function number(field: MessageField) {
  if (!Number.isInteger(field.id)) throw new Error(`the field ${field.name} has no number`);
  return field.id;
}

function name(field: MessageField) {
  if (!/^[a-z]\w*$/i.test(field.name)) throw new Error(`no field can be called ${JSON.stringify(field.name)}`);
  return field.name;
}

function missing(field: string): never {
  throw new Error(`missing required '${field}'`);
}
