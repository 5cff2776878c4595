export * as APIClient from './APIClient';
export * as DorxAPIClient from './DorxAPIClient';
export * as GiphyAPI from './GiphyAPI';
