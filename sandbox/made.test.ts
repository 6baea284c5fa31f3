/*
 * Checks that serveMade sends made files with the right type and first bytes, and that it returns
 * false and writes nothing for an address it cannot make.
 */
import type { IncomingMessage, ServerResponse } from 'node:http';
import { expect, test } from 'vitest';
import { serveMade } from './made';

async function ask(url: string) {
  const sent: unknown[] = [];
  const response = {
    writeHead: (status: number, headers: Record<string, string>) => (sent.push(status, headers['Content-Type']), response),
    end: (body: Uint8Array | string) => sent.push(Buffer.from(body as string).toString('latin1').slice(0, 4)),
  };
  // The spread is evaluated after the await, so sent already holds status, type and the first four
  // bytes.
  return [await serveMade({ url } as IncomingMessage, response as unknown as ServerResponse), ...sent];
}

test.each([
  ['/sound/effect_tap.mp3', true, 200, 'audio/wav', 'RIFF'],
  ['/sound/s_cn/fight/win/hv_win_1001.mp3?v=2', true, 200, 'audio/wav', 'RIFF'],
  ['/art/zhanli.fnt', true, 200, 'application/json', '{"im'],
  ['/art/kit.png', false],
])('%s', async (url, ...answer) => expect(await ask(url)).toEqual(answer));
