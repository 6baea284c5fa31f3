import { Lang } from '../../framework/config/Lang';

/** The camps that a linked hero can fight for, in their order, with the colours of their names. */
export const linkedCamps: readonly { camp: number; colour: number; edge: number }[] = [
  { camp: 5, colour: 0xffdd93, edge: 0x76380e },
  { camp: 6, colour: 0xdeb0ff, edge: 0x432b90 },
  { camp: 1, colour: 0x77e7ff, edge: 0x184591 },
  { camp: 2, colour: 0xff7a7a, edge: 0x66140b },
  { camp: 3, colour: 0x5dff87, edge: 0x105563 },
];

export const campName = (camp: number): string => Lang.HERO_CAMP_NAME2[camp - 1] ?? '';
