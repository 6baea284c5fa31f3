import { host } from '../../engine';
import { call, feature } from '../../framework/event/features';
import { describeRole } from './Reporter';

/** What the host's page may call. */
export function offerPageFunctions(): void {
  host.offer('setChannelSvipIcon', (address: string) => call('YYActsModel.postShowSvipIcon', address));
  host.offer('setChannelFocusIcon', (state: unknown) => call('YYActsModel.setShowFocusIcon', state));
  host.offer('setChannelShareIcon', () => call('YYActsModel.setShowShareIcon'));
  host.offer('getRoleInfo', () => {
    const roleModel = feature('RoleModel');
    if (!roleModel) return undefined;
    host.offer('roleModel', roleModel);
    host.offer('gameModel', feature('GameSceneModel'));
    return describeRole();
  });
}
