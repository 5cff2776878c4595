/*
 * Registers a React Native component that shows one forum topic followed by its comments. The
 * component takes a URL, and its effect passes the last path segment to the loader, which reads
 * the server address and user token from native modules. The loader returns the topic and comments
 * as one array, with the topic first. The same component draws every entry of that array and tells
 * a topic from a comment by its title.
 */
import { useEffect, useState } from 'react';
import {
  ActivityIndicator,
  AppRegistry,
  FlatList,
  Image,
  NativeModules,
  Pressable,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import Svg, { Path } from 'react-native-svg';

// The benchmark's baseline: a topic page written by hand, without store, router, analytics or HTML parser.

const ICONS = {
  back: 'M19 12H5m7 7-7-7 7-7',
  comment: 'M8 20a9 9 0 1 0-4-4l-2 6z',
  down: 'M17 14V2M9 18l1-4H4l2-12h16v12h-5l-5 8z',
  gift: 'M3 8h18v4H3zm9 0v13m7-9v9H5v-9',
  more: 'M5 12h.01M12 12h.01M19 12h.01',
  people: 'M18 21a8 8 0 0 0-16 0m8-8a5 5 0 1 0 0-10 5 5 0 0 0 0 10',
  post: 'M15 2H4v20h16V7zM8 13h8m-8 4h8',
  up: 'M9 18v-6H5l7-7 7 7h-4v6z',
};

const Icon = ({ name }) => (
  <Svg width={18} height={18} viewBox="0 0 24 24">
    <Path d={ICONS[name]} fill="none" stroke="#5b65ce" strokeWidth={2} />
  </Svg>
);

/**
 * Compares with undefined so that a count of 0 is still shown. A plain truth test would leave a
 * bare 0 outside a Text, which React Native rejects.
 */
const Labelled = ({ icon, text }) => (
  <>
    <Icon name={icon} />
    {text !== undefined && <Text>{text}</Text>}
  </>
);

/**
 * The press handler is empty, so the button costs a native pressable but does nothing.
 */
const Button = (props) => (
  <Pressable accessibilityRole="button" style={styles.row} onPress={() => {}}>
    <Labelled {...props} />
  </Pressable>
);

/**
 * Drops tags only: "<p>Good</p>" becomes "Good", while entities such as &amp; stay as they are.
 * The default covers undefined, but not null.
 */
const plainText = (html = '') => html.replace(/<[^>]*>/g, '');

/**
 * The title decides the kind of post: with one, the heading appears and the button says Comment,
 * without one it says Reply. The time is in seconds, hence the factor of 1000 for Date. At most
 * three nested replies are shown.
 */
function Post({ post: { author = {}, title, content, time_created, count_likes = 0, replies } }) {
  return (
    <View style={styles.post}>
      {title && <Text style={styles.title}>{title}</Text>}
      <View style={styles.row}>
        <Image source={{ uri: author.profile_image }} style={styles.avatar} />
        <View style={styles.fill}>
          <Pressable accessibilityRole="link" onPress={() => {}}>
            <Text>{author.first_name}</Text>
          </Pressable>
          <View style={styles.row}>
            <Labelled icon="people" text={author.followers_count} />
            <Labelled icon="post" text={author.posts_count} />
            <Labelled icon="up" text={author.upvote_count} />
          </View>
        </View>
        <Button icon="gift" text="Gift" />
      </View>
      <Text>{plainText(content)}</Text>
      <Text>{new Date(time_created * 1000).toDateString()}</Text>
      <View style={styles.row}>
        <Button icon="up" text={`${count_likes} Upvotes`} />
        <Button icon="comment" text={title ? 'Comment' : 'Reply'} />
        <Button icon="down" />
        <Button icon="more" />
      </View>
      {replies?.slice(0, 3).map((reply) => (
        <View key={reply.id} style={styles.row}>
          <Image source={{ uri: reply.author?.profile_image }} style={styles.avatar} />
          <Text>{reply.author?.first_name}</Text>
          <Text style={styles.fill}>{plainText(reply.content)}</Text>
        </View>
      ))}
    </View>
  );
}

/**
 * Keeps the topic at index 0, where the page looks for its title. An undefined number of comments
 * makes slice keep all the replies that came.
 */
async function loadPosts(topicId, comments) {
  const { AppInfo, ForumBridge } = NativeModules;
  const response = await fetch(`${ForumBridge.baseURL}/api/core/topic/detail_page?topic_id=${topicId}&offset=0`, {
    headers: { Authorization: await AppInfo.getUserToken() },
  });
  const { topic, replies } = (await response.json()).data;
  return [topic, ...replies.slice(0, comments)];
}

const renderPost = ({ item }) => <Post post={item} />;

/** `comments` is the number of comments that the real page renders before it is scrolled. */
function TopicPage(props) {
  // Accepts the page's values either nested under initialProps or directly as props.
  const { url, comments } = props.initialProps ?? props;
  const [posts, setPosts] = useState();
  // For "/community/topic/5008" the last segment gives the id "5008". A new URL or number of
  // comments loads again.
  useEffect(() => {
    loadPosts(url.split('/').at(-1), comments).then(setPosts);
  }, [url, comments]);
  // The list's initial number equals the number of posts, so all of them render at once rather
  // than in batches while scrolling.
  return (
    <View style={styles.fill}>
      <Button icon="back" text={posts?.[0].title} />
      {posts ? (
        <FlatList data={posts} renderItem={renderPost} initialNumToRender={posts.length} />
      ) : (
        <ActivityIndicator />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  fill: { flex: 1 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  post: { padding: 16, gap: 8 },
  title: { fontSize: 24 },
  avatar: { width: 38, height: 38, borderRadius: 19 },
});

AppRegistry.registerComponent('main', () => TopicPage);
