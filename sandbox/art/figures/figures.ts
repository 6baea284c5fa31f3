import { rowsOf } from '../rows';
import { ACTORS } from './actors';
import { curtain } from './curtain';
import { effectBody } from './effect';
import { isOfEggs, ofEggs } from './eggs';
import { fateBox, isFateBox } from './fateBox';
import type { Drawing, Figure, Times } from './Figure';
import { heroBody } from './hero';
import { holyArm, isHolyArm } from './holyArm';
import { hudBody, isOfHud } from './hud';
import { isOfMaze, mazeBody } from './maze';
import { monsterBody } from './monster';
import { petKind } from './pets';
import { isPortrait, portrait } from './portrait';
import { isOfRelic, relicBody } from './relic';
import { isOfRuneSpirits, runeSpiritBody } from './runeSpirit';
import { forceBody, isOfForce } from './relicForce';
import { isSummons, summons } from './summons';
import { isTriumph, triumph } from './triumph';

/** The figure that a skeleton's name stands for: a hero's or a monster's, also in a dress of its own, else an effect. */
export function figureOf(name: string, times?: Times): Figure {
  const [, model = name, fashion] = /^(.*?)(?:_s(\d+))?$/.exec(name)!;
  if (Object.hasOwn(ACTORS, name)) return heroBody(ACTORS[name]!, times);
  if (/^CloudDeispersal/.test(name)) return curtain(name, times);
  if (isTriumph(name)) return triumph(name, times);
  if (isSummons(name)) return summons(name, times);
  if (isHolyArm(name)) return holyArm(name, times);
  if (isOfEggs(name)) return ofEggs(name, times);
  if (isOfHud(name)) return hudBody(name, times);
  if (isFateBox(name)) return fateBox(name, times);
  if (isOfMaze(name)) return mazeBody(name, times);
  if (isOfRelic(name)) return relicBody(name, times);
  if (isOfRuneSpirits(name)) return runeSpiritBody(name, times);
  if (isPortrait(name)) return portrait(name, times);
  if (isOfForce(name)) return forceBody(name, times);
  const hero = find('HeroData', model.replace(/^Chap_/, '').replace(GOD, ''));
  if (hero) {
    const [id, row] = hero;
    const look = GOD.test(model) ? DIVINE : {};
    return heroBody({ id, camp: row.Camp, career: row.Career, rarity: row.Rarity, fashion: Number(fashion ?? 0), look }, times);
  }
  const monster = find('MonsterData', model);
  if (monster) {
    const [id, row] = monster;
    return monsterBody({ id, name: row.Name, camp: row.Camp }, times);
  }
  const pet = petWith(name.replace(GOD, ''));
  if (pet) return monsterBody({ ...pet, ...(GOD.test(name) && { camp: 5 }), kind: petKind(pet) }, times);
  return effectBody(name, times);
}

/** The files of a skeleton by its name. */
export const drawSkeleton = (name: string, times?: Times): Drawing => figureOf(name, times).build();

/** So a spirit with its last star is called, and a hero who has become a god. */
const GOD = /_god$/;
const DIVINE = { cloth: '#fff4d8', under: '#e8b84a', accent: '#e0a030', power: '#ffe9a0', back: 'rays', cape: true, stance: 'floating' } as const;
const SPIRIT = 11;

/** The first star of the spirit that has this number. */
function petWith(kind: string) {
  const found = Object.entries(rowsOf('ItemData')).find(([, row]) => row.Kind === SPIRIT && String(row.SubKind) === kind);
  return found && { id: `pet ${found[0]}`, name: String(found[1].ItemName) };
}

/** The row that has this model, in battles or on the screens, or this number. */
function find(table: string, model: string) {
  const rows = rowsOf(table);
  const id = Object.keys(rows).find((key) => [rows[key]!.Modle, rows[key]!.Qmod, rows[key]!.Modle_Q, key].includes(model));
  return id === undefined ? null : ([id, rows[id]!] as const);
}
