/** What the store asks of the registry when the host tells of a change. */
export { resetBrState } from '../../baby-registry/data/babyRegistrySlice';
export { clearBrEntities } from '../../baby-registry/data/entitiesV2Slice';
export { fetchBabyRegistry, setBrDataExpired } from '../../baby-registry/data/registryThunks';
export { resetShareBrPromoStates } from '../../baby-registry/data/shareBrPromo';
