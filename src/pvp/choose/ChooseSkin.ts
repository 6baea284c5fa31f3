/*
 * Builds the page's skin from title, background and two numbers.
 */
import { tabPage } from '../../ui/kit/tabPage';

export const ChooseSkin = tabPage('六道争锋', 'ui2/bg/choose_ruins.jpg', [23, 2]);
