/*
 * Runs one page container, from the host's launch props to the rendered page. The launch props are
 * restored once, when the component is constructed, and go through `CurrentUserGate` to
 * `J6Navigator` as soon as the store has a user. Whatever changes later (lifecycle, top offset,
 * popup) travels by context instead, so the page subtree is not rendered again for it. A render
 * error swaps only the page for the error view, while the popup and the toasts stay beside it.
 */
import { Component, createRef, memo, type ReactNode } from 'react';
import { BackHandler, Platform, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import {
  ContainerTopContext,
  GlobalContext,
  type GlobalPopup,
  type GlobalVars,
  LifecycleContext,
  PageRouteContext,
} from '#app/contexts.ts';
import { reduxStore, useAppSelector } from '#app/store.ts';
import { J6Popup } from '#common/J6Popup.tsx';
import { PageErrorPrompt } from '#common/PageErrorPrompt.tsx';
import { ToastContainer } from '#components/toast/ToastContainer.tsx';
import type { LaunchProps } from '#native-modules/host.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { SharedCallbackBridge } from '#native-modules/SharedCallbackBridge.ts';
import { iosPresentTopGapHeight, iosStatusBarHeight } from '#utils/screen.ts';
import { J6Navigator } from './J6Navigator.tsx';

/** A container's launch props; on Android they arrive inside `initialProps`. */
export interface RootViewProps extends LaunchProps {
  url?: string;
  page_source?: string;
  pageSource?: string;
  _isRootViewController?: boolean;
  _isPresented?: boolean;
}

interface Props extends RootViewProps {
  rootTag: number;
  initialProps?: RootViewProps;
}

interface State {
  lifecycle: { active: boolean; rootTag: number };
  hasRenderError: boolean;
  /**
   * The container's offset from the top of the window. A presented container keeps its initial gap
   * height; others start at 0, are measured on iOS and stay at 0 on Android.
   */
  top: number;
}

/** A callback can be restored only once, and React may start a container's first render more than once. */
const restored = new WeakMap<object, RootViewProps>();

/**
 * Finds the launch props for the platform and restores the callbacks in them. The result is stored
 * under the `props` object, so a repeated construction with the same object gets the first result
 * back. Absent launch props become an empty object.
 */
function launchPropsOf(props: Props): RootViewProps {
  const known = restored.get(props);
  if (known) return known;
  const launchProps = Platform.OS === 'android' ? props.initialProps : props;
  const result = SharedCallbackBridge.restoreFunctionsInProps(launchProps) ?? {};
  restored.set(props, result);
  return result;
}

/** The component that the host runs, as "main", in every page container. */
export class AppRoot extends Component<Props, State> {
  /**
   * Field initialisers run in order: `routeContext` and `state` below depend on this one. Keeping
   * one object for the container's life also lets the memoised `CurrentUserGate` skip renders.
   */
  private readonly launchProps = launchPropsOf(this.props);
  /**
   * This object never changes identity, so storing the popup in it re-renders no consumer. Pages
   * read `globalVars.popup` at the moment of use and must allow for its absence.
   */
  private readonly globalContext: { globalVars: GlobalVars } = { globalVars: {} };
  private readonly routeContext = {
    isRootViewController: Boolean(this.launchProps._isRootViewController),
    isPresented: Boolean(this.launchProps._isPresented),
  };
  /**
   * The subscription starts only in `componentDidMount`, so an earlier lifecycle event would be
   * missed. A container that was covered before it mounted therefore starts as inactive.
   */
  state: State = {
    lifecycle: { active: !NativeNavigator.covered.has(this.props.rootTag), rootTag: this.props.rootTag },
    hasRenderError: false,
    top: this.routeContext.isPresented ? iosPresentTopGapHeight() : 0,
  };
  private readonly container = createRef<View>();
  /**
   * A stable function, because React would detach and attach an inline ref on each render. It
   * receives null when the popup unmounts.
   */
  private readonly keepPopup = (popup: GlobalPopup | null) => {
    this.globalContext.globalVars.popup = popup;
  };
  private backPress?: { remove(): void };

  static getDerivedStateFromError(): Partial<State> {
    return { hasRenderError: true };
  }

  componentDidMount(): void {
    J6PubSub.subscribe(this, J6PubSubEvents.PAGE_LIFECYCLE, (event) => {
      const { rootTag } = this.props;
      // Lifecycle events carry the tag of the container they concern, so those of other containers
      // are ignored.
      if (event?.rootTag === rootTag) this.setState({ lifecycle: { active: event.state === 'active', rootTag } });
    });
    // Returning false passes the press on to the page's own listeners and to the host.
    if (Platform.OS === 'android') this.backPress = BackHandler.addEventListener('hardwareBackPress', () => false);
  }

  componentWillUnmount(): void {
    J6PubSub.unsubscribe(this);
    // Removes the closed container's tag, so that `covered` does not collect tags of containers
    // that are gone.
    NativeNavigator.covered.delete(this.props.rootTag);
    this.backPress?.remove();
  }

  /** A presented container may still be sliding up, so its top is not measured. */
  private readonly measureTop = (): void => {
    if (Platform.OS !== 'ios' || this.routeContext.isPresented) return;
    // Returning null for an unchanged offset skips the render that each layout event would
    // otherwise cause.
    this.container.current?.measureInWindow((_x, top) => this.setState((old) => (old.top === top ? null : { top })));
  };

  render(): ReactNode {
    return (
      <Provider store={reduxStore}>
        <GlobalContext value={this.globalContext}>
          <LifecycleContext value={this.state.lifecycle}>
            <View ref={this.container} style={styles.container} onLayout={this.measureTop}>
              <PageRouteContext value={this.routeContext}>
                <ContainerTopContext value={this.state.top}>
                  {this.state.hasRenderError ? <PageErrorPrompt /> : <CurrentUserGate launchProps={this.launchProps} />}
                </ContainerTopContext>
              </PageRouteContext>
              <J6Popup ref={this.keepPopup} />
            </View>
            <ToastContainer top={iosStatusBarHeight()} />
          </LifecycleContext>
        </GlobalContext>
      </Provider>
    );
  }
}

/**
 * Renders the page once the host has reported the user. Memoised, so that the page does not re-render when its
 * container is covered or shown.
 */
const CurrentUserGate = memo(function CurrentUserGate({ launchProps }: { launchProps: RootViewProps }): ReactNode {
  // Selecting a boolean rather than the record means that edits to the user do not re-render the
  // page; only the user's arrival or absence does.
  const hasUser = useAppSelector((state) => Boolean(state.currentUser));
  return hasUser && <J6Navigator {...launchProps} />;
});

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
});
