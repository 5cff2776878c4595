export { DiscoverContent as DiscoverTab } from '#recommendations/components/shop/DiscoverContent.tsx';
