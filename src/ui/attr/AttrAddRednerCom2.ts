import { AttrAddRednerCom } from './AttrAddRednerCom';

/** The same for a dark ground. */
export class AttrAddRednerCom2 extends AttrAddRednerCom {
  protected override readonly isDark = true;
}
