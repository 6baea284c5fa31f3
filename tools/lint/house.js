// The rules of the house for oxlint: which code may import which, and what only the engine touches.
import { dirname, relative, resolve } from 'node:path';

const TIME = 'time.now() or frames.now';
const CHANCE = 'random, or a Random with a seed';
const LATER = 'frames.after or frames.nextFrame';
const HOST = 'host, or the stage';

/** What only the engine touches, and what it offers instead. */
const MACHINE = {
  setTimeout: LATER,
  setInterval: LATER,
  setImmediate: LATER,
  requestAnimationFrame: LATER,
  requestIdleCallback: LATER,
  performance: TIME,
  crypto: CHANCE,
  fetch: 'http',
  XMLHttpRequest: 'http',
  EventSource: 'Socket',
  WebSocket: 'Socket',
  localStorage: 'storage',
  sessionStorage: 'storage',
  indexedDB: 'storage',
  document: HOST,
  window: HOST,
  navigator: HOST,
  location: HOST,
  globalThis: HOST,
  self: HOST,
};

/** Who may not import what. The first line that fits speaks. */
const ARROWS = [
  {
    to: /^sandbox\//,
    // The gallery shows battles of line-ups that the sandbox draws.
    unless: /\.test\.ts$|^src\/gallery\/pages\//,
    say: 'The client knows nothing of the sandbox: ask the server by a message, or the host by a call.',
  },
  {
    from: /^src\/engine\//,
    to: /^src\/(?!engine(\/|$))/,
    say: 'The engine knows nothing above it: offer a table or a hook here that the upper code fills.',
  },
  {
    from: /^src\/framework\//,
    to: /^src\/(?!(engine|framework)(\/|$))/,
    say: 'The framework imports only the engine: offer a table or a hook here that the feature fills.',
  },
  {
    from: /^src\/(records|role|ui)\//,
    unless: /\.test\.ts$/,
    to: /^src\/(?!(engine|framework|records|role|ui|login)(\/|$))/,
    say: 'Records and widgets know no feature: let it fill in a hook of src/ui/uiHooks.ts, or ask it by its name.',
  },
  {
    from: /^src\/battle\/sim\//,
    to: /^src\/(engine$|engine\/(index|display|text|widget|draw|anim|sound)(\/|$)|framework\/view\/|ui\/|battle\/(?!sim(\/|$)))/,
    say: 'The battle is reckoned without a screen: import src/engine/core, and let the battle view read the result.',
  },
  {
    from: /^src\/battle\//,
    unless: /\.test\.ts$/,
    to: /^src\/(pve|pvp|guild|activity)\//,
    say: 'The battle knows no mode: what one adds stands in its row in the `modes` of its wing, or is asked by its name.',
  },
  {
    from: /^src\/(?!engine\/|battle\/sim\/)/,
    to: /^src\/engine\/(?!(index|browser)$)/,
    say: "Import from 'src/engine' itself, its one door; what is missing there belongs into src/engine/index.ts.",
  },
  {
    from: /^src\/(?!engine\/draw\/)/,
    to: /^pixi\.js(\/|$)/,
    say: 'Only src/engine/draw knows PixiJS: use the display objects of src/engine.',
  },
  {
    from: /^src\/(?!engine\/)/,
    unless: /\.test\.ts$/,
    to: /^node:/,
    say: 'The client runs in a browser: read files through the resources of src/engine.',
  },
];

/** The wings from the ground up: each may import code of those below it, and types of all. */
const WINGS = [
  'gate', 'bag', 'main', 'battle', 'social', 'hero', 'shop', 'welfare', 'summon', 'magic', 'pve', 'activity', 'guild', 'pvp',
];
/**
 * Gives -1 for anything outside the wings; src/hero/a.ts gives 5.
 */
