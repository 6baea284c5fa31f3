import type { Parts } from '../../engine';
import { full } from './look';

/** The colour of its words, and of the line around them. */
const words = {
  gold: [0x5a2c0c, 0xffe9b0],
  blue: [0xffffff, 0x1f4f80],
  green: [0xffffff, 0x2a6428],
  red: [0xffffff, 0x7a201e],
  grey: [0x4a423c, 0xe6e0d6],
  ink: [0xfff9ec, 0x232858],
  paper: [0x5a4534, 0xfff8e6],
} as const;

export type ButtonColour = keyof typeof words;

/** Nothing waits on a button that cannot be used. */
export const notOff = { off: { alpha: 0 } } as const;

/** Pressed, the face sinks by its foot; switched off, it is grey. */
export const buttonSkin = (name: ButtonColour) =>
  ({
    self: { is: 'Self', width: 230, height: 76 },
    imgBack: {
      is: 'Picture',
      ...full,
      source: `kit/button-${name}`,
      in: { down: { source: `kit/button-${name}-down` }, off: { source: 'kit/button-grey' } },
    },
    grpFace: {
      is: 'Group',
      midX: 0,
      midY: -2,
      row: { gap: 8, alignY: 'middle' },
      in: { down: { midY: 2 } },
      parts: {
        icon: { is: 'Picture', width: 40, height: 40 },
        label: {
          is: 'Label',
          size: 30,
          bold: true,
          letterGap: 2,
          colour: words[name][0],
          edge: name === 'gold' || name === 'paper' ? 0 : 2,
          edgeColour: words[name][1],
          in: { off: { colour: words.grey[0], edge: 0 } },
        },
      },
    },
    imgRed: { is: 'RedDot', in: notOff },
  }) satisfies Parts<'down' | 'off'>;

/** A round button that is a picture and nothing else. */
export const roundSkin = (source: string, size: number) =>
  ({
    self: { is: 'Self', width: size, height: size },
    imgBack: { is: 'Picture', ...full, source },
    imgRed: { is: 'RedDot', in: notOff },
  }) satisfies Parts<'off'>;
