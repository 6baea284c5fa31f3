/*
 * Compares the parsed rows of one table with the shapes read from its types, and gathers on the
 * way the art that the rows name. A Checker goes down through value and shape together, and
 * `wrong` picks the branch for each kind of shape. A reason comes back up as plain text, while
 * `path` keeps the keys that lead to the wrong value. From both, `check` makes the Mistake that
 * tells place, row and field.
 */
import { Mistake } from './Mistake';
import { type Field, literals, type Shape, type Shapes } from './schema';
import { placeOf } from './sources';
import type { Table } from './tables';
import { windowNames } from './windows';

type Of<K extends Shape['is']> = Extract<Shape, { is: K }>;

/**
 * Stops at the first value that is not what the table's type says. Answers the pictures, skeletons and sounds that the
 * rows name.
 */
export function check(table: Table, tables: Map<string, Table>, shared: Shapes): Set<string> {
  return new Checker(table, tables, shared).check();
}

class Checker {
  private readonly art = new Set<string>();
  /** Leads to the value that is looked at. */
  private readonly path: string[] = [];
  /** The fields of records, with those that they inherit. */
  private readonly fields = new Map<Shape, Map<string, Field>>();
  /**
   * Filled at the first value of the kind `Window`, so a table without one never calls
   * `windowNames`.
   */
  private windows: Set<string> | undefined;

  constructor(
    private readonly table: Table,
    private readonly tables: Map<string, Table>,
    private readonly shared: Shapes,
  ) {}

  check(): Set<string> {
    const { art, path, table: { name, file, shapes, rows } } = this;
    // Without a type `Table`, the rows are a map from whole numbers to the type that bears the
    // table's own name.
    const whole: Shape = shapes['Table'] ?? { is: 'map', key: 'number', of: { is: 'name', name } };
    const reason = this.wrong(rows, whole);
    if (reason) throw new Mistake(`${placeOf(file, path)}: ${wordPath(path, whole)}${reason}`);
    // With `KeyArt` the keys of the rows name art too: the pattern `icon_{}` and a row 12 give
    // `icon_12`.
    if (shapes['KeyArt']) for (const key of Object.keys(rows)) this.addArt(literals(shapes['KeyArt']), key);
    return art;
  }

  /** What is wrong with a value; `path` then leads to it. */
  private wrong(value: any, shape: Shape): string | undefined {
    switch (shape.is) {
      case 'unknown': return undefined;
      case 'Int': return Number.isInteger(value) ? undefined : `${show(value)} is not a whole number`;
      case 'Window': return (this.windows ??= windowNames()).has(value) ? undefined : `there is no window ${show(value)}`;
      case 'string':
      case 'number':
      case 'boolean': return typeof value === shape.is ? undefined : `${show(value)} is not a ${shape.is}`;
      case 'literal': return value === shape.value ? undefined : `${show(value)} is not ${show(shape.value)}`;
      case 'name': return this.wrong(value, this.named(shape.name));
      case 'art': return this.wrongArt(value, shape);
      case 'row': return this.wrongRow(value, shape);
      case 'union': return this.wrongUnion(value, shape);
      case 'list': return Array.isArray(value) ? this.wrongItem(value, () => shape.of) : `${show(value)} is not a list`;
      case 'tuple': {
        const isWhole = Array.isArray(value) && value.length === shape.of.length;
        return isWhole ? this.wrongItem(value, (i) => shape.of[i]!) : `${show(value)} is not a list of ${shape.of.length}`;
      }
      case 'map': return isRecord(value) ? this.wrongEntry(value, shape) : `${show(value)} is not a record`;
      case 'record': return isRecord(value) ? this.wrongField(value, this.fieldsOf(shape)) : `${show(value)} is not a record`;
      // A kind of shape that gets no case above is a type error here.
      default: return shape satisfies never;
    }
  }

  /**
   * Art is noted only once the value fits, so a wrong value never becomes a name.
   */
  private wrongArt(value: unknown, { of, names }: Of<'art'>) {
    const reason = this.wrong(value, of);
    if (!reason) this.addArt(names, value);
    return reason;
  }

  /**
   * The type is compared before the lookup, because as a property key the text "7" would find row
   * 7 just as the number does.
   */
  private wrongRow(value: any, { table, key }: Of<'row'>) {
    const other = this.tables.get(table);
    if (!other) return `there is no table ${table}`;
    if (typeof value !== key) return `${show(value)} is not a ${key}`;
    return Object.hasOwn(other.rows, value) ? undefined : `${table} has no row ${value}`;
  }

