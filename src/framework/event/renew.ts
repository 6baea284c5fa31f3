/** What an owner hears, and how that ends. */
interface Heard {
  readonly source: object;
  readonly name: string;
  readonly handler: Function;
  readonly end: () => void;
}
export type AllHeard = readonly Heard[];

let asking: { owner: object; before: AllHeard; now: Heard[] } | null = null;

const isSameNews = (a: Heard) => (b: Heard) => a.source === b.source && a.name === b.name;
const isSame = (a: Heard) => (b: Heard) => a.handler === b.handler && isSameNews(a)(b);

/**
 * Runs what an owner does again and again, and answers what he hears by it. Handlers that are made anew each time take the
 * place of those that heard the same news `before`.
 */
export function renew(owner: object, before: AllHeard, run: () => void): AllHeard {
  const outer = asking, now: Heard[] = [];
  asking = { owner, before, now };
  try {
    run();
  } finally {
    asking = outer;
  }
  const made = now.filter((one) => !before.some(isSame(one)));
  const replaced = before.filter((old) => !now.some(isSame(old)) && made.some(isSameNews(old)));
  for (const old of replaced) old.end();
  return [...before.filter((old) => !replaced.includes(old)), ...made];
}

/** Whoever lets others listen tells it here. What an owner has heard already, and not by a `renew`, is left alone. */
export function tellHeard(owner: object, heard: Heard, isNew: boolean): void {
  if (asking?.owner === owner && (isNew || asking.before.some(isSame(heard)))) asking.now.push(heard);
}
