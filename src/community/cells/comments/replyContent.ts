import type { ReplyRecord } from '#api/records.ts';
import { inAppLinkTarget } from '#app/settings.ts';
import { escapeHtml } from '#utils/html.ts';

/** The user that the comment mentions. */
const mentionedIn = ({ mention_user, mention_user_info }: ReplyRecord) =>
  mention_user ? mention_user_info : undefined;

/** A comment's HTML, with a link to the mentioned user before it and its product's card. */
export function replyContent(reply: ReplyRecord): string {
  const { content, goods } = reply;
  const mentioned = mentionedIn(reply);
  const card = goods && content?.includes('<goods-card') === false ? '<goods-card></goods-card>' : '';
  const body = card + (content ?? '');
  if (!mentioned) return body;
  const href = `/community/user/${encodeURIComponent(mentioned.id)}`;
  const name = escapeHtml(mentioned.first_name ?? '');
  return `<a target="${inAppLinkTarget}" href="${href}"> @${name} </a>${body}`;
}

/** A comment's HTML with its mention as plain text: for previews of sub-comments, and for a profile's gifts. */
export function subreplyContent(reply: ReplyRecord): string {
  const mentioned = mentionedIn(reply);
  const mention = mentioned ? `@${escapeHtml(mentioned.first_name ?? '')} ` : '';
  return mention + (reply.content ?? '');
}
