/*
 * Keeps the stack of open modals and renders them in order, so later ones lie on top. While
 * mounted it holds the single listener slot through which `openModal` adds routes. A modal removes
 * itself through the context that wraps it, matched by id.
 */
import { Suspense, useCallback, useLayoutEffect, useMemo, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { LAYER_ELEVATION } from '#components/overlay/elevation.ts';
import { Loading } from '#nivo-ui/Loading.tsx';
import { onBrowserBack } from '#nivo-ui/web.ts';
import { registerBuiltInModals } from './builtInModals.ts';
import { MASK_COLOR } from './Modal.tsx';
import { type ModalRoute, ModalRouteContext, registeredModal, setModalListener } from './modalRoutes.ts';

/** Shows the kit's routed modals. Mount it once, over the whole window: anchors are measured in window coordinates. */
export function ModalContainer() {
  const [modelStack, setModelStack] = useState<ModalRoute[]>([]);
  // The updater function lets two opens in one batch both land, and the empty dependency list
  // keeps the effect below from registering again.
  const setShown = useCallback((route: ModalRoute, show: boolean) => {
    setModelStack((stack) => (show ? [...stack, route] : stack.filter(({ modalId }) => modalId !== route.modalId)));
  }, []);

  // A layout effect runs before the effects of siblings that open a modal on mount.
  useLayoutEffect(() => {
    registerBuiltInModals();
    setModalListener(setShown);
    // Drops all routes at once without a hide animation; a shell handles the same event itself to
    // call its own `onClosed`.
    const stopListening = onBrowserBack(() => setModelStack([]));
    return () => {
      setModalListener(undefined);
      stopListening();
    };
  }, [setShown]);

  if (modelStack.length === 0) return null;
  return (
    <View pointerEvents="box-none" style={[StyleSheet.absoluteFill, styles.layer]}>
      {modelStack.map((route) => (
        <RoutedModal key={route.modalId} route={route} setShown={setShown} />
      ))}
    </View>
  );
}

function RoutedModal({ route, setShown }: { route: ModalRoute; setShown: (route: ModalRoute, show: boolean) => void }) {
  // Memoised so that a change in the stack gives the open modals no new context value.
  const context = useMemo(() => ({ onClosed: () => setShown(route, false) }), [route, setShown]);
  const Component = registeredModal(route.modalType);
  // Types are looked up at render, so an unknown one fails here and not in `openModal`.
  if (!Component) throw new Error(`Modal(${route.modalType}) is not exists!`);
  return (
    <ModalRouteContext value={context}>
      <Suspense fallback={<Loading bgColor={MASK_COLOR} />}>
        <Component {...route.props} />
      </Suspense>
    </ModalRouteContext>
  );
}

const styles = StyleSheet.create({ layer: { elevation: LAYER_ELEVATION } });
