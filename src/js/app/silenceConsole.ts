/** Diagnostics go to crash reports and analytics, never to a console that others can read. */
export function silenceConsole() {
  console.log = console.warn = console.error = () => {};
}
