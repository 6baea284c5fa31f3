import { GOLD } from './colours';
import { Dice } from './Dice';
import { } from './frames';
import { drawWords } from './marks';
import { box, Pen } from './Pen';
import { drawFigure, personOf } from './people';
import { embed } from './raster';
import { rowsOf } from './rows';
import type { AirName } from './scenes/airs';
import { drawBuilding } from './scenes/buildings';
import { CITY, drawCity } from './scenes/city';
import { drawPlace, type PlaceName } from './scenes/places';
import { number, type Sketch, sketch, type Wish } from './sketch';
import { titleOf } from './titles';

/** Scene by what a name says of the place, and the light that belongs to it. */
const PLACES: readonly (readonly [RegExp, PlaceName, AirName?])[] = [
  [/denglu|login|loading|start/, 'gate', 'evening'], [/zhucheng|airship|city|main/, 'skyIsles', 'evening'],
  [/migong|maze|dungeon|shenyuan|crack|relic|ydmj|shilian|tower|\bta\b|\bore/, 'dungeon'],
  [
    /zhaohuan|tavern|jiuguan|lottery|shop|shangdian|shangcheng|gaojibg|xinyuanbg|guild|zhanmeng|bangpai|hall/, 'hall',
    'evening',
  ],
  [/jingji|arena|zhengba|champion|peak|sjzd|duel|pvp/, 'arena'],
  [/ditu|world|adventure|maoxian|chapter|monopoly|guanka|yuanzheng/, 'chart'],
  [/fight|zhandou|battle|map|idle/, 'field'], [/hero|skin|paint|yingxiong|yxhg|details|story|fashion/, 'backdrop'],
];
const CAMP_AIRS: readonly AirName[] = ['evening', 'ice', 'fire', 'forest', 'desert', 'dawn', 'violet'];

export function scene(wish: Wish, width = 720, height = 1560): Sketch {
  const low = wish.name.toLowerCase();
  const camp = /details_back_(\d)/.exec(low)?.[1];
  const [, place, air] = PLACES.find(([word]) => word.test(low)) ?? [
    null, new Dice(low).pick(['skyIsles', 'backdrop', 'hall', 'field'] as const),
  ];
  const draw = (w: number, h: number) =>
    sketch(
      { ...wish, hints: {} }, w, h, (pen) => drawPlace(pen, place, w, h, camp ? CAMP_AIRS[Number(camp)] : air), 1,
    );
  // The picture is drawn for its own room, so that nothing in it is squeezed; a small one is a cutting.
  const [w, h] = [wish.hints.width ?? width, wish.hints.height ?? height];
  if (w >= 480 && h >= 640 && h > w * 0.6) return draw(w, h);
  const whole = draw(720, 1280);
  return sketch(wish, w, h, () => embed(whole.svg, [0, 0, w, h], Math.min(1, Math.max(w / 720, h / 1280))), 1);
}

/** A strip of scenery with somebody on it, for events and offers. */
export function poster(wish: Wish, width: number, height: number): Sketch {
  const low = wish.name.toLowerCase();
  const text = wish.hints.text ?? titleOf(low);
  return sketch(wish, width, height, (pen) => {
    const view = new Pen(pen.dice);
    const scenery = view.svg(
      720, 1000, drawPlace(view, pen.dice.pick(['gate', 'skyIsles', 'arena'] as const), 720, 1000),
    );
    const heroes = Object.keys(rowsOf('HeroData'));
    const hero = personOf(heroes[number(low) % Math.max(1, heroes.length)] ?? low);
    const side = height * 0.94;
    const people = embed(drawFigure(hero, side, side), [width - side - 12, height * 0.04, side, side], 1.5);
    const shade = pen.flat(box(0, 0, width, height), pen.blend(0, '#1a1030/0.55', '#1a1030/0/0.6', '#1a1030/0'));
    const title = text
      ? pen.at(
        24, height * 0.3, drawWords(pen, text, Math.min(56, (width * 0.55) / Math.max(2, text.length))).drawing,
      )
      : '';
    return pen.clip(box(0, 0, width, height, 16), embed(scenery, [0, 0, width, height], 1) + shade + people) +
      pen.stroke(box(2, 2, width - 4, height - 4, 14), GOLD, 4) + title;
  }, 1);
}

export const building = (wish: Wish, name: string) =>
  sketch(wish, 340, 270, (pen) => pen.at(38, 0, drawBuilding(pen, name)), 1.5);

export const cityAir = (name: string): AirName => (
  ['evening', 'evening', 'dawn', 'violet', 'ice', 'forest'] as const
)[number(/beijing\d_(\d+)/.exec(name)?.[1]) % 6] ?? 'evening';

/** One of the pictures that stand side by side as the city. */
export function cityStrip(wish: Wish, strip: number): Sketch {
  const pen = new Pen(new Dice('city'));
  const width = CITY.width / CITY.strips;
  const svg = pen.svg(CITY.width, CITY.height, drawCity(pen, cityAir(wish.name)));
  return {
    svg, width, height: CITY.height, scale: 1, written: false,
    cut: { left: (strip - 1) * width, top: 0, right: strip * width, bottom: CITY.height },
  };
}
