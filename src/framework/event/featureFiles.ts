/** The controllers, models and helpers of all features. */
export const files = import.meta.glob<Record<string, unknown>>([
  '/src/*/**/*{Ctr,Ctrl,Model,Helper,Help,Uitls,API,Compress,SKH}.ts',
  '!/src/{engine,framework,gallery}/**',
]);
