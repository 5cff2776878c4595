import type { ReplyRecord } from '#api/records.ts';
import { inAppLinkTarget } from '#app/settings.ts';
import { escapeHtml } from '#utils/html.ts';

/** Whom the comment answers. */
const mentionedIn = ({ mention_user, mention_user_info }: ReplyRecord) =>
  mention_user ? mention_user_info : undefined;

/** A comment as it is drawn: after a link to whom it mentions, and with the product that it is about. */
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

/** In the preview of a thread nothing can be pressed. */
export function subreplyContent(reply: ReplyRecord): string {
  const mentioned = mentionedIn(reply);
  const mention = mentioned ? `@${escapeHtml(mentioned.first_name ?? '')} ` : '';
  return mention + (reply.content ?? '');
}
