import type { ClientKinds, Parts } from '../../engine';
import { full } from '../../ui/kit/look';
import { eventPage } from '../theme/eventPage';

/** The page of a shop: its goods stand three in a row. */
export const shopPage = (rowClass: keyof ClientKinds, text: string) =>
  eventPage({
    scroll: { is: 'ListBox', ...full, left: 16, right: 16, top: 16, bottom: 16, empty: '货物还在路上', parts: {
      list: { is: 'List', rowClass, grid: { columns: 3, gap: 14, gapY: 18, pad: { top: 4, left: 5 } } },
    } },
  } satisfies Parts, text);
