import type { Run } from '../../engine';
import { TextFlow } from './TextFlowMaker';

const NUMBER = /(\d+(?:\.\d+)?%?)/;

/** A character as wide as two letters. */
const isWide = (character: string) => character.codePointAt(0)! > 0xff;

/** Fills texts in, measures and cuts them. */
export class StringUtils {
  /** Puts the values into "{0}", "{1}" and so on. What a player typed passes through `asText` first. */
  static format(text: string, ...values: unknown[]): string {
    return text.replace(/\{(\d+)\}/g, (hole, index) => (index in values ? `${values[index]}` : hole));
  }

  /** Styled text in which all numbers have that colour. */
  static parseNumColorTextFlow(text: string, colour: number): Run[] {
    return TextFlow(text).flatMap((run) => (
      run.text.split(NUMBER).flatMap((part, i) => (part ? { ...run, text: part, ...(i % 2 && { colour }) } : []))
    ));
  }

  /** Names of two characters are made as wide as those of four, so that what follows them stands in line. */
  static attrNameAlign(name: string): string {
    return name.length === 2 && [...name].every(isWide) ? `${name[0]}　　${name[1]}` : name;
  }

  /** How long a text is; a Chinese character counts as two letters. */
  static getStringLength(text: string): number {
    let length = 0;
    for (const character of text) length += isWide(character) ? 2 : 1;
    return length;
  }

  /** As much of the beginning as is no longer than that, see `getStringLength`. */
  static cutOutString(text: string, length: number): string {
    let cut = '';
    for (const character of text) {
      length -= isWide(character) ? 2 : 1;
      if (length < 0) break;
      cut += character;
    }
    return cut;
  }
}
