import { type ReactElement, useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { AccountSwitchesContext, LifecycleContext } from '#app/contexts.ts';
import { withLinkProps } from '#app/linkParams.ts';
import type { RouteParams } from '#app/routes.ts';
import { useAppDispatch } from '#app/store.ts';
import { getCurrentBabyRegistryCacheFirst, refreshUnreadBadgeIfNeed } from '#baby-registry/data/registryThunks.ts';
import { ClosePage } from '#common/ClosePage.tsx';
import { Loaded } from '#common/Loaded.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { CloseButton, PillButton } from '#components/j6/J6Button.tsx';
import { useBusEvent } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';

interface Props {
  params: RouteParams;
  /** The router's props. */
  initialProps: object;
  launchOnly?: readonly string[];
  hideCloseButton?: boolean;
  /** Requests the registry even when the store holds a valid one. */
  force?: boolean;
  children: ReactElement;
}

/** Mounts its page once the user's registry is in the store. A user without one gets one, if she opened the page herself. */
export function BrPageContainer({ params, initialProps, launchOnly, hideCloseButton, force, children }: Props) {
  const dispatch = useAppDispatch();
  const skipsCache = useRef(Boolean(force));
  const { count, overMember } = useContext(AccountSwitchesContext);
  // A guest who signs up over a page that stays mounted has opened it too.
  const [isOpener] = useState(count === 0);
  const mayCreate = useRef(isOpener);
  const registry = useLoad(() => {
    const request = dispatch(getCurrentBabyRegistryCacheFirst(skipsCache.current, mayCreate.current));
    // The user asks for any later load herself, or by signing up.
    skipsCache.current = true;
    mayCreate.current = true;
    return request;
  });
  useOnMount(() => {
    dispatch(refreshUnreadBadgeIfNeed()).catch(() => {});
  });

  const waiting = (content: ReactElement) => (
    <View style={styles.page}>
      {content}
      {!hideCloseButton && (
        <CloseButton style={[styles.close, { top: iosStatusBarHeight() }]} onPress={NativeNavigator.popOrDismiss} />
      )}
    </View>
  );
  return (
    <Loaded load={registry} loading={waiting(<Spinner />)} showClose={!hideCloseButton}>
      {({ brId }) => {
        if (brId || isOpener) return withLinkProps(children, params, initialProps, launchOnly);
        // A host tab cannot be closed, and a guest's pages stay open.
        return hideCloseButton || !overMember ? waiting(<NotCreatedYet onCreate={registry.retry} />) : <ClosePage />;
      }}
    </Loaded>
  );
}

/** Creates the registry of a user who signed in over the page as soon as she returns to it. */
function NotCreatedYet({ onCreate }: { onCreate: () => void }) {
  const isSeen = useContext(LifecycleContext)?.active;
  const wasSeen = useRef(isSeen);
  useEffect(() => {
    if (isSeen && !wasSeen.current) onCreate();
    wasSeen.current = isSeen;
  }, [isSeen, onCreate]);
  useBusEvent(J6PubSubEvents.EVENT_SWITCH_HOME_TAB, ({ tab_name }) => {
    if (tab_name === 'registry') onCreate();
  });
  return <PillButton highlighted text="Reload" style={styles.reload} onPress={onCreate} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  reload: { margin: 'auto' },
  close: { position: 'absolute', left: 8 },
});
