import { type ReactElement, useContext, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { AfterAccountSwitchContext } from '#app/contexts.ts';
import { withLinkProps } from '#app/linkParams.ts';
import type { RouteParams } from '#app/routes.ts';
import { useAppDispatch } from '#app/store.ts';
import { getCurrentBabyRegistryCacheFirst, refreshUnreadBadgeIfNeed } from '#baby-registry/data/registryThunks.ts';
import { ClosePage } from '#common/ClosePage.tsx';
import { Loaded } from '#common/Loaded.tsx';
import { NetworkErrorView } from '#common/NetworkErrorView.tsx';
import { Spinner } from '#common/Spinner.tsx';
import { CloseButton } from '#components/j6/J6Button.tsx';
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
  const afterSwitch = useContext(AfterAccountSwitchContext);
  const mayCreate = useRef(!afterSwitch);
  const registry = useLoad(() => {
    const request = dispatch(getCurrentBabyRegistryCacheFirst(skipsCache.current, mayCreate.current));
    // Any later load comes from the "Reload" button.
    skipsCache.current = true;
    mayCreate.current = true;
    return request;
  });
  useOnMount(() => {
    dispatch(refreshUnreadBadgeIfNeed()).catch(() => {});
  });

  const loading = (
    <View style={styles.page}>
      <Spinner />
      {!hideCloseButton && (
        <CloseButton style={[styles.close, { top: iosStatusBarHeight() }]} onPress={NativeNavigator.popOrDismiss} />
      )}
    </View>
  );
  return (
    <Loaded load={registry} loading={loading} showClose={!hideCloseButton}>
      {({ brId }) => {
        if (brId || !afterSwitch) return withLinkProps(children, params, initialProps, launchOnly);
        // A host tab cannot be closed, so it shows the error view, whose "Reload" creates the registry.
        return hideCloseButton ? <NetworkErrorView onRefresh={registry.retry} /> : <ClosePage />;
      }}
    </Loaded>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  close: { position: 'absolute', left: 8 },
});
