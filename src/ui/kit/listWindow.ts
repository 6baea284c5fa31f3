import type { ClientKinds, Parts } from '../../engine';
import { across } from './look';

/** A window that is nothing but a list: `scroll` with its `list`. `empty` says that there is nothing. */
export const listWindow = (title: string, height: number, rowClass: keyof ClientKinds, empty = '') =>
  ({
    backRect: { is: 'Veil' },
    groupBg: {
      is: 'WinFrame', midX: 0, midY: 0, height, title, parts: {
        scroll: { is: 'ListBox', ...across, top: 84, bottom: 36, empty, parts: { list: { is: 'List', rowClass, column: { gap: 12 } } } },
      },
    },
  }) satisfies Parts;
