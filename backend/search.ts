/*
 * Finds posts, replies and articles by keyword, and serves the chapters that articles belong to.
 * `marked` does the matching for all three: it ignores case, and its undefined result means no
 * match. Each search filters first and pages afterwards, so offsets count matches and not all
 * records. Posts and articles carry their highlighted texts in the response, while replies are
 * returned without any.
 */
import type { TopicRecord } from '#api/records.ts';
import { stripHtmlTags } from '#utils/html.ts';
import { type Community, pageOf } from './community.ts';
import { articles, chapters } from './data/articles.ts';
import { refuse, serve } from './endpoints.ts';
import { adConfig } from './topics.ts';

/** Wraps the keyword in `open` and `close`; returns undefined when the text does not contain it. */
function marked(text: string | undefined, keyword: string, open: string, close: string): string | undefined {
  // Missing text counts as not found. The position comes from lowercased copies, but the pieces
  // are cut from the original, so its capitals survive: “Sleep tips” with the keyword “sleep”
  // becomes `<em>Sleep</em> tips`.
  const at = text?.toLowerCase().indexOf(keyword.toLowerCase()) ?? -1;
  const end = at + keyword.length;
  return at < 0 ? undefined : text?.slice(0, at) + open + text?.slice(at, end) + close + text?.slice(end);
}

/** The few words of a post around the keyword. */
function excerpt(html = '', keyword: string): string {
  // Puts a space before each closing block tag, so that the last word of a paragraph doesn't run
  // into the first word of the next once the tags are gone.
  const text = stripHtmlTags(html.replace(/<\/(p|li|h\d)>/g, ' $&'));
  const at = text.toLowerCase().indexOf(keyword.toLowerCase());
  // Both ends move outwards to a space so that no word is cut. For a five-letter keyword at 100,
  // the excerpt starts after the last space at or before 70 and ends at the first space from 145
  // on. Without such a space it runs to the start or end of the text. If the keyword is absent,
  // this gives the opening words, in which `marked` then finds nothing.
  const end = text.indexOf(' ', at + keyword.length + 40);
  return text.slice(text.lastIndexOf(' ', at - 30) + 1, end < 0 ? undefined : end).trim();
}

const SUGGESTIONS = [
  'hospital bag list',
  'sleep regression',
  'stroller for stairs',
  'birth plan',
  'heat pads',
  'sleep',
  'stroller',
  'bath',
  'baby',
  'names',
  'heartbeat',
  'Second trimester',
];

/** Search in posts, comments and articles. Groups and products have their own search endpoints. */
export const search = (community: Community) => {
  // Each field becomes a list with one marked text, or an empty list when the keyword isn't in it.
  const highlight = ({ title, content }: TopicRecord, keyword: string) => ({
    title: [marked(title, keyword, '<em>', '</em>') ?? []].flat(),
    content: [marked(excerpt(content, keyword), keyword, '<em>', '</em>') ?? []].flat(),
  });
  // Ids from a query are text, hence `Number`. An undefined id becomes NaN, which equals no
  // chapter, so a topic without an article is refused in the same way as an unknown chapter.
  const chapterOf = (id: unknown) => ({
    data: { chapter: chapters.find(({ chapter }) => chapter === Number(id)) ?? refuse('This chapter is gone.') },
  });

  return serve(community.people, {
    'GET /forum/topic/search': ({ keyword, offset }, me) => {
      const found = community.feed(me).map((topic) => ({ ...topic, highlight: highlight(topic, keyword) }));
      // The highlight object exists for each topic, so the lengths of its lists decide: a sum of 0
      // drops the topic.
      const matches = found.filter((topic) => topic.highlight.title.length + topic.highlight.content.length);
      return { ...community.topicPage(matches, offset, me), feed_ad_config: adConfig };
    },
    'GET /forum/reply/search': ({ keyword, offset }, me) => {
      // Empty marks turn `marked` into a plain test for the keyword. Tags are stripped first, so a
      // keyword can't match inside them.
      const found = community.replies.all().filter(({ content }) => marked(stripHtmlTags(content), keyword, '', ''));
      const [shown, next] = pageOf(found, offset);
      return { replies: shown.map((reply) => community.seeReply(reply, me)), ...next };
    },
    'GET /forum/global_search/search_article': ({ keyword, offset, limit }) => {
      // One match in the title or the introduction is enough, and the other highlight is then
      // undefined. These highlights use asterisks, unlike the `<em>` tags of posts.
      const found = articles.flatMap((article) => {
        const highlight_title = marked(article.title, keyword, '**', '**');
        const highlight_content = marked(article.introduction, keyword, '**', '**');
        return highlight_title || highlight_content ? [{ ...article, highlight_title, highlight_content }] : [];
      });
      const [shown, next] = pageOf(found, offset, Number(limit));
      return { data: { articles: shown }, ...next };
    },
    'GET /forum/search/home': () => ({
      default_keyword: 'hospital bag',
      trending: ['hospital bag', 'sleep', 'stroller', 'heartbeat', 'names'],
    }),
    'GET /forum/global_search/suggestions': () => ({
      suggestions: SUGGESTIONS.map((keywords) => ({ keywords })),
    }),

    'GET /forum/article/get_chapter_by_id': ({ chapter_id }) => chapterOf(chapter_id),
    'GET /forum/article/get_chapter_by_topic_id': ({ topic_id }) =>
      chapterOf(articles.find((article) => article.topic_id === Number(topic_id))?.chapter),
    'GET /forum/article/get_articles_by_chapter_id': ({ chapter_id }) => ({
      data: { articles: articles.filter(({ chapter }) => chapter === Number(chapter_id)) },
    }),
  });
};
