/*
 * Turns the `.proto` files into three outputs: the schemas as JSON, the map from numbers to
 * messages, and TypeScript types for both sides. All files are parsed into one protobuf root
 * first, then fields are resolved, then the numbered comment lines are read and checked against
 * the root. The outputs come last, since the types depend on resolved fields and on the sorted
 * list of numbers. A fault in a source ends the build with a Mistake that names the file.
 */
import protobuf, { type Field, type NamespaceBase, type Type } from 'protobufjs';
import { Mistake } from './Mistake';
import { filesIn, readOnce } from './sources';
import type { Files } from './write';

/** How a question is marked that only asks, and one that the client sends by itself. */
const MARKS = ['asks', 'aside'] as const;

/** One line of the numbered list. Without a question it is a push. */
interface Numbered { id: number; request?: string; response?: string; mark?: (typeof MARKS)[number]; place: string }

/** The messages of all features: their schemas, their numbers and their types. */
export function buildMessages(): Files {
  const root = new protobuf.Root(), home = new Map<Type, string>(), numbers = new Map<number, Numbered>();
  for (const file of filesIn('game/messages', '.proto')) {
    parse(readOnce(file, (text) => text), root, file);
    // The root grows with each file, so the types not yet in `home` are those that the file just
    // parsed has added.
    for (const type of typesIn(root)) if (!home.has(type)) home.set(type, file);
  }
  // Waits until all files are parsed, because a field may use a message from a file that comes
  // later.
  for (const [type, file] of home) for (const field of type.fieldsArray) resolve(field, file);
  // Goes through the files that declare at least one message; numbers in a file without messages
  // are not read.
  for (const file of new Set(home.values())) {
    for (const line of readNumbers(readOnce(file, (text) => text), file)) {
      const other = numbers.get(line.id);
      if (other) throw new Mistake(`${line.place}: ${line.id} is taken, see ${other.place}`);
      for (const name of [line.request, line.response]) {
        // A push has no question and a line may lack an answer, so an empty name is passed over. A
        // name that leads to an enum or a package counts as no message.
        if (!name || root.lookup(name) instanceof protobuf.Type) continue;
        throw new Mistake(`${line.place}: there is no message ${name}`);
      }
      numbers.set(line.id, line);
    }
  }
  const list = [...numbers.values()].sort((a, b) => a.id - b.id);
  // An entry looks like `"48": { "request": "hero.C2s_UpGrade", "response": "hero.S2c_UpGrade",
  // "asks": 1 }`. A side that is undefined vanishes in `JSON.stringify`.
  const map = Object.fromEntries(list.map(({ id, request, response, mark }) => [id, { request, response, ...(mark && { [mark]: 1 }) }]));
  return {
    'public/protobuf-bundles.json': JSON.stringify(describe(root)),
    'public/config/protoMap.json': JSON.stringify(map),
    'types/messages.d.ts': typesOf(root, list),
  };
}

function parse(text: string, root: protobuf.Root, file: string) {
  try {
    // `keepCase` leaves field names as they are written instead of turning them into camel case.
    // The comment options let `//` comments count as documentation, which `doc` later puts into
    // the types.
    protobuf.parse(text, root, { keepCase: true, alternateCommentMode: true, preferTrailingComment: true });
  } catch (error) {
    const [, message, line] = /^(.*?)(?: \(line (\d+)\))?$/.exec((error as Error).message)!;
    throw new Mistake(`${file}${line ? `:${line}` : ''}: ${message!.replace("token 'null'", 'end of the file')}`);
  }
}

function resolve(field: Field, file: string) {
  try {
    field.resolve();
  } catch {
    throw new Mistake(`${file}: message ${field.parent!.name}, field ${field.name}: there is no type ${field.type}`);
  }
}

/** Reads the lines that say `// 48: C2s_UpGrade -> S2c_UpGrade`, or `// 49: C2s_Heroes -> S2c_Heroes (asks)`. */
function readNumbers(text: string, file: string): Numbered[] {
  const own = /^package\s+(\w+)/m.exec(text)?.[1];
  // Adds the file's package to a short name: in package `hero`, `C2s_Heroes` becomes
  // `hero.C2s_Heroes`. A name with a dot is taken as complete, and an empty one becomes undefined.
  const full = (name = '') => (name && !name.includes('.') ? `${own}.${name}` : name) || undefined;
  return text.split('\n').flatMap((line, i) => {
    // Whatever begins with a number and a colon is meant as an entry and must then be well formed;
    // other lines are skipped.
    if (!/^\s*\/\/\s*\d+\s*:/.test(line)) return [];
    const place = `${file}:${i + 1}`;
    // One side may be empty, as in `// 50: -> S2c_Notice`, which is a push. A line that does not
    // match leaves all parts undefined and fails at the next check.
    const [, id, request, response, word] = /^\s*\/\/\s*(\d+)\s*:\s*([\w.]*)\s*->\s*([\w.]*)(?:\s*\((\w+)\))?\s*$/.exec(line) ?? [];
    if (!request && !response) throw new Mistake(`${place}: a number is written as "// 48: Question -> Answer"`);
    const mark = MARKS.find((one) => one === word);
    // Refuses an unknown word, and also a known mark on a push, which has no question to be
    // marked.
    if (word && !(mark && request)) throw new Mistake(`${place}: a question can be marked with (${MARKS.join(') or (')})`);
    return [{ id: Number(id), request: full(request), response: full(response), mark, place }];
  });
}

