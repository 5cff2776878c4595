/*
 * Hands the kit's four text components to the shared markdown builder.
 */
import { markdownText } from '#components/base/markedText.tsx';
import { BoldText, LightText, SemiboldText, Text } from './Text.tsx';

export const MarkdownText = markdownText({ Text, LightText, SemiboldText, BoldText });
