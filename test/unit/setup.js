// What a browser has and the test environment lacks. Tests of stores run without a window.
if (typeof window !== 'undefined') {
  window.matchMedia ??= () => ({
    matches: false,
    addEventListener() {},
    removeEventListener() {},
    addListener() {},
    removeListener() {},
  });
  window.ResizeObserver ??= class {
    observe() {}
    unobserve() {}
    disconnect() {}
  };
}

// jsdom has no time limits.
AbortSignal.timeout ??= () => new AbortController().signal;
