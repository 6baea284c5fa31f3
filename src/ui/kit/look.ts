/** Colours of words by the ground that they stand on. Codes that a text brings itself stay as they are. */
export const colours = {
  paper: { word: 0x5a4534, strong: 0x3a2418, weak: 0x655239, good: 0x1e7e03, bad: 0xc4161c, gold: 0x8f4c00 },
  ink: { word: 0xfff9ec, strong: 0xffffff, weak: 0xc3bfdd, good: 0x55e52d, bad: 0xff7a72, gold: 0xfdc44a },
  wood: 0xffe492,
  /** The line around words that stand on a picture. */
  line: 0x2a1a20,
} as const;

/** Names by rank on paper; 0 is plain, then green, blue, purple, orange, red, pink, gold and the rainbow. */
export const rankOnPaper = [0x5a4534, 0x2f7a2b, 0x1f66b0, 0x8a3cc0, 0xa85a00, 0xc42a1e, 0xb02a78, 0x8a6400, 0x8a3cc0] as const;
/** The same on ink. */
export const rankOnInk = [0xfff9ec, 0x7fcf7a, 0x6fb4f5, 0xc98cf2, 0xf6ac42, 0xff7a6a, 0xff8ad8, 0xfdc44a, 0xe0a8ff] as const;

const title = { size: 34, bold: true, letterGap: 4 } as const;
const heading = { size: 28, bold: true } as const;
const body = { size: 24 } as const;
const strong = { size: 24, bold: true } as const;
const note = { size: 22 } as const;

/** Words on paper: `lblName: { is: 'Label', ...onPaper.heading, text: '装备' }`. */
export const onPaper = {
  title: { ...title, colour: colours.paper.strong },
  heading: { ...heading, colour: colours.paper.word },
  body: { ...body, colour: colours.paper.word },
  strong: { ...strong, colour: colours.paper.word },
  note: { ...note, colour: colours.paper.weak },
  good: { ...strong, colour: colours.paper.good },
  bad: { ...strong, colour: colours.paper.bad },
} as const;

/** Words on ink, on wood and over a dark scene. */
export const onInk = {
  title: { ...title, colour: colours.wood },
  heading: { ...heading, colour: colours.ink.word },
  body: { ...body, colour: colours.ink.word },
  strong: { ...strong, colour: colours.ink.gold },
  note: { ...note, colour: colours.ink.weak },
  good: { ...strong, colour: colours.ink.good },
  bad: { ...strong, colour: colours.ink.bad },
} as const;

/** Words on a picture: they carry a dark line. */
export const onPicture = {
  title: { ...title, colour: colours.wood, edge: 4, edgeColour: colours.line },
  heading: { ...heading, colour: colours.ink.word, edge: 4, edgeColour: colours.line },
  body: { ...body, colour: colours.ink.word, edge: 4, edgeColour: colours.line },
  strong: { ...strong, colour: colours.ink.word, edge: 4, edgeColour: colours.line },
  note: { ...note, colour: colours.ink.word, edge: 4, edgeColour: colours.line },
  good: { ...strong, colour: colours.ink.good, edge: 4, edgeColour: colours.line },
  bad: { ...strong, colour: colours.ink.bad, edge: 4, edgeColour: colours.line },
} as const;

/** As large as the parent. */
export const full = { left: 0, right: 0, top: 0, bottom: 0 } as const;
/** As large as the screen, also behind what the device covers of its edges. */
export const beyond = { ...full, top: -140, bottom: -140 } as const;
/** Across paper, with the usual room at its sides. */
export const across = { left: 30, right: 30 } as const;
/** Behind words that stand on nothing else: `backRect: darkVeil`. */
export const darkVeil = { is: 'Veil', dark: 0.86 } as const;
/** A button beside others, as in a row: `btnTake: { is: 'GoldButton', ...small, label: '领取' }`. */
export const small = { width: 150, height: 64 } as const;

/** Says in a corner that a tile is chosen or taken, and leaves it to be seen: `imgTaken: { ...ticked, top: 0 }`. */
export const ticked = { is: 'Picture', right: 0, width: 40, height: 40, source: 'kit/check-on', touchable: false } as const;

/** The ground of a list's row; a selected one is golden: `imgBack: rowBack`. */
export const rowBack = { is: 'Picture', ...full, source: 'kit/row', in: { selected: { source: 'kit/row-own' } } } as const;
/** The same on ink. */
export const rowInk = { is: 'Picture', ...full, source: 'kit/row-ink', in: { selected: { source: 'kit/tab-ink-on' } } } as const;

/** A scene in a room that is less high: not squeezed, but cut around `middle` of its height, where most things stand. */
export const glimpse = (source: string, width: number, height: number, middle = 0.4) => {
  const whole = Math.round((width * 13) / 6);
  const imgSeen = { is: 'Picture', y: Math.round(height / 2 - whole * middle), width, height: whole, source } as const;
  return { is: 'Group', width, height, clip: 'box', touchable: false, childrenTouchable: false, parts: { imgSeen } } as const;
};
