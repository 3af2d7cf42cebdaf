/** An error whose message is written for the user. `asFetchError` hides the messages of other errors. */
export class WordedError extends Error {}
