import { assets, skins } from '../../engine';
import { roundSkin } from './buttonSkin';
import { inkTab } from './tabSkin';

/** Brings the pictures of the kit, so that the first window has them. Called once, at the start. */
export async function startKit(): Promise<void> {
  skins.add('BottomTabBtnSkin', inkTab);
  skins.add('Button_arrow_inner', roundSkin('kit/arrow-right', 56));
  if (!assets.has('kit')) await assets.readManifest('art.json');
  await assets.get('kit');
}
