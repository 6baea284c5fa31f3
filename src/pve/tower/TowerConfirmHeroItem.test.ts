/*
 * Checks that the row, given the first hero, shows in its own label the name that Conf.HeroData
 * holds for his HeroNo.
 */
import { expect, test } from 'vitest';
import { play } from '../../../tests/kit/play';
import { Conf } from '../../framework/config/Conf';
import { HeroModel } from '../../hero/HeroModel';
import { TowerConfirmHeroItem } from './TowerConfirmHeroItem';

test('a hero stands there with his name', async () => {
  await play();
  const [hero] = HeroModel.ins().heroes, row = new TowerConfirmHeroItem();
  row.data = hero!;
  expect(row.ui.lblName.text).toBe(Conf.HeroData[hero!.HeroNo]!.Name);
});
