/*
 * Lists the registry home under its several URLs, and the discover page.
 */
import type { Sample } from './Sample.ts';

/**
 * The URL decides which tab opens, either by its path or by `tab` in the query. Each text belongs
 * to the tab, not to the frame around it.
 */
export const registryHomeSamples: Sample[] = [
  { name: 'Registry home', url: '/baby-registry', shows: 'Crinkle cloth book' },
  {
    name: 'Registry home, as the host’s tab',
    url: '/baby-registry/registry-ideas',
    props: { hideCloseButton: true },
    shows: 'Add to my registry',
  },
  {
    name: 'Registry home, with the car-seat invitation',
    url: '/baby-registry/shop',
    settings: { app: 'brinet' },
    shows: 'Check it out',
  },
  { name: 'Registry home: My Registry', url: '/baby-registry/my-registry', shows: 'Purchased 1' },
  {
    name: 'Registry home: Add Items',
    url: '/baby-registry/home?tab=registry-discover',
    shows: 'Harbour infant car seat',
  },
  { name: 'Registry home: New', url: '/baby-registry/new', shows: 'Gestational diabetes cook book' },
  { name: 'Registry discover page', url: '/baby-registry/discover', shows: 'Harbour infant car seat' },
];
