/*
 * Turns a name into a battle effect, first by two direct lookups and then by splitting it into
 * power, form and size. The form supplies the drawing and its length, the power supplies the
 * colour.
 */
import type { Effect } from '../ways';
import { dark } from '../../powers/dark';
import { earth } from '../../powers/earth';
import { fire } from '../../powers/fire';
import { type Form, type FormName, forms, type Size } from '../../powers/forms';
import { light } from '../../powers/light';
import { screens } from '../../powers/screens';
import { surge } from '../../powers/surge';
import { water } from '../../powers/water';
import { wind } from '../../powers/wind';

export const powers = { water, fire, wind, earth, light, dark };

/**
 * Built from the keys of both tables, so a new power or form is recognised without a change here.
 */
const NAME = new RegExp(`^(${Object.keys(powers).join('|')})_(${Object.keys(forms).join('|')})(?:_(skill|rage))?$`);

/** The effect of a name like "water_cut" or "fire_call_rage", and of what belongs to battles alone; null for any other. */
export default function powerEffect(name: string): Effect | null {
  if (name === 'baoqi') return surge;
  if (Object.hasOwn(screens, name)) return screens[name]!;
  const [, power, form, sized] = NAME.exec(name) ?? [];
  if (!form) return null;
  // No suffix gives size 0, "skill" 1 and "rage" 2, so "fire_call_rage" takes the third entry of
  // frames.
  const { frames, draw }: Form = forms[form as FormName], size: Size = sized === 'rage' ? 2 : sized ? 1 : 0;
  const own = powers[power as keyof typeof powers];
  return { frames: frames[size], colour: own.colour, draw: (pen) => draw(pen, own, size) };
}
