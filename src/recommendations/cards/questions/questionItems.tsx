/*
 * Draws a question in one of two forms: with a sideways-scrolling strip of answer tiles, or as
 * plain text with a small picture. QuestionItem chooses between them, and the group card uses the
 * strip form directly. Taps on the block, on its comments or on an answer all end in
 * PageNav.openTopicById with the question's id and logCtx; an answer adds its own id to the query.
 */
import { Image, ScrollView, StyleSheet, View } from 'react-native';
import type { TopicRecord } from '#api/records.ts';
import type { LogCtx } from '#community/LogCtx.ts';
import { J6Colors } from '#components/j6/J6Colors.ts';
import { SemiboldText, Text } from '#components/j6/Text.tsx';
import { PageNav } from '#native-modules/PageNav.ts';
import { ReactionRow } from '#recommendations/cards/parts/ReactionRow.tsx';
import { TapArea } from '#recommendations/cards/parts/TapArea.tsx';
import { imagesInHtml, stripHtmlTags } from '#utils/html.ts';
import type { UrlParams } from '#utils/url.ts';
import { AnswerTile } from './AnswerTile.tsx';
import { answerColumns } from './answerColumns.ts';

interface Props {
  question: TopicRecord;
  /** Without it, the topic page uses its own default. */
  logCtx?: LogCtx;
  /**
   * Draws lines above and below the strip of answers and pads the columns away from them; on
   * unless false is passed.
   */
  showDivider?: boolean;
  /** The page source of the add buttons. */
  brPageSource?: string;
  /** Called after the topic page has been opened. */
  onPress?: () => void;
}

/** A question with its answers if it has some, else with its description. */
export function QuestionItem(props: Omit<Props, 'onPress' | 'showDivider'>) {
  // A missing list and an empty one both give a falsy length and lead to the text form.
  // showDivider cannot be passed through here, so the strip form gets its lines.
  return props.question.replies?.length ? <QuestionWithProducts {...props} /> : <QuestionTextItem {...props} />;
}

export function QuestionWithProducts({ question, logCtx, onPress, ...props }: Props) {
  // Defaults also replace an explicit undefined, so QuestionItem can pass on a brPageSource it was
  // not given.
  const { showDivider = true, brPageSource = 'registry_home_category_detail_questions' } = props;
  // A tap on an answer passes { reply_id }, and the other taps pass nothing. Those are wired as ()
  // => open() so that an argument from the press handler cannot end up as the query.
  const open = (query?: UrlParams) => {
    PageNav.openTopicById(question.id, { logCtx }, query);
    onPress?.();
  };
  // A column can be keyed by its first answer, because answerColumns puts each answer into one
  // column and makes no empty ones. Three answers with a popular one in the middle give [second],
  // then [first, third]. scrollsToTop is off because iOS ignores the status-bar tap when several
  // scroll views on screen ask for it.
  return (
    <TapArea style={styles.block} onPress={() => open()}>
      <SemiboldText numberOfLines={2} style={[styles.title, styles.inset]}>
        {question.title}
      </SemiboldText>
      <ScrollView
        horizontal
        showsHorizontalScrollIndicator={false}
        scrollsToTop={false}
        style={[styles.strip, showDivider && styles.divided]}
        contentContainerStyle={[styles.columns, showDivider && styles.dividedColumns]}
      >
        {answerColumns(question.replies ?? []).map((column) => (
          <View key={column[0]?.id} style={styles.column}>
            {column.map((answer) => (
              <AnswerTile
                key={answer.id}
                answer={answer}
                brPageSource={brPageSource}
                onPress={() => open({ reply_id: answer.id })}
              />
            ))}
          </View>
        ))}
      </ScrollView>
      <ReactionRow topic={question} style={styles.actions} onPressComments={() => open()} />
    </TapArea>
  );
}

function QuestionTextItem({ question, logCtx }: Pick<Props, 'question' | 'logCtx'>) {
  const description = stripHtmlTags(question.desc);
  // The || lets an empty thumbnail fall through to the first image in the description; with
  // neither, no picture is drawn.
  const uri = question.thumbnail || imagesInHtml(question.desc)[0];
  // Takes no arguments, so unlike the open of the strip form it can be handed over directly as a
  // press handler.
  const open = () => PageNav.openTopicById(question.id, { logCtx });
  return (
    <TapArea style={styles.block} onPress={open}>
      <View style={[styles.textRow, styles.inset]}>
        <View style={styles.texts}>
          <SemiboldText numberOfLines={3} style={styles.title}>
            {question.title}
          </SemiboldText>
          {description ? (
            <Text numberOfLines={3} style={styles.description}>
              {description}
            </Text>
          ) : null}
        </View>
        {uri ? <Image source={{ uri }} style={styles.thumbnail} /> : null}
      </View>
      <ReactionRow topic={question} style={[styles.actions, styles.ruled]} onPressComments={open} />
    </TapArea>
  );
}

const { hairlineWidth } = StyleSheet;

/**
 * divided belongs to the scroll view and dividedColumns to its content, so the lines stay still
 * while the columns move. The text form has no strip whose bottom line could set off the
 * reactions, and adds ruled to them instead.
 */
const styles = StyleSheet.create({
  block: { paddingTop: 16, backgroundColor: 'white' },
  inset: { marginHorizontal: 16 },
  title: { fontSize: 20, lineHeight: 24, color: J6Colors.darkText },
  strip: { marginTop: 14 },
  divided: { borderTopWidth: hairlineWidth, borderBottomWidth: hairlineWidth, borderColor: J6Colors.border },
  columns: { gap: 20, paddingHorizontal: 16 },
  dividedColumns: { paddingVertical: 16 },
  column: { gap: 14 },
  actions: { height: 48, marginHorizontal: 16 },
  ruled: { borderTopWidth: hairlineWidth, borderColor: J6Colors.border },
  textRow: { flexDirection: 'row', gap: 12, marginBottom: 14 },
  texts: { flex: 1, gap: 6 },
  description: { fontSize: 14, lineHeight: 20, color: J6Colors.darkText },
  thumbnail: { width: 64, height: 64, borderRadius: 8 },
});
