/*
 * Samples the count label while the window runs and compares the whole sequence of texts.
 */
import { expect, test } from 'vitest';
import { until } from '../../../tests/kit/start';
import { play } from '../../../tests/kit/play';
import { Vmgr, Vready } from '../../framework/view/ViewMgr';

test('it counts to the beginning and closes by itself; opened anew, it counts anew', async () => {
  await play();
  const view = (await Vready('MusicGamePrepareView'))!, seen: string[] = [];
  const look = () => {
    const { text } = view.ui.labCount;
    if (text && text !== seen.at(-1)) seen.push(text);
  };
  await until(() => (look(), seen.length > 1));
  // Opened again as soon as '2' was seen: the count jumps back, which is why '3', '2' stand twice
  // in the expected list.
  await Vready('MusicGamePrepareView');
  await until(() => (look(), !Vmgr.getView('MusicGamePrepareView')));
  expect(seen).toEqual(['3', '2', '3', '2', '1', '开始！']);
});
