import { assets } from '../../../engine';
import { AttrUtil } from '../../../records/AttrUtil';
import type { TipAttr } from './TipAttr';

/** The icon of an attribute, for ink or for paper; that of the attack where it has none. Magic boxes have their own. */
export function attrIcon({ key, isfb }: TipAttr, isDark: boolean, usual = isDark): string {
  // attrImg_FBACK_{1,2}_png
  const icon = isfb ? `attrImg_FB${key.toUpperCase()}_${isDark ? 2 : 1}_png` : AttrUtil.getAttImgByKey(key, isDark);
  const instead = AttrUtil.getAttImgByKey('Ack', usual);
  return !assets.has(icon) && assets.has(instead) ? instead : icon;
}
