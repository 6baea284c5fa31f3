/*
 * Turns the name of an effect into its frames, colour and drawing. Two kinds of fixed names are
 * tried first, then the name is split into a power, a form and a size; the form draws with the
 * parts of the power.
 */
import type { Effect } from '../figures/effect';
import { dark } from './dark';
import { earth } from './earth';
import { fire } from './fire';
import { type Form, type FormName, forms, type Size } from './forms';
import { light } from './light';
import { screens } from './screens';
import { surge } from './surge';
import { water } from './water';
import { wind } from './wind';

export const powers = { water, fire, wind, earth, light, dark };

/**
 * Built from the keys of both tables, so a new power or form is known by name at once.
 */
const NAME = new RegExp(`^(${Object.keys(powers).join('|')})_(${Object.keys(forms).join('|')})(?:_(skill|rage))?$`);

/** The effect of a name like "water_cut" or "fire_call_rage", and of what belongs to battles alone; null for any other. */
export function powerEffect(name: string): Effect | null {
  if (name === 'baoqi') return surge;
  if (Object.hasOwn(screens, name)) return screens[name]!;
  // "water_cut_rage" gives water, cut and rage, thus size 2; without an ending the size is 0. No
  // match leaves all three undefined.
  const [, power, form, sized] = NAME.exec(name) ?? [];
  if (!form) return null;
  const { frames, draw }: Form = forms[form as FormName], size: Size = sized === 'rage' ? 2 : sized ? 1 : 0;
  const own = powers[power as keyof typeof powers];
  return { frames: frames[size], colour: own.colour, draw: (pen) => draw(pen, own, size) };
}