  private wrongUnion(value: unknown, { of }: Of<'union'>) {
    const { path } = this, depth = path.length;
    let first: string | undefined;
    for (const one of of) {
      const reason = this.wrong(value, one);
      if (!reason) return undefined;
      first ??= reason;
      // A member that failed deep inside has left its keys on `path`. They must go before the next
      // member is tried, and also before the union as a whole is reported.
      path.length = depth;
    }
    // If every member is a literal, the choices are listed: "c" against 'a' | 'b' gives `"c" is
    // none of "a", "b"`. Otherwise the reason of the first member is told.
    const all = of.flatMap((one) => (one.is === 'literal' ? show(one.value) : []));
    return all.length === of.length ? `${show(value)} is none of ${all.join(', ')}` : first;
  }

  private wrongItem(list: readonly unknown[], shapeOf: (i: number) => Shape) {
    return this.inside(list.keys(), (i) => this.wrong(list[i], shapeOf(i)));
  }

  private wrongEntry(record: Readonly<Record<string, unknown>>, { key: kind, of }: Of<'map'>) {
    return this.inside(Object.keys(record), (key) => {
      // Accepts "0", "12" and "-5", but not "007", "-0" or "1.5".
      if (kind === 'number' && !/^(0|-?[1-9]\d*)$/.test(key)) return 'the key is not a whole number';
      return this.wrong(record[key], of);
    });
  }

  /**
   * Keys that are given are checked before those that are missing, so a misspelt field is reported
   * under the name that stands in the source.
   */
  private wrongField(record: Readonly<Record<string, unknown>>, fields: ReadonlyMap<string, Field>) {
    const given = this.inside(Object.keys(record), (key) => {
      const field = fields.get(key);
      return field ? this.wrong(record[key], field.shape) : 'there is no such field';
    });
    return given ?? this.inside(fields.keys(), (key) => {
      return fields.get(key)!.optional || Object.hasOwn(record, key) ? undefined : 'the field is missing';
    });
  }

  /**
   * Takes a key off `path` only when its value is right. At the first reason the key stays, on
   * every level, and that is how `path` still leads to the value when `check` reads it.
   */
  private inside<K extends string | number>(keys: Iterable<K>, look: (key: K) => string | undefined): string | undefined {
    for (const key of keys) {
      this.path.push(String(key));
      const reason = look(key);
      if (reason) return reason;
      this.path.pop();
    }
    return undefined;
  }

  private named(type: string): Shape {
    // A type of the table's own file goes before a shared one of the same name.
    const { file, shapes } = this.table, shape = shapes[type] ?? this.shared[type];
    if (!shape) throw new Mistake(`${file.replace(/json$/, 'ts')}: there is no type ${type}`);
    return shape;
  }

  private fieldsOf(shape: Of<'record'>): Map<string, Field> {
    let fields = this.fields.get(shape);
    if (!fields) {
      const base = shape.base && this.named(shape.base);
      // Own fields come last and so replace inherited ones of the same name. The result is kept by
      // the shape object, so rows of one type share one map.
      fields = new Map([...(base && base.is === 'record' ? this.fieldsOf(base) : []), ...Object.entries(shape.fields)]);
      this.fields.set(shape, fields);
    }
    return fields;
  }

  /** A text can hold several, parted by "|". */
  private addArt(names: readonly string[], value: unknown) {
    // The value "101|102" with the pattern `hero_{}` adds `hero_101` and `hero_102`; empty parts
    // are skipped.
    for (const word of String(value).split('|')) if (word) for (const one of names) this.art.add(one.replace('{}', word));
  }
}

/** "row 1001, field Skills.0: " */
function wordPath(path: string[], shape: Shape): string {
  const rows: string[] = [], fields = [...path];
  // Each map or list at the top uses up one key as part of the row. In a map of maps of records,
  // the path 3, 7, Name becomes "row 3.7, field Name: ".
  while ((shape.is === 'map' || shape.is === 'list') && fields.length) {
    rows.push(fields.shift()!);
    shape = shape.of;
  }
  const words = [rows.length && `row ${rows.join('.')}`, fields.length && `field ${fields.join('.')}`].filter(Boolean);
  return words.length ? `${words.join(', ')}: ` : '';
}

const isRecord = (value: unknown): value is Record<string, any> =>
  typeof value === 'object' && value !== null && !Array.isArray(value);

function show(value: unknown): string {
  // JSON has no text for undefined, hence the word in its place.
  const text = JSON.stringify(value) ?? 'nothing';
  return text.length > 40 ? `${text.slice(0, 40)}…` : text;
}