const floorOf = (file) => WINGS.indexOf(/^src\/(\w+)\//.exec(file)?.[1]);
/**
 * The length is checked because every() is true for an empty list: an import without names runs
 * the other file's code and is no type import.
 */
const isType = ({ importKind, specifiers = [] }) =>
  importKind === 'type' || (specifiers.length > 0 && specifiers.every((one) => one.importKind === 'type'));

/**
 * The path from the project's folder with forward slashes on any system, as the patterns in this
 * file expect it.
 */
function place(context) {
  return relative(context.cwd, context.filename).replaceAll('\\', '/');
}

/**
 * Checks each import twice: first against the arrows, then against the order of the wings. At most
 * one message comes out per import, because a broken arrow returns before the wings are compared.
 */
const arrows = {
  create(context) {
    const from = place(context);
    function check(node) {
      const to = node.source?.value;
      // An export without a source, or an import() of a computed path, has no text to check.
      if (typeof to !== 'string') return;
      // Relative paths are resolved to the same form as the importing file's path; package names
      // such as pixi.js stay as written, and the patterns match both.
      const target = to.startsWith('.')
        ? relative(context.cwd, resolve(dirname(context.filename), to)).replaceAll('\\', '/')
        : to;
      // An arrow without from holds for all of src. The order of the rows matters, since the first
      // match supplies the message.
      const broken = ARROWS.find((a) => (a.from ?? /^src\//).test(from) && a.to.test(target) && !a.unless?.test(from));
      if (broken) return context.report({ node: node.source, message: broken.say });
      const own = floorOf(from);
      // Battle is at 3 and hero at 5, so a value import from hero into battle is reported, and the
      // other way round passes. Targets in the same wing or outside the wings pass too, as their
      // floor is not above the importer's.
      if (own < 0 || floorOf(target) <= own || isType(node) || from.endsWith('.test.ts')) return;
      const message = `${WINGS[own]} stands below ${WINGS[floorOf(target)]}: ask it by its name, as feature('HeroModel').`;
      context.report({ node: node.source, message });
    }
    return {
      ImportDeclaration: check,
      ImportExpression: check,
      ExportNamedDeclaration: check,
      ExportAllDeclaration: check,
    };
  },
};

/**
 * Reports browser globals and clock readings in src outside the engine, with the replacement that
 * MACHINE names. It works on resolved scopes rather than on bare names, so a local variable called
 * location does not count.
 */
const machine = {
  create(context) {
    const file = place(context);
    // Returning no listeners switches the rule off for this file.
    if (!/^src\/(?!engine\/)/.test(file) || file.endsWith('.browser.test.ts')) return {};
    // A test may wait for real promises, and a page of the gallery reads from its address what to show.
    const free = file.endsWith('.test.ts') ? 'setImmediate' : file.startsWith('src/gallery/') ? 'location' : '';
    const report = (node, name, instead) =>
      context.report({ node, message: `Only the engine touches ${name}: use its ${instead}.` });

    function check({ identifier: node, isTypeReference }) {
      const { name, parent } = node;
      if (isTypeReference || name === free) return;
      // Holds the property name only where the identifier is the object of the access, as in
      // Date.now; otherwise it is false.
      const member = parent.type === 'MemberExpression' && parent.object === node && parent.property.name;
      // hasOwn keeps inherited names such as toString from being taken for entries of the table.
      if (Object.hasOwn(MACHINE, name)) report(node, name, MACHINE[name]);
      else if (name !== 'Date') return;
      else if (member === 'now') report(parent, 'Date.now', TIME);
      else if (/^(New|Call)Expression$/.test(parent.type) && parent.callee === node && !parent.arguments.length) {
        // Reached by new Date() and Date() without arguments, which read the clock; new Date(0)
        // converts a given value and passes.
        report(parent, 'the time of day', TIME);
      }
    }

    return {
      'Program:exit'() {
        const { globalScope } = context.sourceCode.scopeManager;
        // These are references that no scope declares, which is how globals unknown to the
        // configuration appear.
        for (const reference of globalScope.through) check(reference);
        for (const variable of globalScope.variables) {
          // Globals that the configuration declares are variables without a definition in the
          // code; those with one belong to the file itself.
          if (!variable.defs.length) for (const reference of variable.references) check(reference);
        }
      },
    };
  },
};

/** A test that fails by chance says nothing, so all chance comes from where a test can hold it. */
const chance = {
  create(context) {
    // The engine's random.ts is exempt because it is where chance may come from; tools and tests
    // are exempt as well.
    if (/^src\/engine\/core\/random\.ts$|^tools\/|\.test\.ts$/.test(place(context))) return {};
    return {
      "MemberExpression[object.name='Math'][property.name='random']"(node) {
        context.report({ node, message: `Chance comes from the engine: use ${CHANCE}.` });
      },
    };
  },
};

const noTopAwait = {
  create(context) {
    // Counts the functions around the current node. Each kind of function needs both its enter and
    // its exit listener, or the count would drift and top-level code would be misjudged.
    let depth = 0;
    const enter = () => void depth++;
    const leave = () => void depth--;
    function check(node) {
      // The listener sees all for...of loops, but only for await suspends, so plain ones pass at
      // any depth.
      if (depth || (node.type === 'ForOfStatement' && !node.await)) return;
      const message = 'No await outside a function: one alone undoes the grouping of the build. Put it into a function.';
      context.report({ node, message });
    }
    return {
      FunctionDeclaration: enter,
      'FunctionDeclaration:exit': leave,
      FunctionExpression: enter,
      'FunctionExpression:exit': leave,
      ArrowFunctionExpression: enter,
      'ArrowFunctionExpression:exit': leave,
      AwaitExpression: check,
      ForOfStatement: check,
    };
  },
};

const WIDTH = 140;
/** Drawings, skins and data are as wide as they are. */
const FREE = /^(sandbox\/art|game|src\/gallery\/pages)\/|skins?\.ts$/i;
/**
 * Matches single-quoted texts, template texts on one line and regular expressions, including
 * escaped characters within them.
 */
const TEXT = /'(?:[^'\\]|\\.)*'|`[^`]*`|\/(?:[^/\\]|\\.)+\//g;

/**
 * Measures lines twice: as they stand, and with each text shrunk to two quotes. A line of 170 with
 * a quoted text of 60 counts as 170 - 60 + 2 = 112 and passes.
 */
const width = {
  create(context) {
    if (FREE.test(place(context))) return {};
    return {
      Program() {
        context.sourceCode.lines.forEach((line, i) => {
          // A text is not broken to make it fit.
          if (line.length <= WIDTH || line.replace(TEXT, "''").length <= WIDTH) return;
          // Reported lines count from 1 while the index counts from 0; the mark covers only what
          // lies beyond the limit.
          const at = { line: i + 1, column: WIDTH };
          context.report({ loc: { start: at, end: { line: i + 1, column: line.length } }, message: `Code is at most ${WIDTH} wide.` });
        });
      },
    };
  },
};

/**
 * The lint configuration refers to the rules by these keys, so renaming one here means renaming it
 * there.
 */
export default {
  meta: { name: 'house' },
  rules: { arrows, chance, machine, 'no-top-await': noTopAwait, width },
};
