/*
 * Reads the colour scheme from the current host's settings and lets components follow its changes
 * through the device events.
 */
import { useSyncExternalStore } from 'react';
import { host } from './current.ts';
import { DeviceEventEmitter } from './deviceEvents.ts';

/** The stand-in phone's appearance, not the browser's. */
export const Appearance = {
  getColorScheme: () => host.settings.appearance,
  addChangeListener: (listener: () => void) => DeviceEventEmitter.addListener('appearanceChanged', listener),
};

function subscribe(listener: () => void) {
  const subscription = Appearance.addChangeListener(listener);
  return () => subscription.remove();
}

/**
 * The event only prompts React to read the scheme again, so the setting must change before
 * "appearanceChanged" is emitted.
 */
export const useColorScheme = () => useSyncExternalStore(subscribe, Appearance.getColorScheme);
