/*
 * Passes this folder's four upright text components to the shared `markdownText` factory.
 */
import { markdownText } from '../base/markedText';
import { BoldText, LightText, SemiboldText, Text } from './Text';

export const MarkdownText = markdownText({ Text, LightText, SemiboldText, BoldText });
