/** All files that may hold a window or a widget. */
export const viewFiles = import.meta.glob<Record<string, unknown>>([
  '/src/*/**/[A-Z]*.ts',
  '/src/*/**/{limitTimeGiftItem,towerRwRankItemRender}.ts',
  '!/src/engine/**',
  '!/src/gallery/*.ts',
  '!/src/gallery/{kit,pages}/**',
  '!/src/framework/{config,event,net,res,sound,util}/**',
  '!/src/battle/sim/**',
  '!/src/**/*{Ctrl,Model,Skin,.test,.test-d,.d}.ts',
]);
