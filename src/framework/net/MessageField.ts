import type { MessageType } from './MessageType';
import type { MessageTypes } from './MessageTypes';
import type { FieldSchema } from './schema';

/** How the plain values are told apart on the wire. */
const WIRES = {
  int32: 0,
  uint32: 0,
  sint32: 0,
  int64: 0,
  uint64: 0,
  sint64: 0,
  bool: 0,
  fixed64: 1,
  sfixed64: 1,
  double: 1,
  string: 2,
  bytes: 2,
  fixed32: 5,
  sfixed32: 5,
  float: 5,
} as const;

type Plain = keyof typeof WIRES;

const NOTHING = new Uint8Array(0);

/** A field of a message. */
export class MessageField {
  readonly id: number;
  readonly isRequired: boolean;
  readonly isRepeated: boolean;
  readonly isPacked: boolean;
  /** Of plain values: their kind, which is also the name of the method that reads and writes them. */
  readonly plain: Plain | null;
  /** Of a map: its keys. */
  readonly key: MessageField | null;
  readonly wire: number;
  /** What a message holds that came without it. */
  readonly default: unknown;
  private readonly type: string;

  constructor(
    readonly name: string,
    schema: FieldSchema,
    private readonly types: MessageTypes,
    scope = '',
  ) {
    this.id = schema.id;
    this.type = schema.type in WIRES ? schema.type : types.nameFrom(scope, schema.type);
    this.isRequired = schema.rule === 'required';
    this.isRepeated = schema.rule === 'repeated';
    this.isPacked = !!schema.options?.packed;
    this.key = schema.keyType ? new MessageField('key', { id: 1, type: schema.keyType }, types) : null;
    const values = schema.type in WIRES ? null : types.valuesOf(this.type);
    this.plain = values ? 'int32' : schema.type in WIRES ? (schema.type as Plain) : null;
    this.wire = this.plain ? WIRES[this.plain] : 2;
    const given = schema.options?.default;
    this.default = values ? (values[String(given)] ?? 0) : (given ?? this.zero);
  }

  /** The type of its values where they are messages. */
  get message(): MessageType {
    return this.types.get(this.type);
  }

  private get zero() {
    if (!this.plain) return undefined;
    if (this.plain === 'string') return '';
    return this.plain === 'bool' ? false : this.plain === 'bytes' ? NOTHING : 0;
  }
}
