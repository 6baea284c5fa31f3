import { readFileSync, statSync } from 'node:fs';
import protobuf from 'protobufjs';
import { CRC } from '../src/framework/net/CRC';
import type { ProtoMap } from '../src/framework/net/schema';
import { buildFile } from './data';

const FILES = ['config/protoMap.json', 'protobuf-bundles.json'] as const;
const read = (name: string) => JSON.parse(readFileSync(buildFile(name), 'utf8'));

const HEAD = 8;

let known: { stamp: string; protocol: Protocol } | undefined;

/** The frames as the server sees them, by the same files that the client reads. */
export class Protocol {
  /** That of the files as they are now. */
  static current(): Protocol {
    const stamp = FILES.map((name) => statSync(buildFile(name)).mtimeMs).join();
    if (known?.stamp !== stamp) known = { stamp, protocol: new Protocol() };
    return known.protocol;
  }

  readonly map: ProtoMap = read(FILES[0]);
  private readonly root = protobuf.Root.fromJSON(read(FILES[1]));

  /** Reads a client's frame. One that is damaged is an error. */
  read(frame: Uint8Array): { id: number; sequence: number; body: any } {
    const view = new DataView(frame.buffer, frame.byteOffset, frame.length);
    const id = view.getUint16(0);
    const bytes = frame.subarray(HEAD);
    if (view.getUint16(2) !== CRC.CRC16(bytes)) throw new Error(`message ${id} arrived damaged`);
    const name = this.map[id]?.request;
    if (!name) throw new Error(`nobody may send ${id}`);
    const type = this.root.lookupType(name);
    const body = type.toObject(type.decode(bytes), { longs: Number, defaults: true, arrays: true, objects: true });
    return { id, sequence: view.getUint32(4), body };
  }

  /** The frame of a push, or with a code that of an answer. */
  write(id: number, code: number | null, body: object | null | undefined): Uint8Array {
    const name = this.map[id]?.response;
    const bytes = name && body ? this.encode(name, body) : new Uint8Array(0);
    const head = code === null ? [id >> 8, id & 255] : [id >> 8, id & 255, code >> 8, code & 255];
    return new Uint8Array([...head, ...bytes]);
  }

  private encode(name: string, body: object) {
    const type = this.root.lookupType(name), message = type.fromObject(body);
    spare(type, message);
    return type.encode(message).finish();
  }
}

/** Leaves out what need not be sent, as any server may: the client fills it in. */
function spare(type: protobuf.Type, message: Record<string, any>) {
  for (const { name, required, repeated, map, resolvedType, typeDefault } of type.fieldsArray) {
    const value = message[name], isMany = repeated || map, inner = resolvedType instanceof protobuf.Type ? resolvedType : null;
    if (inner && value) for (const one of isMany ? Object.values<object>(value) : [value]) spare(inner, one);
    if (required || isMany) continue;
    const saysNothing = inner ? value && !inner.encode(value).len : `${value}` === `${typeDefault}`;
    if (saysNothing) delete message[name];
  }
}
