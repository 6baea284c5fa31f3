import type { Run } from '../../engine';

/** Stands behind a sign of the markup that is text. It cannot be seen. */
const TEXT = '\u2060';
const SEGMENT = /\|(?!\u2060)/;
const PART = /&(?!\u2060)/;
const EQUALS = /=(?!\u2060)/;

/** Makes what a player typed stay text inside of styled text: `TextFlow(StringUtils.format(Lang.X, asText(name)))`. */
export const asText = (typed: string): string => typed.replaceAll(TEXT, '').replace(/[|&=]/g, `$&${TEXT}`);

/**
 * Reads styled text: "你好|C=0xFFD777&T=朋友|". Segments stand between "|"; one with an "&" has parts: T text, S size,
 * C colour, U underlined, H link, ST width and SC colour of the outline.
 */
export class TextFlowMaker {
  static generateTextFlow(text: string): Run[] {
    return TextFlowMaker.getSegments(text).map(TextFlowMaker.getSingleTextFlow).filter((run) => run.text);
  }

  static getSegments(text: string): string[] {
    return `${text}`.split(SEGMENT);
  }

  /** One segment; its text may be empty. */
  static getSingleTextFlow(segment: string): Run {
    const run: Run = { text: '' };
    const parts = segment.split(PART);
    if (parts.length === 1) run.text = segment;
    else for (const part of parts) if (part) style(run, part);
    run.text = run.text.replaceAll(TEXT, '');
    return run;
  }

  /** The same, cut into single characters: for texts that appear one by one. */
  static subTextFlow(runs: readonly Run[]): Run[] {
    return runs.flatMap((run) => [...run.text].map((text) => ({ ...run, text })));
  }
}

export const TextFlow = TextFlowMaker.generateTextFlow;

function style(run: Run, part: string) {
  const [key = '', value] = part.split(EQUALS);
  if (value === undefined) run.text = key;
  else if (key === 'T') run.text = value;
  else if (key === 'S') run.size = above0(parseFloat(value));
  else if (key === 'C') run.colour = colour(value);
  else if (key === 'U') run.underline = value === 'true';
  else if (key === 'H') run.link = value.replaceAll(TEXT, '');
  else if (key === 'ST') run.edge = above0(parseFloat(value));
  else if (key === 'SC') run.edgeColour = colour(value);
  else run.text = key;
}

const above0 = (n: number) => (n > 0 && n < Infinity ? n : undefined);

/** In decimal, or in hexadecimal behind "0x". */
function colour(value: string) {
  const n = parseInt(value);
  return n >= 0 ? n : undefined;
}
