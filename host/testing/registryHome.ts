import type { LaunchProps } from '#native-modules/host.ts';
import type { RegistryTables } from '../../backend/data/registry.ts';
import type { HostSettings } from '../modules/StandInHost.ts';
import { type Phone, startPhone } from './phones.tsx';
import { recordNavigation } from './records.ts';

export const IDEAS_FEED = 'GET /forum/prod_recomm/prodrecomm_home_top_feeds_v2';
export const NEW_FEED = 'GET /forum/prod_recomm/br_home_new_feeds';
const TUTORIALS = ['ideas_tab', 'add_item', 'share', 'address'];

interface Choices extends Partial<HostSettings> {
  props?: LaunchProps;
  /** The tutorial tooltips that the user has not seen yet. */
  tutorials?: string[];
  /** Changes the phone or the user's registry before the page opens. */
  prepare?(phone: Phone, registry: RegistryTables): unknown;
}

/** Opens a path below "/baby-registry". */
export async function openRegistryHome(path = '', { props, tutorials = [], prepare, ...settings }: Choices = {}) {
  const phone = await startPhone(settings);
  const { host, backend } = phone;
  const registry = backend.community.registries.get(settings.account === 'other' ? '102' : '101') as RegistryTables;
  for (const key of TUTORIALS) host.preferences[`baby_registry_tutorial_${key}`] = tutorials.includes(key) ? '0' : '1';
  await prepare?.(phone, registry);
  const calls = recordNavigation(host);
  await phone.open(`/baby-registry${path}`, props);
  await phone.screen.findByText(/Popular Stores|Network Error/);

  return {
    ...phone,
    registry,
    /** The URLs that the page has opened, each with its launch props if it has any. */
    opened: () => calls.map(([, url, given]) => (given && Object.keys(given).length ? [url, given] : url)),
    selectedTab: () => document.querySelector('[role=tab][aria-selected=true]')?.textContent,
  };
}
