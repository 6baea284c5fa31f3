import { expect, test } from 'vitest';
import { deflate } from '../../../engine/device/compress';
import { field, fillTables } from '../field';
import { BlobCompress } from './BlobCompress';

test('a record comes back from its bytes; what is none is none', async () => {
  fillTables();
  const battle = field();
  battle.play();
  const text = JSON.stringify(battle.record.createReport(true)), bytes = await BlobCompress.Compress(text);
  expect(bytes.length).toBeLessThan(text.length / 3);
  expect(JSON.stringify(await BlobCompress.Decompress(bytes))).toBe(text);
  for (const none of [bytes.subarray(0, 100), await BlobCompress.Compress('null'), await BlobCompress.Compress('{}')]) {
    expect(await BlobCompress.Decompress(none)).toBeNull();
  }
});

test('a few bytes that unpack to far more than a record are none', async () => {
  const text = new Uint8Array(64e6).fill(32);
  text.set(new TextEncoder().encode('{"cmd":[]}'));
  expect(await BlobCompress.Decompress(deflate(text))).toBeNull();
});
