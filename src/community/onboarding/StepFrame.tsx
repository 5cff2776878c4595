import type { ComponentProps, ReactNode } from 'react';
import { TitledPage } from '#common/TitledPage.tsx';
import { FooterButton } from '#components/j6/FooterButton.tsx';
import { NativeNavigator } from '#native-modules/NativeNavigator.ts';
import { useBackButton } from '#utils/hooks/useBackButton.ts';
import { useLatest } from '#utils/hooks/useLatest.ts';

/** The props that make a page a step of the onboarding. Without them it navigates by itself. */
export interface StepProps<Result = void> {
  onNext?: (result: Result) => void;
  /** Returns whether the press was handled. */
  onBackPressed?: () => boolean;
}

interface Props extends Pick<StepProps, 'onBackPressed'> {
  title: string;
  onSkip?: () => void;
  footer?: ComponentProps<typeof FooterButton>;
  children: ReactNode;
}

function closePage(): boolean {
  NativeNavigator.popOrDismiss();
  return true;
}

/** The frame of the onboarding's steps: the title bar, the footer button and the handling of back. */
export function StepFrame({ title, onSkip, onBackPressed = closePage, footer, children }: Props) {
  const back = useLatest(onBackPressed);
  useBackButton(() => back.current());
  return (
    <TitledPage
      title={title}
      onPressClose={onBackPressed}
      rightBtnIconOrText={onSkip && 'Skip'}
      onPressRightBtn={onSkip}
    >
      {children}
      {footer && <FooterButton {...footer} />}
    </TitledPage>
  );
}
