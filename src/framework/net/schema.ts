/** "protobuf-bundles.json": packages hold messages and enumerations, messages can hold more of them. */
export interface Schema {
  nested?: Record<string, Schema>;
  /** Of a message. */
  fields?: Record<string, FieldSchema>;
  /** Of an enumeration. */
  values?: Record<string, number>;
}

export interface FieldSchema {
  id: number;
  type: string;
  rule?: string;
  /** Of a map. */
  keyType?: string;
  options?: { packed?: boolean; default?: unknown };
}

/** "config/protoMap.json": the types by number. Without a request it is a push, without a response nothing answers. */
export type ProtoMap = Record<string, { request?: string; response?: string }>;
