/*
 * Shows a registry's title, an edit button, a copyable link and the options for sharing. The link
 * is first tagged with a `page_source` of `self-share`, and `shareTexts` turns it into the message
 * and app URLs. Those texts serve twice: on mount they decide which options are offered, and on a
 * tap they are handed to the chosen option's action.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useAppDispatch } from '#app/store.ts';
import { BrAppInfo } from '#baby-registry/data/BrAppInfo.ts';
import { markShareClicked } from '#baby-registry/data/prefs.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { touchArea } from '#components/base/touchArea.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText } from '#components/j6/Text.tsx';
import { LoggingData } from '#logging/LoggingData.ts';
import { PageNav } from '#native-modules/PageNav.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';
import { updateQuery } from '#utils/url.ts';
import { CopyLinkRow } from './CopyLinkRow.tsx';
import { ShareOptionList, ShareOptionRow } from './ShareOptionViews.tsx';
import { offeredOptions, type ShareOption } from './shareOptions.ts';
import { shareTexts } from './shareTexts.ts';

interface Props {
  /** The registry's title. */
  name?: string;
  /**
   * Displayed as given, while the text that is copied or sent has the `page_source` query added.
   */
  link: string;
  passcode?: string;
  pageSource?: string;
  /** Renders a list that begins with the community, instead of a row of icons. */
  verticalLayout?: boolean;
  hideBorder?: boolean;
  /** Called once a share to the community has started. */
  onDismiss?: () => void;
  style?: StyleProp<ViewStyle>;
}

/** A registry's link and the options to share it. The options are chosen on mount; what they send follows the props. */
export function ShareRegistryPanel(props: Props) {
  const { name, link, passcode, pageSource, verticalLayout = false, onDismiss } = props;
  const dispatch = useAppDispatch();
  // Rebuilt on each render, so a changed link or passcode reaches the next share although the
  // options are not loaded again.
  const texts = shareTexts(updateQuery(link, 'page_source', 'self-share'), passcode);
  // `offeredOptions` waits for its slowest check, so the title and the copy row appear first and
  // the options follow together.
  const { data: options } = useLoad(() => offeredOptions(texts, verticalLayout));

  const share = ({ title, boldTitle = '', action }: ShareOption) => {
    // The two titles are joined without a space: "Share to Community in:" and "Nivo Gift Exchange"
    // are logged as "Share to Community in:Nivo Gift Exchange".
    BrAppInfo.log(LoggingData.BUTTON_CLICK_NIVO_REGISTRY_SHARE_LINK, {
      page_source: pageSource,
      type: title + boldTitle,
    });
    // Not awaited: the share goes ahead whether or not the mark can be saved.
    dispatch(markShareClicked());
    action({ ...texts, pageSource, onDismiss });
  };

  // Both views take the same props. The capital letter matters, since JSX would read a lowercase
  // name as a built-in element.
  const Options = verticalLayout ? ShareOptionList : ShareOptionRow;
  return (
    <View style={[styles.panel, !props.hideBorder && styles.border, props.style]}>
      <View style={styles.header}>
        <SemiboldText numberOfLines={1} style={styles.name}>
          {name}
        </SemiboldText>
        <Touchable
          accessibilityRole="button"
          hitSlop={touchArea(32, 18)}
          onPress={() => PageNav.openSetupAppearance({ pageSource })}
        >
          <SemiboldText style={styles.edit}>EDIT</SemiboldText>
        </Touchable>
      </View>
      <CopyLinkRow link={texts.link} displayLink={link} pageSource={pageSource} />
      {options && <Options options={options} onPress={share} />}
    </View>
  );
}

const styles = StyleSheet.create({
  panel: { marginHorizontal: 16, padding: 15, rowGap: 12 },
  border: { borderRadius: 12, borderWidth: 1, borderColor: J6Colors.border },
  header: { flexDirection: 'row', alignItems: 'center', columnGap: 12 },
  name: { flex: 1, fontSize: 16 },
  edit: { fontSize: 14, color: J6Colors.nivoPurple },
});
