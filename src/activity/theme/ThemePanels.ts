import type { ClientKinds } from '../../engine';
import type { TabRow } from './ThemeActivityBaseModel';
import { kindOf } from './kindOf';

/** The class of a tab's panel, and the picture over its name. A sub-type can have a class of its own. */
export type Panel = readonly [panel: keyof ClientKinds, icon: string, ofSubTypes?: Readonly<Record<number, keyof ClientKinds>>];
/** By the type of the activity. */
export type Panels = Readonly<Record<number, Panel>>;

/** What the `panels.ts` of each feature says. */
const files = import.meta.glob<Panels>('/src/*/*/panels.ts', { eager: true, import: 'default' });
const panels: Panels = Object.assign({}, ...Object.values(files));
const rowOf = (type: number): Panel | undefined => panels[type] ?? panels[kindOf(type)];

/** The class of a tab's panel; nothing where the activity has none. */
export function panelOf({ act_type, actsub_type }: TabRow): string | undefined {
  const [panel, , ofSubTypes] = rowOf(act_type) ?? [];
  return ofSubTypes?.[actsub_type] ?? panel;
}

export const iconOf = ({ act_type }: TabRow): string => `icon/funcicons/${rowOf(act_type)?.[1] ?? 'events'}.png`;
