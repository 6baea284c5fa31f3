/*
 * Checks how colour filters pile up on one picture, and how they are cleared through nested
 * groups.
 */
import { expect, test } from 'vitest';
import { Group, Picture } from '../../engine';
import { ShaderUtil } from './ShaderUtil';

// Filters are removed by identity: the first grey goes, the equal second one stays behind red.
// `toEqual` compares by value, so `grey` can stand for it.
test('colours are added and taken away one by one; grey or its end takes the others with it', () => {
  const icon = new Picture();
  const grey = ShaderUtil.addGrayFilter(icon);
  const red = ShaderUtil.addRGBColorFilter(icon, { r: 50 });
  ShaderUtil.addGrayFilter(icon);
  ShaderUtil.removeFilter(icon, grey);
  expect(icon.matrices).toEqual([red, grey]);
  ShaderUtil.setGray2(icon, true);
  expect([icon.greyed, icon.touchable, icon.matrices]).toEqual([true, false, null]);
  ShaderUtil.addLightFilter(icon);
  expect([icon.greyed, icon.matrices]).toEqual([false, ShaderUtil.BRIGHT_FILTERS]);

  const group = new Group();
  group.add(new Group()).add(icon);
  ShaderUtil.removeAllFilters(group);
  expect(icon.matrices).toBe(null);
});
