import { Pressable, type PressableProps } from 'react-native';

/** A pressable block with controls inside. A screen reader would hide them if the block were accessible itself. */
export const TapArea = (props: PressableProps) => <Pressable accessible={false} {...props} />;
