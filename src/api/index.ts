export * as APIClient from './APIClient.ts';
export * as DorxAPIClient from './DorxAPIClient.ts';
export * as GiphyAPI from './GiphyAPI.ts';
