import type { Times } from './Figure';

const read = (texts: Record<string, string>): Times =>
  Object.fromEntries(
    Object.entries(texts).map(([action, text]) => {
      const [duration, ...events] = text.split(' ');
      return [action, { duration: +duration!, events: events.map((e) => ({ name: e.split('@')[0]!, frame: +e.split('@')[1]! })) }];
    }),
  );

/** How long things take where the animation tables do not say: frames, and what happens at which of them. */
export const BATTLE_TIMES = read({
  loading: '60',
  run: '36',
  singleattack: '34 hit1@18',
  attack: '48 hit1@20 hit2@30',
  bigskill: '80 shake1@52 hit1@52',
  behit: '16',
  dead: '48',
  death: '0',
  float: '40',
  float_behit: '16',
  up1: '24',
  up2: '20',
  jump: '36 jump@10',
});