/**
 * In protobufjs a Type is a Namespace as well, so messages declared inside a message are found
 * too.
 */
function typesIn(space: NamespaceBase): Type[] {
  return space.nestedArray.flatMap((inner) => [
    ...(inner instanceof protobuf.Type ? [inner] : []),
    ...(inner instanceof protobuf.Namespace ? typesIn(inner) : []),
  ]);
}

/** The JSON form of the schemas that the client reads. */
function describe(space: NamespaceBase): object {
  const nested = Object.fromEntries(
    space.nestedArray.map((inner) => [
      inner.name,
      inner instanceof protobuf.Enum ? { values: inner.values } : describe(inner as NamespaceBase),
    ]),
  );
  const fields = space instanceof protobuf.Type && space.fieldsArray.map((field) => [field.name, describeField(field)]);
  return { ...(fields && { fields: Object.fromEntries(fields) }), ...(space.nestedArray.length && { nested }) };
}

function describeField(field: Field) {
  return {
    ...(field instanceof protobuf.MapField && { keyType: field.keyType }),
    ...(field.rule && { rule: field.rule }),
    type: fullType(field),
    id: field.id,
    ...(field.options && { options: field.options }),
  };
}

/**
 * The full name of a resolved type starts with a dot, which is cut off. Plain types such as
 * `int32` have no resolved type and keep their word.
 */
const fullType = (field: Field) => field.resolvedType?.fullName.slice(1) ?? field.type;

/**
 * What is missing here and is no message, that is the numeric types and enums, becomes `number`.
 */
const PLAIN: Record<string, string> = { string: 'string', bool: 'boolean', bytes: 'Uint8Array' };

/**
 * Two forms of each message: as it arrives, with everything filled in, and as it is written, where only required
 * fields must be given. An answer without a required field may come without a byte, and then nothing is filled in.
 */
function typesOf(root: protobuf.Root, list: Numbered[]): string {
  const arrives = (name = '') => {
    const type = name && root.lookupType(name);
    // `lookupType` throws for an unknown name, but `buildMessages` has already checked each one.
    return !type ? 'never' : type.fieldsArray.some((field) => field.rule === 'required') ? name : `Partial<${name}>`;
  };
  const written = (name = '') => (name ? `sent.${name}` : 'never');
  const entries = (lines: Numbered[], entry: (line: Numbered) => string) =>
    lines
      .map((line) => `  /** ${[line.request, line.response].filter(Boolean).join(' → ')} */\n  ${line.id}: ${entry(line)};`)
      .join('\n');
  const questions = list.filter((line) => line.request), pushes = list.filter((line) => !line.request);
  const pair = (request: string, reply: string) => `{ request: ${request}; reply: ${reply} }`;

  return `${spaces(root, '', false)}
/** The same messages as they are written: what is optional may be left out. */
export namespace sent {
${spaces(root, '  ', true)}}

/** What the client asks, by number. */
export interface Messages {
${entries(questions, (line) => pair(written(line.request), arrives(line.response)))}
}

/** What the server sends unasked, by number. */
export interface Pushes {
${entries(pushes, (line) => arrives(line.response))}
}

/** The questions as the server sees them. */
export interface ServerMessages {
${entries(questions, (line) => pair(arrives(line.request), written(line.response)))}
}

/** The pushes as the server writes them. */
export interface ServerPushes {
${entries(pushes, (line) => written(line.response))}
}
`;
}

/**
 * A message with messages inside gives an interface and a namespace of the same name, which
 * TypeScript merges. Within `sent`, a name like `hero.Hero` finds `sent.hero` first, so written
 * messages refer to the written forms. Namespaces without any message are left out.
 */
function spaces(space: NamespaceBase, indent: string, isSent: boolean): string {
  let text = '';
  for (const inner of space.nestedArray) {
    if (!(inner instanceof protobuf.Namespace)) continue;
    if (inner instanceof protobuf.Type) {
      const fields = inner.fieldsArray.map((field) => member(field, indent, isSent)).join('');
      text += `${doc(inner.comment, indent)}${indent}export interface ${inner.name} {\n${fields}${indent}}\n`;
    }
    const within = spaces(inner, `${indent}  `, isSent);
    if (within) text += `${indent}export namespace ${inner.name} {\n${within}${indent}}\n`;
  }
  return text;
}

function member(field: Field, indent: string, isSent: boolean): string {
  const isMessage = field.resolvedType instanceof protobuf.Type;
  let type = isMessage ? fullType(field) : (PLAIN[field.type] ?? 'number');
  if (field instanceof protobuf.MapField) type = `Record<string, ${type}>`;
  else if (field.repeated) type += '[]';
  // An optional `int32 level` arrives as `level: number` but is written as `level?: number`. A
  // single message stays optional on arrival too, while lists and maps are there even when empty.
  const isFilled = field.rule === 'required' || (!isSent && (!isMessage || field.repeated || field.map));
  // A question without data has only this field, and the connection fills it in.
  const mayLack = !isFilled || (isSent && field.name === 'place_holder');
  return `${doc(field.comment, `${indent}  `)}${indent}  ${field.name}${mayLack ? '?' : ''}: ${type};\n`;
}

function doc(comment: string | null, indent: string): string {
  const text = (comment ?? '').split('\n').filter((line) => !/^\d+\s*:/.test(line)).join(' ').trim();
  return text ? `${indent}/** ${text.replaceAll('*/', '* /')} */\n` : '';
}
