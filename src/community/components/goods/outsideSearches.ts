import { searchEngineSite, storeSites } from '#app/settings.ts';
import { GoodsChannelTypes } from '#utils/recordValues.ts';

export interface OutsideSearch {
  /** The site's name in analytics. */
  type: string;
  /** The encoded keyword is appended to this URL. */
  addressPrefix: string;
}

interface Retailer extends OutsideSearch {
  name: string;
  channel: number;
  /** The path is on the image host. */
  logo: { path: string; width: number; height: number };
  color: string;
}

export const SEARCH_ENGINE: OutsideSearch = { type: 'google', addressPrefix: `${searchEngineSite}/search?q=` };

export const RETAILERS: Retailer[] = [
  {
    name: 'Amazon',
    type: 'amazon',
    channel: GoodsChannelTypes.TYPE_AMAZON,
    addressPrefix: `${storeSites.amazon}/s?k=`,
    logo: { path: '/assets/prodrecomm/thirdparty/logo_amazon.png', width: 76, height: 24 },
    color: '#231F20',
  },
  {
    name: 'Walmart',
    type: 'walmart',
    channel: GoodsChannelTypes.TYPE_WALMART,
    addressPrefix: `${storeSites.walmart}/search?search_redirect=true&redirectQuery=`,
    logo: { path: '/assets/prodrecomm/thirdparty/logo_walmart.png', width: 96, height: 24 },
    color: '#041F41',
  },
  {
    name: 'Target',
    type: 'target',
    channel: GoodsChannelTypes.TYPE_TARGET,
    addressPrefix: `${storeSites.target}/s?searchTerm=`,
    logo: { path: '/assets/prodrecomm/thirdparty/logo_target.png', width: 112, height: 24 },
    color: '#CB0914',
  },
  {
    name: 'buybuy BABY',
    type: 'buybuybaby',
    channel: GoodsChannelTypes.TYPE_BBBABY,
    addressPrefix: `${storeSites.buybuybaby}/store/s/`,
    logo: { path: '/assets/prodrecomm/thirdparty/logo_buybuybaby-v2.png', width: 61, height: 32 },
    color: '#4596D2',
  },
];
