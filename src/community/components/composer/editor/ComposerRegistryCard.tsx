/*
 * Previews the registry whose id is stored under `br.brId`. The connected wrapper turns that id
 * into an entity, and the inner card fetches the registry if the entity is not there yet. Until it
 * arrives the card shows a loading or a failed state, and afterwards a title, an item count and
 * pictures. An empty result is reported to the parent, which decides what becomes of the card.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch } from '#app/store.ts';
import { connectObs } from '#baby-registry/data/connectObs.tsx';
import { getEntityObs } from '#baby-registry/data/entitiesV2.ts';
import { RegistryStr } from '#baby-registry/data/RegistryStr.ts';
import type { BabyRegistryEntity } from '#baby-registry/data/registryEntities.ts';
import { fetchBabyRegistry } from '#baby-registry/data/registryThunks.ts';
import { cardFrame, LoadingCard } from '#community/cards/CardFrame.tsx';
import { RegistryPictures } from '#community/cards/RegistryPictures.tsx';
import { J6Button } from '#components/j6/J6Button.tsx';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { useLatest } from '#utils/hooks/useLatest.ts';
import { useLoad } from '#utils/hooks/useLoad.ts';

interface Props {
  /** Called once the registry is known to be missing or to have no items. */
  detectedEmptyBR?: () => void;
}

function RegistryCard({ registry, detectedEmptyBR }: Props & { registry: BabyRegistryEntity | null }) {
  const dispatch = useAppDispatch();
  // Resolves to true without a request when the registry is already at hand. Otherwise it fetches,
  // and a result of null or undefined becomes false, meaning that there is no registry.
  const exists = useLoad(async () => Boolean(registry ?? (await dispatch(fetchBabyRegistry(false)))), registry?.uuid);
  // The comparison with `false` matters: while `data` is still undefined, nothing is known yet and
  // the registry must not be reported as empty.
  const isEmpty = registry ? !registry.brItems?.length : exists.data === false;
  // Keeping the callback in a ref means that a parent passing a new function at every render does
  // not trigger the effect again. It runs on mount and when `isEmpty` changes.
  const onEmpty = useLatest(detectedEmptyBR);
  useEffect(() => {
    if (isEmpty) onEmpty.current?.();
  }, [isEmpty, onEmpty]);

  if (!registry) {
    // This also covers a fetch that finished without finding a registry: the loading card stays
    // until the parent reacts to `detectedEmptyBR`.
    if (exists.status !== 'failed') return <LoadingCard style={styles.waiting} />;
    return (
      <View style={[cardFrame, styles.waiting, styles.failed]}>
        <Text style={styles.line}>Your {RegistryStr.registry} could not be loaded.</Text>
        <J6Button text="Try again" textStyle={styles.retry} onPress={exists.retry} />
      </View>
    );
  }
  const items = registry.brItems ?? [];
  // A display name made of spaces counts as missing. With '  ' and the name 'Ann', the owner is
  // 'Ann'; the result matters only if the registry has no title.
  const owner = registry.ownerDisplayName.trim() || registry.name || '';
  return (
    <View style={[cardFrame, styles.card]}>
      <SemiboldText numberOfLines={1} style={styles.title}>
        {registry.title || `${owner}’s ${RegistryStr.BabyRegistry}`}
      </SemiboldText>
      <View style={styles.count}>
        <View style={styles.marker} />
        <Text style={styles.line}>
          <SemiboldText>{items.length}</SemiboldText> Products Added
        </Text>
      </View>
      <RegistryPictures images={items.map(({ safeGoodsImage }) => safeGoodsImage)} />
    </View>
  );
}

const RELATIONS = ['brItems.{stillNeedQuantity,safeGoodsImage}', 'shipInfos', 'questionIdToPref'];

/** The user's own registry, as the editor previews it. */
export const ComposerRegistryCard = connectObs(
  (_: Props, [brId]) => ({ registry: getEntityObs('BabyRegistry', brId, RELATIONS) }),
  ['br.brId'],
)(RegistryCard);

/**
 * `waiting` gives the loading and the failed card the same height, so the blocks below do not jump
 * when one replaces the other.
 */
const styles = StyleSheet.create({
  waiting: { height: 162 },
  failed: { alignItems: 'center', justifyContent: 'center' },
  retry: { padding: 12, fontSize: 16 },
  card: { paddingBottom: 16 },
  title: { marginLeft: 16, marginRight: 40, fontSize: 16, lineHeight: 40 },
  count: { flexDirection: 'row', alignItems: 'center', gap: 11, marginBottom: 12 },
  marker: {
    width: 5,
    height: 7,
    borderTopRightRadius: 4,
    borderBottomRightRadius: 4,
    backgroundColor: J6Colors.nivoGreen,
  },
  line: { fontSize: 14, color: J6Colors.lightText },
});
