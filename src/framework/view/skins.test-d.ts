// Never runs: the type check fails when one of these lines compiles.
import type { Parts } from '../../engine';
import { BaseView } from './BaseView';

const slot = { is: 'ItemSlot', touchable: false, in: { low: { height: 5, absent: true } } } as const;
const right = { paper: { is: 'Paper', left: 0, parts: { slot } } } satisfies Parts<'low'>;
export class Right extends BaseView<typeof right> {}

const missing = { box: { is: 'Group', parts: { paper: { is: 'Paper', parts: { slot: { is: 'ItemSlot', heihgt: 5 } } } } } } satisfies Parts;
// @ts-expect-error: a field that the widget lacks, deep inside
export class Missing extends BaseView<typeof missing> {}

const wrong = { slot: { is: 'ItemSlot', touchable: 'no' } } satisfies Parts;
// @ts-expect-error: a wrong type
export class Wrong extends BaseView<typeof wrong> {}

const readOnly = { slot: { is: 'ItemSlot', stage: null } } satisfies Parts;
// @ts-expect-error: a field that cannot be set
export class ReadOnly extends BaseView<typeof readOnly> {}

const method = { slot: { is: 'ItemSlot', removeSelf: () => {} } } satisfies Parts;
// @ts-expect-error: a method
export class Method extends BaseView<typeof method> {}

const state = { slot: { is: 'ItemSlot', in: { low: { height: 5, touchable: 'no' } } } } satisfies Parts<'low'>;
// @ts-expect-error: a wrong type in a state
export class State extends BaseView<typeof state> {}

const stateField = { slot: { is: 'ItemSlot', in: { low: { height: 5, heihgt: 5 } } } } satisfies Parts<'low'>;
// @ts-expect-error: a field that the widget lacks, in a state
export class StateField extends BaseView<typeof stateField> {}

// @ts-expect-error: rows of a class that is not there
export const rows = { list: { is: 'List', rowClass: 'TextRo' } } satisfies Parts;
