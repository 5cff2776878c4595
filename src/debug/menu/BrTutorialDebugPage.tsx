/*
 * Lists the registry's tutorial tooltips with their stored "displayed" flags and clears a flag
 * when its row is pressed. The flags are loaded once into local state, and a reset writes to
 * native storage first and then patches that state, so a title changes only after the write
 * succeeded.
 */
import { TitledPage } from '#common/TitledPage.tsx';
import {
  KEY_TUTORIAL_ADD_ITEM,
  KEY_TUTORIAL_ADDRESS,
  KEY_TUTORIAL_IDEAS_TAB,
  KEY_TUTORIAL_SHARE,
  NativeStoragePrefs,
} from '#native-modules/NativeStoragePrefs.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { DebugRow } from './DebugRow.tsx';

/**
 * Each text ends with an open bracket; the row adds the flag and the closing one, as in "share -
 * (true)". Until the flags have loaded, the rows read false.
 */
const TUTORIALS = [
  [KEY_TUTORIAL_IDEAS_TAB, 'Reset tutorial tooltip: ideas tab - ('],
  [KEY_TUTORIAL_ADD_ITEM, 'Reset tutorial tooltip: add item - ('],
  [KEY_TUTORIAL_SHARE, 'Reset tutorial tooltip: share - ('],
  [KEY_TUTORIAL_ADDRESS, 'Reset tutorial tooltip: shipping address - ('],
] as const;

/**
 * Reads the flags one after another and returns them keyed by storage key, the same shape that
 * reset patches.
 */
async function readFlags() {
  const prefs = new NativeStoragePrefs();
  const flags: Record<string, boolean> = {};
  for (const [key] of TUTORIALS) flags[key] = await prefs.isTutorialDisplayed(key);
  return flags;
}

/** Resets the registry's tutorial tooltips, so that they show again. */
export function BrTutorialDebugPage() {
  const flags = useLoad(readFlags);
  // A failed write is swallowed, and the title then keeps the old value, which is the only sign of
  // the failure. The updater copies the old flags so that the other rows are untouched.
  const reset = (key: string) =>
    new NativeStoragePrefs().setTutorialDisplayed(key, false).then(
      () => flags.update((old) => ({ ...old, [key]: false })),
      () => {},
    );
  return (
    <TitledPage title="BR Tutorial debug">
      {TUTORIALS.map(([key, text]) => (
        <DebugRow key={key} title={`${text}${flags.data?.[key] ?? false})`} onPress={() => reset(key)} />
      ))}
    </TitledPage>
  );
}
