/*
 * Wraps the image components of react-native-web so that each address passes through one
 * replaceable function, `localUrlOf`, before the browser sees it.
 */
import type { ComponentType } from 'react';
import type { ImageProps, ImageURISource } from 'react-native';
import { Image as WebImage, ImageBackground as WebImageBackground } from 'react-native-web';

/**
 * Until `redirectImages` is called, addresses pass through unchanged.
 */
let localUrlOf = (url: string) => url;

/** The browser must not contact outside hosts, so it loads every image from the URL that `find` returns. */
export function redirectImages(find: (url: string) => string): void {
  localUrlOf = find;
}

function redirected<Props extends Pick<ImageProps, 'source'>>(WebComponent: ComponentType<Props>) {
  return function RedirectedImage(props: Props) {
    const source = props.source as ImageURISource | undefined;
    // The lookup happens at render, so an image already shown keeps its URL until it renders
    // again. A source without a `uri` passes as it is.
    return <WebComponent {...props} source={source?.uri ? { ...source, uri: localUrlOf(source.uri) } : source} />;
  };
}

/**
 * The wrapper is a new function without the static methods of `WebImage`, so they are added here,
 * with the same redirect.
 */
export const Image = Object.assign(redirected(WebImage), {
  getSize: (url: string, onSize: (width: number, height: number) => void, onError?: (error: unknown) => void) =>
    WebImage.getSize(localUrlOf(url), onSize, onError),
  prefetch: (url: string) => WebImage.prefetch(localUrlOf(url)),
});

export const ImageBackground = redirected(WebImageBackground);
