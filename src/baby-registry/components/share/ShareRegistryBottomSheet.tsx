/*
 * Wraps the share panel in a bottom sheet for the user's own registry. Alias, title and passcode
 * come from the saved preference answers, the link is put together from the alias, and the panel
 * shows them as a vertical list without its border.
 */
import { Keyboard, StyleSheet, View } from 'react-native';
import { SheetHeader } from '#baby-registry/components/SheetHeader.tsx';
import { RegistryLink } from '#baby-registry/data/brConstants.ts';
import { useAnswer } from '#baby-registry/data/prefs.ts';
import { PrefQuestionId } from '#baby-registry/data/registryConstants.ts';
import { Icon } from '#components/Icon.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Modal } from '#components/modal/Modal.tsx';
import type { ModalProps } from '#components/modal/ModalStack.ts';
import { iosSafeBottomPadding } from '#utils/screen.ts';
import { ShareRegistryPanel } from './ShareRegistryPanel.tsx';

/**
 * `onDismiss` is split off so that `modal` holds just the modal's own props, which `Modal.close`
 * takes. The panel calls it after a community share; the close icon does not. The page source
 * falls back to the homepage's when the opener gave none.
 */
export function ShareRegistryBottomSheet({ onDismiss, ...modal }: ModalProps & { onDismiss?: () => void }) {
  // An empty alias gives an empty link instead of the bare prefix.
  const alias = useAnswer(PrefQuestionId.ID_BR_ALIAS);
  const title = useAnswer(PrefQuestionId.ID_BR_TITLE);
  const passcode = useAnswer(PrefQuestionId.ID_PASSCODE);
  return (
    <View style={[styles.sheet, { paddingBottom: iosSafeBottomPadding() }]}>
      <SheetHeader
        title="Share with Friends & Family"
        style={styles.header}
        titleStyle={styles.title}
        closeIcon={
          <View style={styles.cross}>
            <Icon name="close" size={14} color="white" />
          </View>
        }
        onClose={() => {
          Keyboard.dismiss();
          Modal.close(modal);
        }}
      />
      <View style={styles.separator} />
      <ShareRegistryPanel
        verticalLayout
        hideBorder
        name={title}
        link={alias && RegistryLink.BR_URL_PREFIX + alias}
        passcode={passcode}
        pageSource={modal.pageSource ?? 'br_homepage_share'}
        style={styles.panel}
        onDismiss={onDismiss}
      />
    </View>
  );
}

/**
 * `cross` is a circle: the icon of 14 plus padding of 4 on both sides makes 22, twice the radius
 * of 11.
 */
const styles = StyleSheet.create({
  sheet: { borderTopLeftRadius: 12, borderTopRightRadius: 12, backgroundColor: '#F7F7F7' },
  header: { height: 55, marginHorizontal: 8 },
  title: { color: J6Colors.lightText },
  cross: { padding: 4, borderRadius: 11, backgroundColor: '#b9bac4' },
  separator: { height: 0.5, backgroundColor: J6Colors.border },
  panel: { marginHorizontal: 0 },
});
