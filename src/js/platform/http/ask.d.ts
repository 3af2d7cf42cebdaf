export const ask: typeof fetch;
