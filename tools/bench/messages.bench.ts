/*
 * Decodes the same bytes with the game's `MessageTypes` and with protobufjs and answers the ratio
 * of their times; below 1 the game's decoder is faster. Both get the same schemas, which must have
 * been built before.
 */
import { readFileSync } from 'node:fs';
import protobuf from 'protobufjs';
import { MessageTypes } from '../../src/framework/net/MessageTypes';
import { PacketReader } from '../../src/framework/net/PacketReader';
import { median, timeOf, type Bench } from './figures';

const PUSH = 'item.S2c_Frame';

/** Decoding a push of 500 bag items against the Protocol Buffers library's own decoder. */
export const bench: Bench<'messages.vs_runtime', unknown> = {
  figures: { 'messages.vs_runtime': { unit: 'x', reach: 1 } },
  async measure() {
    const schemas = JSON.parse(readFileSync('build/public/protobuf-bundles.json', 'utf8'));
    const library = protobuf.Root.fromJSON(schemas).lookupType(PUSH);
    const own = new MessageTypes(schemas).get(PUSH);
    const iinfo = Array.from({ length: 500 }, (_, i) => ({
      Id: i + 1, ItemNo: 10001 + (i % 90), Amount: (i * 37) % 5000, Rare: i % 7, Star: i % 6,
    }));
    const push = new Uint8Array(library.encode(library.fromObject({ iinfo })).finish());
    // The reader is made inside the timed call, so its cost counts.
    const decode = () => own.decode(new PacketReader(push), push.length);
    // Taken in turns, so that both meet the same machine.
    const ratios = Array.from({ length: 9 }, () => timeOf(decode) / timeOf(() => library.decode(push)));
    return { 'messages.vs_runtime': median(ratios) };
  },
};
