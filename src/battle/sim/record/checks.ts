/** Is it of that form? What it holds besides is taken out. */
export type Check = (value: any) => boolean;

// What data of strangers is made of.

/** What every object has: no name of ours, and no key of a table. */
const inherited: object = {};

export const number: Check = Number.isFinite;
export const flag: Check = (value) => typeof value === 'boolean';
export const text: Check = (value) => typeof value === 'string';
/** A name that art and tables can have. */
export const name: Check = (value) => typeof value === 'string' && /^\w*$/.test(value) && !(value in inherited);
export const id: Check = (value) => number(value) || name(value);
export const maybe = (check: Check): Check => (value) => value === null || check(value);
export const within = (from: number, to: number): Check => (value) => Number.isInteger(value) && value >= from && value <= to;

export const listOf = (check: Check, most = Infinity): Check => (value) => {
  return Array.isArray(value) && value.length <= most && value.every(check);
};

/** The entries that are none are taken out, and so are those behind so many. */
export const someOf = (check: Check, most = Infinity): Check => (value) => {
  if (!Array.isArray(value)) return false;
  let kept = 0;
  for (let i = 0, n = Math.min(value.length, most); i < n; i++) if (check(value[i])) value[kept++] = value[i];
  value.length = kept;
  return true;
};

const isObject = (value: unknown) => typeof value === 'object' && value !== null && !Array.isArray(value);

/** A record of known fields. Any may be missing, but for `needed` ones. */
export const recordOf = (fields: Readonly<Record<string, Check>>, ...needed: readonly string[]): Check => (value) => {
  if (!isObject(value)) return false;
  for (const field of Object.keys(value)) {
    if (!Object.hasOwn(fields, field) || value[field] === null) delete value[field];
    else if (!fields[field]!(value[field])) return false;
  }
  return needed.every((field) => Object.hasOwn(value, field));
};

/** Names to values of one kind. */
export const mapOf = (check: Check): Check => (value) => {
  return isObject(value) && Object.entries(value).every(([key, one]) => name(key) && check(one));
};

/** Anything that only holds data. */
export const data: Check = (value) => {
  if (isObject(value)) return Object.entries(value).every(([key, one]) => !(key in inherited) && data(one));
  return Array.isArray(value) ? value.every(data) : typeof value !== 'number' || number(value);
};
