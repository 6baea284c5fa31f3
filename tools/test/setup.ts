import { vi } from 'vitest';

// The files of one worker share its modules, which is fast; each file gets its own singletons all the same.
vi.resetModules();
