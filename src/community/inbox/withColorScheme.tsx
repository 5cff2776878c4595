import type { ComponentType } from 'react';
import { useColorScheme } from 'react-native';

export interface ThemeProps {
  theme?: string;
}

/** Gives a page the phone's colour scheme as `theme`, and re-renders it when that changes. */
export function withColorScheme<Props extends ThemeProps>(Page: ComponentType<Props>) {
  return function WithColorScheme(props: Omit<Props, 'theme'>) {
    return <Page {...(props as Props)} theme={useColorScheme() ?? undefined} />;
  };
}
