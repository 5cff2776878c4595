/*
 * Renders the setup steps as tappable rows in the order given, with a separator below each. A tap
 * hands the step's own URL to the native navigator, so the list needs no knowledge of the pages
 * behind it. It keeps no state: the marks follow from the items passed in.
 */
import { Fragment } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BrSetupChecklistItem } from '#baby-registry/data/brSelectors.ts';
import { Touchable } from '#components/base/Touchable.tsx';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';
import { ListSeparator } from '#components/list/ListSeparator.tsx';
import type { Picture } from '#img/picture.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { Color } from '#nivo-ui/Color.ts';
import * as pictures from './img/setupPictures.tsx';

/**
 * Looked up by the step's key, not by its title. A row whose key is not listed is drawn without a
 * picture.
 */
const PICTURES: Record<string, Picture> = {
  update_email: pictures.EmailPicture,
  verify_registry_details: pictures.PasscodePicture,
  shipping_info: pictures.ShippingPicture,
  product_preferences: pictures.PreferencesPicture,
  shower_date: pictures.ShowerPicture,
  add_br_items: pictures.TransferPicture,
};

export function SetupChecklist({ items }: { items: BrSetupChecklistItem[] }) {
  // The title doubles as the React key, so titles must be unique within the list.
  return items.map((item) => {
    const StepPicture = PICTURES[item.key];
    return (
      <Fragment key={item.title}>
        <Touchable
          accessibilityRole="button"
          style={styles.row}
          onPress={() => NativeNavigator.safePresentURL(item.url)}
        >
          {StepPicture && <StepPicture width={30} height={30} />}
          <Text style={styles.title}>{item.title}</Text>
          <StatusMark item={item} />
          <Icon name="chevron-right" size={18} color={J6Colors.grey} />
        </Touchable>
        <ListSeparator />
      </Fragment>
    );
  });
}

/**
 * Completion wins over the requirement: a finished step gets the green check even if it is
 * required. An unfinished step gets the red alert if it is required, and no mark if it is
 * optional.
 */
function StatusMark({ item: { completed, required } }: { item: BrSetupChecklistItem }) {
  if (!completed && !required) return null;
  return (
    <View accessibilityLabel={completed ? 'Done' : 'Required'}>
      <Icon name={completed ? 'check-circle' : 'alert'} size={18} color={completed ? Color.Green : Color.Red} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 16, paddingVertical: 16 },
  title: { flex: 1, fontSize: 16 },
});
