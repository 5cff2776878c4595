/*
 * Loads a list of suggested products and frames it with a navigation bar, while `Suggestions`
 * handles choosing and saving. The mode, derived from `sampleType`, decides what is loaded, how
 * events are named and whether the user leaves by a Skip text or a close icon. Leaving and
 * finishing a save both end in `proceed`, which may supply a next page that is then drawn in place
 * of this one. The loaded info also colours the page, so fallback colours apply until it arrives.
 */
import { useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useAppDispatch } from '#app/store.ts';
import { toastFailure } from '#baby-registry/components/toastFailure.ts';
import { Loaded } from '#common/Loaded.tsx';
import { PageErrorBoundary } from '#community/PageErrorBoundary.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { NavBackBtn } from '#components/NavigationBars/NavBackBtn.tsx';
import { NavigationBarContainer } from '#components/NavigationBars/NavigationBarContainer.tsx';
import { useAction } from '#utils/hooks/useAction.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { useOnMount } from '#utils/hooks/useOnMount.ts';
import { useOnSettled } from '#utils/hooks/useOnSettled.ts';
import { type StepProps, useNextStep } from '../useNextStep.ts';
import { modeOf } from './quickAddModes.ts';
import { Suggestions } from './Suggestions.tsx';

interface Props extends StepProps {
  /** Shows this sample registry instead of the suggestions for the user's own. */
  sampleType?: string;
}

/** Suggested products, all selected, that one press adds to the registry. */
export function BrQuickAddPage(props: Props) {
  const { pageSource, sampleType } = props;
  const dispatch = useAppDispatch();
  const { nextPage, proceed } = useNextStep(props);
  // Set by the scroll handler in `Suggestions`; the bar shows the title once the large one in the
  // list has been scrolled away.
  const [showTitleOnNavBar, setShowTitleOnNavBar] = useState(false);
  const mode = modeOf(sampleType, pageSource);

  useOnMount(() => mode.log('page'));
  // An answer of null or undefined becomes an empty object, because `Suggestions` destructures the
  // page info and would throw on null.
  const load = useLoad(async () => (await dispatch(mode.load())) ?? {});
  // A failed load is not announced once the next page has taken over, as the error would no longer
  // concern what the user sees.
  useOnSettled(load, ({ error }) => {
    if (error && !nextPage) toastFailure(error);
  });

  // Serves both Skip and the close icon, so the two ways out log the same `back` event before
  // going on.
  const [goBack] = useAction(() => {
    mode.log('button', { type: 'back' });
    return proceed();
  });

  // Has to stay below the hooks: React needs the same hooks to run in the same order on each
  // render.
  if (nextPage) return nextPage;

  // Also used for the bar's title, Skip or the close icon, and the texts in the list, so they
  // change colour together.
  const color = load.data?.text_color || J6Colors.darkText;
  return (
    <PageErrorBoundary>
      <View style={[styles.page, { backgroundColor: load.data?.bg_color || 'white' }]}>
        <NavigationBarContainer bgColor="transparent" hideBottomBorder height={56} paddingHorizontal={16}>
          {!mode.hasSkipButton && <NavBackBtn backBtnMode="close" tintColor={color} onPressClose={goBack} />}
          <SemiboldText numberOfLines={1} style={[styles.title, !mode.hasSkipButton && styles.afterIcon, { color }]}>
            {showTitleOnNavBar ? load.data?.title : ''}
          </SemiboldText>
          {mode.hasSkipButton && (
            <Pressable accessibilityRole="button" hitSlop={touchArea(32, 20)} onPress={() => goBack()}>
              <SemiboldText style={[styles.skip, { color }]}>Skip</SemiboldText>
            </Pressable>
          )}
        </NavigationBarContainer>
        <Loaded load={load}>
          {(pageInfo) => (
            <Suggestions
              pageInfo={pageInfo}
              mode={mode}
              color={color}
              pageSource={pageSource}
              onScrolledPastTitle={setShowTitleOnNavBar}
              onDone={() => proceed()}
            />
          )}
        </Loaded>
      </View>
    </PageErrorBoundary>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  title: { flex: 1, minHeight: 22, fontSize: 18 },
  afterIcon: { marginLeft: 12 },
  skip: { marginLeft: 12, fontSize: 16 },
});
