import { compileDecoder, type Decode } from './decoder';
import { MessageField } from './MessageField';
import type { MessageTypes } from './MessageTypes';
import type { PacketWriter } from './PacketWriter';
import type { FieldSchema } from './schema';

type Body = Record<string, any>;

/** Required, but written as 0 where it is not given. */
const MAY_LACK = /^(int32|uint32|sint32|fixed32|sfixed32|bool)$/;

/** One type of message: turns records into bytes and back. */
export class MessageType {
  private ownFields: MessageField[] | null = null;
  private reader: Decode | null = null;

  constructor(
    readonly name: string,
    private readonly schema: Record<string, FieldSchema>,
    private readonly types: MessageTypes,
  ) {}

  get fields(): readonly MessageField[] {
    this.ownFields ??= Object.entries(this.schema).map(([name, field]) => new MessageField(name, field, this.types, this.name));
    return this.ownFields;
  }

  /** Reads up to that place. Everything that was not sent is filled in. */
  get decode(): Decode {
    return (this.reader ??= compileDecoder(this));
  }

  encode(body: Body, packet: PacketWriter): void {
    for (const field of this.fields) {
      const value = body[field.name];
      if (field.key) writeMap(field, field.key, value, packet);
      else if (field.isRepeated) writeList(field, value, packet);
      else if (value !== undefined && value !== null) writeOne(field, value, packet);
      else if (field.isRequired) {
        if (!MAY_LACK.test(field.plain ?? '')) throw new Error(`missing required '${field.name}' of ${this.name}`);
        writeOne(field, 0, packet);
      }
    }
  }
}

function writeOne(field: MessageField, value: any, packet: PacketWriter) {
  packet.uint32((field.id << 3) | field.wire);
  if (field.plain) packet[field.plain](value as never);
  else packet.sized(() => field.message.encode(value as Body, packet));
}

function writeList(field: MessageField, list: unknown[] | undefined, packet: PacketWriter) {
  if (!list?.length) return;
  const { plain } = field;
  if (!plain || !field.isPacked) {
    for (const value of list) writeOne(field, value, packet);
    return;
  }
  packet.uint32((field.id << 3) | 2);
  packet.sized(() => {
    for (const value of list) packet[plain](value as never);
  });
}

function writeMap(field: MessageField, key: MessageField, map: Body | undefined, packet: PacketWriter) {
  for (const [name, value] of Object.entries(map ?? {})) {
    packet.uint32((field.id << 3) | 2);
    packet.sized(() => {
      writeOne(key, key.plain === 'bool' ? name === 'true' : name, packet);
      packet.uint32((2 << 3) | field.wire);
      if (field.plain) packet[field.plain](value as never);
      else packet.sized(() => field.message.encode(value as Body, packet));
    });
  }
}
