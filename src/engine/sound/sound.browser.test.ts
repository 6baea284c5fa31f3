import { expect, test } from 'vitest';
import { open } from '../../../tests/browser/browser';
import type * as Engine from '../index';
import type * as Speaker from './speaker';

declare const engine: typeof Engine & typeof Speaker;

/** A WAV file of one second of silence. */
function second(): Buffer {
  const bytes = Buffer.alloc(44 + 8000, 128);
  bytes.write('RIFF\x64\x1f\0\0WAVEfmt \x10\0\0\0\x01\0\x01\0', 0, 'latin1');
  bytes.writeUInt32LE(8000, 24);
  bytes.writeUInt32LE(8000, 28);
  bytes.writeUInt32LE(0x80001, 32);
  bytes.write('data', 36);
  bytes.writeUInt32LE(8000, 40);
  return bytes;
}

test('a sound is decoded, ends on time before the first tap, and is heard after it', async () => {
  const client = await open('/tests/browser/pages/rectangle.html');
  const content = `import * as engine from '/src/engine/index.ts'; import * as speaker from '/src/engine/sound/speaker.ts';
    window.engine = { ...engine, ...speaker };`;
  await client.page.addScriptTag({ type: 'module', content });
  await client.page.waitForFunction(() => 'engine' in window);
  const silent = await client.page.evaluate(async (bytes) => {
    const { Sound, frames } = engine;
    // What the test itself does counts as a tap.
    Object.defineProperty(navigator, 'userActivation', { value: { hasBeenActive: false } });
    const sound = await Sound.read(Uint8Array.from(bytes).buffer);
    const ends: string[] = [];
    sound.play().onEnd = () => ends.push('once');
    Object.assign(window, { music: sound.play(0, 0) });
    frames.frame(999);
    const before = [...ends];
    frames.frame(2);
    return { seconds: sound.seconds, before, ends, heard: engine.speaker['context'] !== null };
  }, [...second()]);
  expect(silent).toEqual({ seconds: 1, before: [], ends: ['once'], heard: false });
  await client.tap(100, 100);
  await client.page.waitForFunction(() => engine.speaker['context']?.state === 'running');
  const loops = await client.page.evaluate(() => {
    const { music } = window as unknown as { music: { voice: { source: AudioBufferSourceNode } | null } };
    return music.voice?.source.loop;
  });
  expect(loops).toBe(true);
});
