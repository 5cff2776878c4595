/*
 * Draws the head of the registry list: a title that opens the appearance setup, figures for gifts
 * and checklist steps beside the share buttons, and then the children that the page passes in.
 * Everything shown is read from the store and the preference answers, and the component keeps no
 * state of its own. Until a current registry exists, the figures show a dash instead of a
 * misleading zero, and the line about visibility is left out.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppSelector } from '#app/store.ts';
import { useAnalyticsComponent } from '#app/UnilogInfoManager.ts';
import { GuestViewAndShare } from '#baby-registry/components/GuestViewAndShare.tsx';
import { countGifts } from '#baby-registry/data/brHelpers.ts';
import { getSettingListData, selectCurrentBabyRegistry } from '#baby-registry/data/brSelectors.ts';
import { useAnswer } from '#baby-registry/data/prefs.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import { Res } from '#baby-registry/data/Res.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { RedDot } from '#components/RedDot.tsx';
import { MBoldText, MSemiBoldText, MSize, MView } from '#components/scaling/MSize.ts';
import { AppInfo } from '#native-modules/AppInfo.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { HighlightText } from '#nivo-ui/HighlightText.tsx';

/**
 * The source reported by the two figures. The title's tap reports the current page name instead.
 */
const PAGE_SOURCE = 'my_registry';

interface Props {
  onPressShare?: () => void;
  /** The bar that rounds off the cover's lower edge. */
  children: ReactNode;
}

export function RegistryCover({ onPressShare, children }: Props) {
  const component = useAnalyticsComponent();
  const registry = useAppSelector(selectCurrentBabyRegistry);
  const title = useAnswer(PrefQuestionId.ID_BR_TITLE);
  // Only the exact answer 'yes' counts as public, so a registry without an answer is shown as
  // private.
  const isPublic = useAnswer(PrefQuestionId.ID_BR_SEARCHABLE) === 'yes';
  // Undefined while there is no badge data, which shows no dot.
  const hasNewGift = useAppSelector((state) => state.br.unreadBadgesInfos?.data?.has_new_gift);
  const steps = useAppSelector(getSettingListData);
  // With 3 of 5 steps completed the checklist shows "3/5" and a red dot; at "5/5" the dot goes. An
  // empty list of steps gives "0/0" without a dot, since 0 is not less than 0.
  const stepsDone = steps.filter(({ completed }) => completed).length;
  // May be missing, in which case no background is drawn.
  const Background = Res.ImgBRHomeCover;

  // The background comes first so that the later siblings are drawn over it. Its absolute position
  // takes up no room, so the content alone sets the cover's height, including the bar in
  // `children`. The title falls back to the standard name for an empty answer as well as a missing
  // one, because of `||`. The checklist's dot also shows while there is no registry, whereas the
  // gift dot depends on the badge data alone.
  return (
    <View>
      <View style={StyleSheet.absoluteFill}>
        {Background && <Background width="100%" height="100%" resizeMode="cover" />}
      </View>
      <Touchable
        accessibilityRole="button"
        onPress={() => PageNav.openSetupAppearance({ pageSource: AppInfo.currentPageName(component) })}
      >
        <MView style={styles.titleBlock}>
          <MBoldText numberOfLines={2} style={styles.title}>
            {title || RegistryStr.BabyRegistry}
          </MBoldText>
          {registry && (
            <View style={styles.line}>
              <HighlightText
                text={`Your ${RegistryStr.registry} is **${isPublic ? 'public' : 'private'}**`}
                textStyle={{ fontSize: MSize(14), color: J6Colors.darkText }}
                highlightFont="bold"
                highlightColor={J6Colors.darkText}
                highlightTextStyle={styles.underlined}
              />
              <Icon name="chevron-right" size={MSize(14)} />
            </View>
          )}
        </MView>
      </Touchable>
      <MView style={styles.actions}>
        <Figure
          label="GIFTED"
          value={registry ? countGifts(registry.br_purchases) : '-'}
          hasRedDot={hasNewGift}
          onPress={() => PageNav.openGiftReceived(PAGE_SOURCE)}
        />
        <Figure
          label="CHECKLIST"
          value={registry ? `${stepsDone}/${steps.length}` : '-'}
          hasRedDot={!registry || stepsDone < steps.length}
          onPress={() => PageNav.openRegistrySetup(PAGE_SOURCE)}
        />
        <View style={styles.buttons}>
          <GuestViewAndShare onPressShare={onPressShare} />
        </View>
      </MView>
      {children}
    </View>
  );
}

interface FigureProps {
  label: string;
  /**
   * A number for the gift count, a string for a fraction such as "3/5" or for the dash.
   */
  value: number | string;
  hasRedDot?: boolean;
  onPress: () => void;
}

/**
 * The inner View wraps only the value and the dot, so the dot is placed against the number and not
 * against the label, which may be wider.
 */
function Figure({ label, value, hasRedDot, onPress }: FigureProps) {
  return (
    <Touchable accessibilityRole="button" onPress={onPress}>
      <MView style={styles.figure}>
        <View>
          <MBoldText style={[styles.value, { color: Res.ColorTheme }]}>{value}</MBoldText>
          {hasRedDot ? <RedDot size={6} borderSize={0} pos={{ top: 0, right: -8 }} /> : null}
        </View>
        <View style={styles.line}>
          <MSemiBoldText style={styles.label}>{label}</MSemiBoldText>
          <Icon name="chevron-right" size={MSize(12)} color={J6Colors.lightText} />
        </View>
      </MView>
    </Touchable>
  );
}

/**
 * `line` serves both the visibility text and the figures' labels. The automatic left margin of
 * `buttons` takes up the free width of the row, which pushes the share buttons to the right while
 * the figures stay on the left.
 */
const styles = StyleSheet.create({
  titleBlock: { alignItems: 'center', gap: 4, paddingTop: 24, paddingBottom: 18, paddingHorizontal: 56 },
  title: { fontSize: 22, color: J6Colors.darkText, textAlign: 'center' },
  line: { flexDirection: 'row', alignItems: 'center' },
  underlined: { textDecorationLine: 'underline' },
  actions: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16, paddingBottom: 16 },
  figure: {
    alignItems: 'center',
    paddingVertical: 6,
    paddingHorizontal: 10,
    borderRadius: 12,
    backgroundColor: 'white',
  },
  value: { fontSize: 18, lineHeight: 22 },
  label: { fontSize: 11, lineHeight: 16, color: J6Colors.lightText },
  buttons: { marginLeft: 'auto' },
});
