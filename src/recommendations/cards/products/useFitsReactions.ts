import { useWindowDimensions } from 'react-native';

/** Whether a product row has room for the upvote and the comment count beside its button. */
export const useFitsReactions = (): boolean => useWindowDimensions().width > 320;
