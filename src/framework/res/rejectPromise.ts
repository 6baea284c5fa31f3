import { AssetError, host, trouble } from '../../engine';
import { resHooks } from './resHooks';

/** Reports why something that was waited for failed. */
export function rejectPromise(reason: unknown): void {
  console.error(reason);
  resHooks.reportError(reason instanceof Error ? (reason.stack ?? reason.message) : String(reason));
}

/** Reports what nobody else catches. A native shell reports by itself what its page throws. */
export function reportErrors(isNative: boolean): void {
  // A missing picture stays on the console.
  trouble.report = (error) => (error instanceof AssetError ? console.error(error) : rejectPromise(error));
  if (isNative) return;
  host.offer('onerror', (message: unknown, source?: string, line?: number, column?: number, error?: Error) => {
    resHooks.reportError(error?.stack ?? `${message} (${source}:${line}:${column})`);
  });
}
