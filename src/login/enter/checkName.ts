import { host } from '../../engine';
import { Lang } from '../../framework/config/Lang';
import { AppVars } from '../../framework/util/AppVars';
import { asText } from '../../framework/util/TextFlowMaker';
import { WordFilter } from '../../framework/util/WordFilter';
import { Toast } from '../../ui/toast/Toast';
import { platform } from '../host/WebPlatform';

const NAMES = 1;

/** Goes on with a role's name that holds no forbidden word; some hosts have a say in that. Else the player is told. */
export async function checkName(name: string, goOn: () => void): Promise<void> {
  const isClean = !WordFilter.ins().filterWord(name).hasDirty;
  const pass = () => (isClean ? goOn() : Toast.popTip(Lang.ROLE_NAME_ILLEGALITY));
  if (AppVars.isMiniGame) {
    const fail = (reason: unknown) => Toast.popTip(asText(`${reason ?? Lang.CHECK_WORD_TIPS}`));
    platform().checkWord({ content: name, scene: NAMES, success: pass, fail });
    return;
  }
  const isRefused = AppVars.isH5SDK && (await host.pageFunction('checkWord')?.(name));
  if (isRefused) Toast.popTip(Lang.CHECK_WORD_TIPS);
  else pass();
}
