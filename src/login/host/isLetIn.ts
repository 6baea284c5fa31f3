import { AppVars } from '../../framework/util/AppVars';

/** Some hosts log their player in themselves: no login screen shows, from which he could try again. */
export const isLetIn = () => !!(AppVars.isH5SDK || AppVars.isMiniGame);
