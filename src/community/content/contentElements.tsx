/*
 * Maps element blocks to the components that draw them. renderElement finds the renderer by tag
 * name; the renderer reads the string attributes, converts numbers where needed and adds what the
 * surrounding view supplies, such as the reply, the topic or a card style. Attributes come from
 * the content and may be missing or malformed, so renderers fall back to a default, an undefined
 * prop or no output at all.
 */
import type { ReactNode } from 'react';
import { Image } from 'react-native';
import { trackingPixelHost } from '#app/settings.ts';
import { BRStoryCard } from '#community/cards/BRStoryCard.tsx';
import { GoodsElementCard } from '#community/cards/GoodsElementCard.tsx';
import { GoodsElementContainerCard } from '#community/cards/GoodsElementContainerCard.tsx';
import { StickerView } from '#community/components/stickers/StickerView.tsx';
import { ConsumersAdvocateForm } from '#offers/components/ConsumersAdvocateForm.tsx';
import { appendRouteUrlParams } from '#utils/url.ts';
import { AdCard } from './AdCard.tsx';
import { AdCardComment } from './AdCardComment.tsx';
import { aspectRatioOf } from './aspectRatioOf.ts';
import { ContentImage } from './ContentImage.tsx';
import { DefineList } from './DefineList.tsx';
import type { J6RichViewProps } from './J6RichView.tsx';
import { PollResult } from './PollResult.tsx';
import { PurchaseCard } from './PurchaseCard.tsx';
import type { ElementBlock } from './parseContent.ts';

/**
 * Turns NaN and infinities into undefined, so that a component sees an unreadable number as a
 * missing prop.
 */
const finite = (number: number) => (Number.isFinite(number) ? number : undefined);
/**
 * Reads a leading number: "4.5" and "4.5 of 5" both give 4.5, and a missing attribute gives
 * undefined.
 */
const decimal = (text = '') => finite(Number.parseFloat(text));
/**
 * Cuts off decimals: "12.9" gives 12.
 */
const integer = (text = '') => finite(Number.parseInt(text, 10));

type RenderElement = (element: ElementBlock, view: J6RichViewProps, images: string[]) => ReactNode;

/** The renderers by tag. An element that lacks a required attribute renders nothing. */
const elements: Record<string, RenderElement> = {
  img({ attributes, link }, _view, images) {
    const { src } = attributes;
    // The parser has already removed a source that is not a web address, so such an image ends
    // here as well.
    if (!src) return null;
    // The slashes on both sides ask for the whole host name; a longer name that merely ends with
    // it does not match.
    if (src.includes(`//${trackingPixelHost}/`)) {
      // The tracking pixel must count every render, so a random parameter bypasses the cache.
      const uri = appendRouteUrlParams(src, { r: Math.random() });
      return <Image source={{ uri }} style={{ width: 1, height: 1 }} />;
    }
    // Sizes of "600" and "300" give 2; if either is missing, the ratio is 1.
    const aspectRatio = aspectRatioOf(attributes['data-width'], attributes['data-height']);
    return <ContentImage src={src} aspectRatio={aspectRatio} href={link?.href} images={images} />;
  },
  sticker: ({ attributes: { src } }) => src && <StickerView url={src} />,
  'ad-card'({ attributes }) {
    const { headline, 'target-url': targetUrl } = attributes;
    if (!headline || !targetUrl) return null;
    return (
      <AdCard
        headline={headline}
        targetUrl={targetUrl}
        price={attributes.price}
        mainImage={attributes['main-image']}
        starRating={decimal(attributes['star-rating'])}
        callToActionText={attributes['call-to-action-text']}
        callToActionLeftIconUrl={attributes['call-to-action-left-icon-url']}
        callToActionLeftIconWidth={decimal(attributes['call-to-action-left-icon-width'])}
        callToActionLeftIconHeight={decimal(attributes['call-to-action-left-icon-height'])}
        callToActionRightIconUrl={attributes['call-to-action-right-icon-url']}
        callToActionRightIconWidth={decimal(attributes['call-to-action-right-icon-width'])}
        callToActionRightIconHeight={decimal(attributes['call-to-action-right-icon-height'])}
      />
    );
  },
  'ad-card-comment': ({ attributes: { content, username, 'avatar-url': avatarUrl } }) =>
    content && <AdCardComment content={content} userName={username} avatarUrl={avatarUrl} />,
  'poll-result': ({ attributes, items }) => (
    <PollResult
      title={attributes.title ?? ''}
      items={items.map(({ title = '', percent }) => ({ title, percent: decimal(percent) ?? 0 }))}
    />
  ),
  'define-list': ({ items }) => (
    <DefineList items={items.map(({ title = '', description = '' }) => ({ title, description }))} />
  ),
  'ca-form': ({ attributes: { vertical = '' } }) => <ConsumersAdvocateForm vertical={vertical} />,
  'goods-card'({ attributes }, { reply, cardStyle, showGoodsCardLowSection = true }) {
    const goodsUuid = attributes['goods-uuid'];
    const card = { style: cardStyle, showLowerSection: showGoodsCardLowSection };
    // The product named in the content comes before the one attached to the reply, which is used
    // only when goods-uuid is missing or empty.
    if (goodsUuid) return <GoodsElementContainerCard goodsUuid={goodsUuid} {...card} />;
    return reply?.goods && <GoodsElementCard goods={reply.goods} {...card} />;
  },
  'purchase-card'({ attributes }, { reply, cardStyle, showGiftStatus, showGoodsCardLowSection = true }) {
    // The product and the forwarding chain come from the attributes, but the purchase comes from
    // the reply, so without a reply the status has no purchase to look up.
    const goodsUuid = attributes['goods-uuid'];
    if (!goodsUuid) return null;
    return (
      <PurchaseCard
        goodsUuid={goodsUuid}
        dynamicPrice={integer(attributes['dynamic-price'])}
        showLowerSection={showGoodsCardLowSection}
        style={cardStyle}
        showStatus={showGiftStatus}
        purchaseUuid={reply?.br_purchase_uuid}
        flowUuid={attributes['gift-forward-flow-uuid']}
        flowNodeUuid={attributes['gift-forward-flow-node-uuid']}
      />
    );
  },
  'br-card'({ attributes }, { topicId, reply, cardStyle }) {
    const registry = attributes['br-uuid'];
    return registry && <BRStoryCard registry={registry} topicId={topicId} replyId={reply?.id} style={cardStyle} />;
  },
};

/**
 * A name without a renderer gives undefined, which React draws as nothing. A new tag therefore
 * needs an entry above and must also be let through by the parser.
 */
export const renderElement: RenderElement = (element, view, images) => elements[element.name]?.(element, view, images);
