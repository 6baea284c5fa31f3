// Never runs: the type check fails when one of these lines compiles.
import type { Parts } from '../../engine';
import { BaseView } from './BaseView';

const good = {
  paper: { is: 'Paper', left: 0, in: { low: { height: 5, absent: true } }, parts: { slot: { is: 'ItemSlot', touchable: false } }, moves: { come: [{ alpha: 0 }, { ms: 5, alpha: 1 }] } },
} satisfies Parts<'low'>;
export class Good extends BaseView<typeof good> {}

const noField = { box: { is: 'Group', parts: { slot: { is: 'ItemSlot', heihgt: 5 } } } } satisfies Parts;
// @ts-expect-error
export class A extends BaseView<typeof noField> {}

const wrongType = { slot: { is: 'ItemSlot', touchable: 'no' } } satisfies Parts;
// @ts-expect-error
export class B extends BaseView<typeof wrongType> {}

const readOnly = { slot: { is: 'ItemSlot', stage: null } } satisfies Parts;
// @ts-expect-error
export class C extends BaseView<typeof readOnly> {}

const method = { slot: { is: 'ItemSlot', removeSelf: () => {} } } satisfies Parts;
// @ts-expect-error
export class D extends BaseView<typeof method> {}

const stateType = { slot: { is: 'ItemSlot', in: { low: { touchable: 'no' } } } } satisfies Parts<'low'>;
// @ts-expect-error
export class E extends BaseView<typeof stateType> {}

const stateField = { slot: { is: 'ItemSlot', in: { low: { heihgt: 5 } } } } satisfies Parts<'low'>;
// @ts-expect-error
export class F extends BaseView<typeof stateField> {}

// @ts-expect-error
export const G = { slot: { is: 'ItemSlot', moves: { come: [{ aplha: 5 }] } } } satisfies Parts;

const inClient = { paper: { is: 'Paper', parts: { slot: { is: 'ItemSlot', heihgt: 5 } } } } satisfies Parts;
// @ts-expect-error
export class H extends BaseView<typeof inClient> {}

const stateReadOnly = { slot: { is: 'ItemSlot', in: { low: { stage: null } } } } satisfies Parts<'low'>;
// @ts-expect-error
export class I extends BaseView<typeof stateReadOnly> {}

const dollar = { slot: { is: 'ItemSlot', $alpha: 1 } } satisfies Parts;
// @ts-expect-error
export class J extends BaseView<typeof dollar> {}
const lining = { slot: { is: 'ItemSlot', row: { gap: 'x' } } } satisfies Parts;
// @ts-expect-error
export class K extends BaseView<typeof lining> {}
