// Paints a part of many pictures beside the others.
import { parentPort, workerData } from 'node:worker_threads';
import { register } from 'tsx/esm/api';

register();
const { paintFiles } = await import('./paintAll.ts');
const { names, outFolder } = workerData;
parentPort.postMessage(await paintFiles(names, outFolder));
