/*
 * Renders a floating bar with four buttons, each of which logs one event and then opens one
 * composer. The log entry and the page source both derive from the analytics component of the
 * surrounding page, so the same bar reports differently depending on where it is rendered. The
 * caller controls the bar through `innerRef`, which goes straight to `FloatingBar`.
 */
import type { Ref } from 'react';
import { UnilogInfoManager, useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { LoggingData } from '#logging/LoggingData.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { FloatingBar, type FloatingBarHandle } from '#recommendations/components/FloatingBar.tsx';
import { FLOAT_ACTIONS_HEIGHT } from '#recommendations/components/RecommendFloatActions.tsx';

const BUTTON_TYPE = 'float-btn';

/** The buttons that open the four composers. They float above the home's bottom bar. */
export function BrHomeFloatingBar({ innerRef }: { innerRef: Ref<FloatingBarHandle> }) {
  const component = useAnalyticsComponent();
  // Called during render, this only builds the press handler; nothing is logged or opened before
  // the tap. 'Post' needs its own wrapper because `createTopic` takes positional arguments.
  const logAndOpen = (event: string, open: (props: { pageSource: string }) => void) => () => {
    // On the home this yields `reomd-home-page__float-btn`.
    const pageSource = UnilogInfoManager.genPageSource(component, BUTTON_TYPE);
    AppInfo.logV2(component, event, { button_type: BUTTON_TYPE });
    open({ pageSource });
  };
  return (
    <FloatingBar
      ref={innerRef}
      style={{ bottom: FLOAT_ACTIONS_HEIGHT + 16 }}
      animOffset={FLOAT_ACTIONS_HEIGHT + 100}
      items={[
        {
          title: 'Poll',
          icon: 'add-poll',
          onPress: logAndOpen(LoggingData.BUTTON_CLICK_RECOM_CREATE_POLL, PageNav.createProductPoll),
        },
        {
          title: 'Post',
          icon: 'add-topic',
          onPress: logAndOpen(LoggingData.BUTTON_CLICK_RECOM_CREATE_POST, ({ pageSource }) =>
            PageNav.createTopic(undefined, pageSource, true, false),
          ),
        },
        {
          title: 'Ask',
          icon: 'comment',
          onPress: logAndOpen(LoggingData.BUTTON_CLICK_RECOM_CREATE_QUESTION, PageNav.createQuestion),
        },
        {
          title: 'Review',
          icon: 'star',
          onPress: logAndOpen(LoggingData.BUTTON_CLICK_RECOM_CREATE_REVIEW, PageNav.createRecommendation),
        },
      ]}
    />
  );
}
