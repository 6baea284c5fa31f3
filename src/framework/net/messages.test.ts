import protobuf from 'protobufjs';
import { expect, test } from 'vitest';
import { CRC } from './CRC';
import { MessageTypes } from './MessageTypes';
import { PacketReader } from './PacketReader';
import { PacketWriter } from './PacketWriter';
import type { Schema } from './schema';

const source = `syntax = "proto2"; package t;
  enum Mood { CALM = 3; WILD = 7; }
  message All {
    required int32 a = 1; optional int64 b = 2; optional sint32 c = 3; optional sint64 d = 4; optional uint32 e = 5;
    optional uint64 f = 6; optional fixed32 g = 7; optional sfixed32 h = 8; optional fixed64 i = 9; optional sfixed64 j = 10;
    optional float k = 11; optional double l = 12; optional bool m = 13; optional string n = 14; optional bytes o = 15;
    optional Mood p = 16 [default = WILD]; repeated int32 q = 17; repeated sint64 r = 18 [packed = true]; repeated string s = 19;
    map<string, int32> t = 20; map<int32, All> u = 21; optional All v = 22; repeated All w = 23; optional int32 x = 3000 [default = 5];
  }`;
const library = protobuf.parse(source, { keepCase: true }).root.lookupType('t.All');
const types = new MessageTypes(library.root.toJSON() as Schema);

const own = {
  encode(body: object, type = 't.All') {
    const packet = new PacketWriter();
    types.get(type).encode(body, packet);
    return packet.data.slice();
  },
  decode: (bytes: Uint8Array, type = 't.All') => types.get(type).decode(new PacketReader(bytes), bytes.length),
};

const full = {
  a: -7, b: -(2 ** 40) - 3, c: -5, d: -(2 ** 45), e: 4e9, f: 2 ** 52, g: 4e9, h: -4, i: 2 ** 41, j: -(2 ** 41) - 1,
  k: 0.5, l: Math.PI, m: true, n: '\ufeffa 李白 🐉', o: new Uint8Array([0, 255]), p: 3, q: [1, -1, 300], r: [-1, 2 ** 40], s: ['', 'x'.repeat(200)],
  t: { one: 1, two: -2 }, u: { '-5': { a: 1 } }, v: { a: 2, n: '长'.repeat(6000) }, w: [{ a: 3 }, { a: 4 }], x: 6,
};

test('what is written here is read by the library, and the other way round', () => {
  const read = library.toObject(library.decode(own.encode(full)), { longs: Number, bytes: Array });
  expect(read).toEqual({ ...full, o: [0, 255] });
  expect(own.decode(new Uint8Array(library.encode(library.fromObject(full)).finish()))).toMatchObject(full);
  expect(own.decode(own.encode(full))).toMatchObject(full);
});

test('what was not sent is filled in, what is unknown is passed over', () => {
  const plain = { a: 1, b: 0, k: 0, m: false, n: '', p: 7, q: [], t: {}, v: undefined, w: [], x: 5 };
  expect(own.decode(own.encode({ a: 1 }))).toMatchObject(plain);
  const unknown = [
    0xa8, 0x3f, 5, 0xa9, 0x3f, 1, 2, 3, 4, 5, 6, 7, 8, 0xaa, 0x3f, 1, 9, 0xab, 0x3f, 8, 1, 0xac, 0x3f, 0xad, 0x3f, 1, 2, 3, 4,
  ];
  expect(own.decode(new Uint8Array([...unknown, 8, 1]))).toMatchObject(plain);
  expect(own.encode({})).toEqual(new Uint8Array([8, 0]));
});

test.each([
  ['a missing field', [16, 1], "missing required 'a'"],
  ['a cut number', [8], 'cut off'],
  ['a cut text', [8, 1, 0x72, 9, 65], 'cut off'],
  ['a message that overruns', [8, 1, 0xb2, 1, 2, 8, 0x80, 1], 'does not end'],
])('%s is an error', (_, bytes, message) => {
  expect(() => own.decode(new Uint8Array(bytes))).toThrow(message);
});

test('unknown types are told by name', () => {
  expect(() => types.get('no.All')).toThrow("missing namespace descriptor 'no'");
  expect(() => types.get('t.None')).toThrow("missing proto descriptor 't.None'");
});

test.each([
  ['', 0xffff],
  ['123456789', 0x374b],
  ['abc', 0x4957],
  [new Uint8Array([8, 1]), 0xc7b0],
])('the check value of %s', (from, value) => {
  expect(CRC.CRC16(from)).toBe(value);
});

const fixed = ['double', 'float', 'fixed32', 'fixed64', 'short', 'long'] as const;
test.each(fixed)('a %s fits behind a full buffer', (kind) => {
  const packet = new PacketWriter();
  packet.bytes(new Uint8Array(254));
  packet[kind](7);
  expect(packet.data.subarray(256).some((byte) => byte > 0)).toBe(true);
});
