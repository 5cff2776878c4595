import { Component, memo, type ReactNode } from 'react';
import { BackHandler, Platform, StyleSheet, View } from 'react-native';
import { Provider } from 'react-redux';
import { GlobalContext, type GlobalPopup, type GlobalVars, LifecycleContext, PageRouteContext } from '#app/contexts.ts';
import { reduxStore, useAppSelector } from '#app/store.ts';
import { J6Popup } from '#common/J6Popup.tsx';
import { PageErrorPrompt } from '#common/PageErrorPrompt.tsx';
import { ToastContainer } from '#components/toast/ToastContainer.tsx';
import type { LaunchProps } from '#native-modules/host.ts';
import { J6PubSub } from '#native-modules/J6PubSub.ts';
import { J6PubSubEvents } from '#native-modules/J6PubSubEvents.ts';
import { SharedCallbackBridge } from '#native-modules/SharedCallbackBridge.ts';
import { iosStatusBarHeight } from '#utils/screen.ts';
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
}

/** A callback can be restored only once, and React may start a container's first render more than once. */
const restored = new WeakMap<object, RootViewProps>();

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
  state: State = { lifecycle: { active: true, rootTag: this.props.rootTag }, hasRenderError: false };
  private readonly launchProps = launchPropsOf(this.props);
  private readonly globalContext: { globalVars: GlobalVars } = { globalVars: {} };
  private readonly routeContext = {
    isRootViewController: Boolean(this.launchProps._isRootViewController),
    isPresented: Boolean(this.launchProps._isPresented),
  };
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
      if (event?.rootTag === rootTag) this.setState({ lifecycle: { active: event.state === 'active', rootTag } });
    });
    // Returning false passes the press on to the page's own listeners and to the host.
    if (Platform.OS === 'android') this.backPress = BackHandler.addEventListener('hardwareBackPress', () => false);
  }

  componentWillUnmount(): void {
    J6PubSub.unsubscribe(this);
    this.backPress?.remove();
  }

  render(): ReactNode {
    return (
      <Provider store={reduxStore}>
        <GlobalContext value={this.globalContext}>
          <LifecycleContext value={this.state.lifecycle}>
            <View style={styles.container}>
              <PageRouteContext value={this.routeContext}>
                {this.state.hasRenderError ? <PageErrorPrompt /> : <CurrentUserGate launchProps={this.launchProps} />}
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
  const hasUser = useAppSelector((state) => Boolean(state.currentUser));
  return hasUser && <J6Navigator {...launchProps} />;
});

const styles = StyleSheet.create({
  container: { flex: 1, overflow: 'hidden' },
});
