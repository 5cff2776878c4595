/** The server answered with a status outside 200 to 299. */
export class HttpError extends Error {
  override name = 'HttpError';
  response?: Response;
}

/** The server answered, but its envelope reports a failure. */
export class ServerError extends Error {
  override name = 'ServerError';
  response?: Response;
  /** The parsed body, where the client keeps it. */
  json?: unknown;
}

/** No answer arrived. Its message is written for users. */
export class FetchError extends Error {
  override name = 'FetchError';
}
