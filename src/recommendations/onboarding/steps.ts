/*
 * Defines the numbered steps of a recommendation flow and the callbacks that move between them.
 */
import type { TopicRecord } from '#api/records.ts';
import type { EventParams } from '#logging/EventParams.ts';
import { LoggingEvent } from '#logging/LoggingEvent.ts';

export const STEPS = { INTERESTS: 1, RECOMME_INTRO: 2, RECOMME: 3, END: 4 } as const;

export type FocusInput = 'input-goods' | 'input-review' | 'input-images';

export interface FormProps {
  focusInput: FocusInput;
  topic: TopicRecord;
}

/**
 * `step` tells the two shapes apart: only RECOMME carries form props, so nobody can enter that
 * step without a topic and a field to focus.
 */
export type StepEntry =
  | { step: typeof STEPS.RECOMME; stepProps: FormProps }
  | { step: typeof STEPS.INTERESTS | typeof STEPS.RECOMME_INTRO | typeof STEPS.END };

export interface StepCallbacks {
  onBack(): void;
  onNext(entry: StepEntry): void;
  onSkip(): void;
}

export const logFirstRecommendation = (params: EventParams) => LoggingEvent.BUTTON_CLK_PRODUCT_FIRST_RECOM(params);
