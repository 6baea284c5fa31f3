/** Windows that are named already and still to be built. Opening one says so. A window leaves the list when it is there. */
export const coming = [] as const satisfies readonly string[];
