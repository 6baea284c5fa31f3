/*
 * Plays three buff effects on one fighter and checks what is shown after each change. `Art` maps
 * each skeleton to the last action it was told to show; `BuffEffects` fills and empties that map
 * while drawing, so every look at it through `seen` also moves the effects on by 100 ms.
 */
import { beforeAll, expect, test } from 'vitest';
import { drawSetup } from '../../../../sandbox/battle/draw';
import { begin } from '../../../../sandbox/battle/fight';
import { ready } from '../../../../sandbox/battle/ready';
import { Group } from '../../../engine';
import { FightArt } from '../FightArt';
import { Bodies } from './Bodies';
import { BuffEffects } from './BuffEffects';

beforeAll(ready);

/** Skeletons that only remember what they show. */
class Art extends FightArt {
  readonly shown = new Map<object, string>();
  override show(name: string, place: Group): any {
    const one = place.add(Object.assign(new Group(), {
      bodyWidth: 100, bodyHeight: 100, actions: ['play', '2'],
      showAt: (action: string) => void this.shown.set(one, `${name} ${action}`),
    }));
    return one;
  }
  override hide(one: any): void {
    this.shown.delete(one);
  }
}

test('an effect stays with its buff: it counts, hides and returns, and lies on a turned owner as the row says', () => {
  const battle = begin(drawSetup(7)), art = new Art(), bodies = new Bodies(art, new Group(), new Group());
  // Needs no await: each body is put in the map before its art is waited for, so `bodies.of` finds
  // the owner at once.
  void bodies.load(battle);
  art.shown.clear();
  const effects = new BuffEffects(art, bodies), owner = battle.entityMgr.getAllEntitys().find(({ info }) => info._isDBFilp)!;
  const seen = () => {
    effects.draw(100);
    return [...art.shown.values()];
  };
  effects.playBuffEffet(1, owner, 'stars', true, true);
  effects.playBuffEffet(2, owner, 'venom_poison', true);
  effects.playBuffEffet(3, owner, 'taunt_burst', false);
  expect(seen()).toHaveLength(3);
  expect([...art.shown.keys()].map((one) => (one as Group).mirrored)).toEqual([true, false, false]);
  effects.playEffectNum(2, 2);
  effects.setEffectVisible(1, false);
  // Twenty draws make 2000 ms, enough for the short effect to run out and remove itself. The
  // lasting one stays, and its count, shown after its action, is what the map keeps.
  for (let i = 0; i < 20; i++) seen();
  expect(seen()).toEqual(['venom_poison 2']);
  effects.setEffectVisible(1, true);
  expect(seen()).toHaveLength(2);
  effects.onRemoveEffect(1);
  effects.onRemoveEffect(2);
  expect(seen()).toEqual([]);
});
