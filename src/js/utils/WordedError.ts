/** A failure whose message is written for the user. That of any other error is never shown. */
export class WordedError extends Error {}
