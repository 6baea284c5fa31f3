// Fights a part of many battles beside the others.
import { parentPort, workerData } from 'node:worker_threads';
import { register } from 'tsx/esm/api';

register();
const { tryBattles } = await import('../../sandbox/battle/trial.ts');
for (const { from, count } of workerData) parentPort.postMessage(tryBattles(from, count));
