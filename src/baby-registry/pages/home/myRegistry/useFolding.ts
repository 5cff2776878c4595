/*
 * Turns the categories' rows into list sections and remembers which categories are folded. The
 * state is a default for all categories plus exceptions by uuid, and the sections are derived from
 * it. Newly added rows unfold their category during render, while taps on a header or on the
 * toggle for all go through the returned methods.
 */
import { useMemo, useState } from 'react';
import { LayoutAnimation, Platform } from 'react-native';
import type { BRCategory } from '#baby-registry/data/records.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';
import type { CategoryRows, MyRegistryRow } from './categoryRows.ts';

export interface MyRegistrySection extends BRCategory {
  key: string;
  /**
   * Counts the rows even while `data` is empty because of folding.
   */
  itemsCount: number;
  /** Empty while the category is folded. */
  data: MyRegistryRow[];
}

interface Folding {
  /** Applies to every category without an entry in `own`. */
  collapsedAll: boolean;
  own: Record<string, boolean>;
}

/**
 * Needs `??`, because an entry of false must win: with `collapsedAll` true and `own` { a: false },
 * category a is open.
 */
const isCollapsed = ({ collapsedAll, own }: Folding, uuid: string) => own[uuid] ?? collapsedAll;

/**
 * Affects only the next layout, so it is called before the state changes.
 */
function animateNextLayout(): void {
  if (Platform.OS === 'ios') LayoutAnimation.configureNext(LayoutAnimation.Presets.easeInEaseOut);
}

export const logFolding = (type: string, category: string): void =>
  LoggingEvent.BUTTON_CLICK_NIVO_REGISTRY_HOME_FOLD_PRODUCT({ type, category });

/** Builds the list's sections from the categories, folded or open. A category opens once for each new row. */
export function useFolding(categories: CategoryRows[]) {
  const [folding, setFolding] = useState<Folding>({ collapsedAll: false, own: {} });
  // Uuids of new rows that have already opened their category. Without them the loop below would
  // set state on every render without end, and the user could not fold a category that holds a new
  // row.
  const [openedFor, setOpenedFor] = useState<string[]>([]);
  const latestCategories = useLatest(categories);

  const unfold = (uuid: string) => setFolding((old) => ({ ...old, own: { ...old.own, [uuid]: false } }));
  // Setting state during render makes React render again before it shows anything, so the category
  // appears open at once. In that second pass `openedFor` holds the uuids and the loop sets
  // nothing.
  for (const { category, rows } of categories) {
    const arrived = rows.filter(({ uuid, isJustAdded }) => isJustAdded && !openedFor.includes(uuid));
    if (!arrived.length) continue;
    setOpenedFor((old) => [...old, ...arrived.map(({ uuid }) => uuid)]);
    unfold(category.uuid);
  }

  const sections = useMemo(
    () =>
      categories.map(
        ({ category, rows }): MyRegistrySection => ({
          ...category,
          key: category.uuid,
          itemsCount: rows.length,
          data: isCollapsed(folding, category.uuid) ? [] : rows,
        }),
      ),
    [categories, folding],
  );

  return {
    sections,
    collapsedAll: folding.collapsedAll,
    unfold,
    /** Handles a tap on a header. Once every category differs from `collapsedAll`, that flips too. */
    setCollapsed(uuid: string, collapsed: boolean) {
      animateNextLayout();
      setFolding(({ collapsedAll, own }) => {
        const next = { collapsedAll, own: { ...own, [uuid]: collapsed } };
        // With categories a and b and `collapsedAll` false, folding a changes nothing else, as b
        // still matches the default. Folding b as well makes both differ, so the default becomes
        // true and the next toggle for all unfolds.
        const flips = latestCategories.current.every(
          ({ category }) => isCollapsed(next, category.uuid) !== collapsedAll,
        );
        return flips ? { ...next, collapsedAll: !collapsedAll } : next;
      });
    },
    toggleAll() {
      animateNextLayout();
      logFolding(folding.collapsedAll ? 'unfold all' : 'fold all', 'all');
      // Clears the exceptions, or categories with an entry of their own would ignore the new
      // default.
      setFolding({ collapsedAll: !folding.collapsedAll, own: {} });
    },
  };
}
