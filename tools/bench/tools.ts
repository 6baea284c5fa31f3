import type { Browser } from 'playwright-core';

/** What a bench in Node is given. */
export interface Tools {
  browser: Browser;
  /** The address of the built client. */
  site: string;
  /** The address of a page with PixiJS and one text. */
  bare: string;
}
