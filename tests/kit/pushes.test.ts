/*
 * Pushes each message that the client never asks for at a player in the city, once bare and once
 * filled, and collects what goes wrong. The messages are built from the bundled protobuf types,
 * and errors reach the list through the engine's trouble hook. Entering the game must come first,
 * as it starts the client.
 */
import { readFileSync } from 'node:fs';
import protobuf from 'protobufjs';
import { expect, test, vi } from 'vitest';
import { Protocol } from '../../sandbox/protocol';
import { trouble } from '../../src/engine';
import { enter } from './tour';
import { starts } from './tourStarts';

/** With these the server ends the connection. */
const FAREWELLS = [504, 742, 1448];
/**
 * Optional fields are filled at depths 0 to 2 only, so a type that contains itself comes to an
 * end; required ones are filled at any depth.
 */
const DEEPEST = 3;

/** A message with nothing but what it needs, or with a 1 in each of its fields. */
function made(type: protobuf.Type, isFull: boolean, depth = 0): object {
  const fields = type.fieldsArray.map((field) => field.resolve()).filter(({ required }) => required || (isFull && depth < DEEPEST));
  return Object.fromEntries(fields.map(({ name, type, map, repeated, resolvedType: inner }) => {
    const plain = type === 'bytes' ? new Uint8Array() : type === 'string' && !isFull ? '' : +isFull;
    const value = inner instanceof protobuf.Type ? made(inner, isFull, depth + 1) : plain;
    return [name, map ? { 1: value } : repeated ? [value] : value];
  }));
}

test.each([['empty', false], ['full', true]])('the server may push anything at any time, as %s as it may be', async (_, isFull) => {
  for (const method of ['error', 'warn'] as const) vi.spyOn(console, method).mockImplementation(() => {});
  const root = protobuf.Root.fromJSON(JSON.parse(readFileSync('build/public/protobuf-bundles.json', 'utf8')));
  const { server, crawl } = await enter(starts.gods), faults: string[] = [];
  for (const [id, { request, response }] of Object.entries(Protocol.current().map)) {
    if (request || FAREWELLS.includes(+id)) continue;
    // Set anew for each message, so that a fault carries the id of the push that caused it.
    trouble.report = (error) => void (/^(AssetError|NotBuilt)$/.test((error as Error).name) || faults.push(`${id}: ${(error as Error).stack}`));
    server.player.visit!.push(+id, made(root.lookupType(response!), isFull));
    await crawl.rest();
    await crawl.backTo(null);
  }
  crawl.end();
  expect(faults).toEqual([]);
});
