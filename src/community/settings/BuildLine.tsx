/*
 * Renders a pressable line whose local state switches between blank space and the version, the
 * shortened commit and the release from the package manifest.
 */
import { useState } from 'react';
import { Pressable, StyleSheet } from 'react-native';
import { packageManifest } from '#app/packageManifest.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { Text } from '#components/j6/Text.tsx';

/** An empty line that shows the build when it is tapped. */
export function BuildLine() {
  const [shown, setShown] = useState(false);
  const { version, commit_hash, release } = packageManifest;
  // At most eight characters of the hash are kept. An empty hash is fine and gives "v4.61.4@
  // (release)", with nothing after the @ sign.
  const build = `v${version}@${commit_hash.slice(0, 8)} (${release})`;
  return (
    <Pressable
      accessibilityRole="button"
      accessibilityLabel={shown ? build : 'Version'}
      style={styles.line}
      onPress={() => setShown(!shown)}
    >
      {shown && (
        <Text numberOfLines={1} style={styles.text}>
          {build}
        </Text>
      )}
    </Pressable>
  );
}

const styles = StyleSheet.create({
  line: { height: 20, marginTop: 10, justifyContent: 'center' },
  text: { fontSize: 11, textAlign: 'center', color: J6Colors.lightText },
});
