import { markdownText } from '../components/base/markedText';
import { BoldText, LightText, SemiboldText, Text } from './Text';

export const MarkdownText = markdownText({ Text, LightText, SemiboldText, BoldText });
