import { Mistake } from './Mistake';
import { type Field, literals, type Shape, type Shapes } from './schema';
import { placeOf } from './sources';
import type { Table } from './tables';
import { windowNames } from './windows';

/**
 * Stops at the first value that is not what the table's type says. Answers the pictures, skeletons and sounds that the
 * rows name.
 */
export function check(table: Table, tables: Map<string, Table>, shared: Shapes): Set<string> {
  const { name, shapes, rows } = table;
  const art = new Set<string>();
  let windows: Set<string> | undefined;
  const path: string[] = [];

  function named(type: string): Shape {
    const shape = shapes[type] ?? shared[type];
    if (!shape) throw new Mistake(`${table.file.replace(/json$/, 'ts')}: there is no type ${type}`);
    return shape;
  }

  const merged = new Map<Shape, Map<string, Field>>();
  function fieldsOf(shape: Shape & { is: 'record' }): Map<string, Field> {
    let fields = merged.get(shape);
    if (!fields) {
      const base = shape.base && named(shape.base);
      fields = new Map([...(base && base.is === 'record' ? fieldsOf(base) : []), ...Object.entries(shape.fields)]);
      merged.set(shape, fields);
    }
    return fields;
  }

  /** A text can hold several, parted by "|". */
  function addArt(names: readonly string[], value: unknown) {
    for (const word of String(value).split('|')) if (word) for (const one of names) art.add(one.replace('{}', word));
  }

  /** What is wrong with a value; `path` then leads to it. */
  function wrong(value: any, shape: Shape): string | undefined {
    switch (shape.is) {
      case 'unknown': return undefined;
      case 'Int': return Number.isInteger(value) ? undefined : `${show(value)} is not a whole number`;
      case 'Window': return (windows ??= windowNames()).has(value) ? undefined : `there is no window ${show(value)}`;
      case 'string':
      case 'number':
      case 'boolean': return typeof value === shape.is ? undefined : `${show(value)} is not a ${shape.is}`;
      case 'literal': return value === shape.value ? undefined : `${show(value)} is not ${show(shape.value)}`;
      case 'name': return wrong(value, named(shape.name));
      case 'art': {
        const reason = wrong(value, shape.of);
        if (!reason) addArt(shape.names, value);
        return reason;
      }
      case 'row': {
        const other = tables.get(shape.table);
        if (!other) return `there is no table ${shape.table}`;
        if (typeof value !== shape.key) return `${show(value)} is not a ${shape.key}`;
        return Object.hasOwn(other.rows, value) ? undefined : `${shape.table} has no row ${value}`;
      }
      case 'union': {
        const depth = path.length;
        let first: string | undefined;
        for (const one of shape.of) {
          const reason = wrong(value, one);
          if (!reason) return undefined;
          first ??= reason;
          path.length = depth;
        }
        return shape.of.every((one) => one.is === 'literal')
          ? `${show(value)} is none of ${shape.of.map((one) => show((one as { value: unknown }).value)).join(', ')}`
          : first;
      }
      case 'list':
        if (!Array.isArray(value)) return `${show(value)} is not a list`;
        return inside(value.keys(), (i) => wrong(value[i], shape.of));
      case 'tuple':
        if (!Array.isArray(value) || value.length !== shape.of.length) {
          return `${show(value)} is not a list of ${shape.of.length}`;
        }
        return inside(value.keys(), (i) => wrong(value[i], shape.of[i]!));
      case 'map':
        if (!isRecord(value)) return `${show(value)} is not a record`;
        return inside(Object.keys(value), (key) => {
          if (shape.key === 'number' && !/^(0|-?[1-9]\d*)$/.test(key)) return 'the key is not a whole number';
          return wrong(value[key], shape.of);
        });
      case 'record': {
        if (!isRecord(value)) return `${show(value)} is not a record`;
        const fields = fieldsOf(shape);
        const given = inside(Object.keys(value), (key) => {
          const field = fields.get(key);
          return field ? wrong(value[key], field.shape) : 'there is no such field';
        });
        if (given) return given;
        return inside(fields.keys(), (key) => {
          return fields.get(key)!.optional || Object.hasOwn(value, key) ? undefined : 'the field is missing';
        });
      }
    }
  }

  function inside<K extends string | number>(keys: Iterable<K>, look: (key: K) => string | undefined): string | undefined {
    for (const key of keys) {
      path.push(String(key));
      const reason = look(key);
      if (reason) return reason;
      path.pop();
    }
    return undefined;
  }

  const whole: Shape = shapes['Table'] ?? { is: 'map', key: 'number', of: { is: 'name', name } };
  const reason = wrong(rows, whole);
  if (reason) throw new Mistake(`${placeOf(table.file, path)}: ${wordPath(path, whole)}${reason}`);
  if (shapes['KeyArt']) for (const key of Object.keys(rows)) addArt(literals(shapes['KeyArt']), key);
  return art;
}

/** "row 1001, field Skills.0: " */
function wordPath(path: string[], shape: Shape): string {
  const rows: string[] = [], fields = [...path];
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
  const text = JSON.stringify(value) ?? 'nothing';
  return text.length > 40 ? `${text.slice(0, 40)}…` : text;
}
