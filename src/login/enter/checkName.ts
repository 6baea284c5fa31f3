import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { WordFilter } from '../../framework/util/WordFilter';
import { Toast } from '../../ui/toast/Toast';
import { call } from '../../framework/event/features';

/** Goes on with a role's name that holds no forbidden word; some hosts have a say in that. Else the player is told. */
export function checkName(name: string, goOn: () => void): void {
  const pass = () => (WordFilter.ins().filterWord(name).hasDirty ? Toast.popTip(Lang.ROLE_NAME_ILLEGALITY) : goOn());
  if (AppVars.isMiniGame) call('ChatHelper.checkWordMsg', name, pass);
  else if (AppVars.isH5SDK) call('ChatHelper.checkH5WordMsg', name, pass);
  else pass();
}
