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

/** What "config/protoMap.json" says of a number. Without a request it is a push, without a response nothing answers. */
export interface Numbered {
  request?: string;
  response?: string;
  /** It changes nothing, so that asking twice does no harm. */
  asks?: 1;
  /** The client sends it by itself: the player need not know when it has not reached the server. */
  aside?: 1;
}

export type ProtoMap = Record<string, Numbered>;
