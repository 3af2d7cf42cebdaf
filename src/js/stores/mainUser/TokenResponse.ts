/** What the token endpoint answers; kept whole. */
export interface TokenResponse {
  token_type?: string;
  access_token?: string;
  refresh_token?: string;
  [other: string]: unknown;
}
