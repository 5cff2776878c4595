import { useState } from 'react';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';

/** The state props of a `CreateActionButton`. Android's back key collapses the button, or else dismisses the page. */
export function useCreateButtonState() {
  const [expanded, setExpanded] = useState(false);
  const isExpanded = useLatest(expanded);
  useBackButton(() => {
    if (isExpanded.current) setExpanded(false);
    else NativeNavigator.dismiss();
    return true;
  });
  return { expanded, onExpandedChange: setExpanded };
}
