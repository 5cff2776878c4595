/*
 * Shows pictures and the parts built around them: images, a pager, video, picker items and small
 * marks. Shared sample sources feed several specimens, so variants of a component differ by their
 * props and not by their content. Sizes are passed where a part needs them, such as the pager's
 * width and the videos' aspect ratio.
 */
import { View } from 'react-native-web';
import { PhotoPickerImageItem } from '#community/components/PhotoPickerImageItem.tsx';
import { RatingStar } from '#community/components/RatingStar.tsx';
import { Video } from '#community/components/video/Video.tsx';
import { ICXmark } from '#components/j6/ICXmark.tsx';
import { J6CornerRadius } from '#components/j6/J6CornerRadius.tsx';
import { J6Image } from '#components/j6/J6Image.tsx';
import { Pager } from '#components/Pager.tsx';
import { picture } from '../SampleStore.tsx';
import { Specimen } from '../Specimen.tsx';

export const title = 'Pictures';

const photo = picture('park');
/**
 * The stated size makes a ratio of 400 / 100 = 4, which the first image keeps and the second holds
 * to 2. The third image has an empty source and so no size of its own; it is given the ratio 4 as
 * a default.
 */
const wide = { uri: picture('sea'), width: 400, height: 100 };
const video = { uri: '/pictures/video/1.webm' };

/**
 * The pager's initial index counts from 0, so 1 opens it on "sea", with a scene on either side to
 * swipe to. The corner piece is laid over a coloured box, which makes its shape visible.
 */
export function Section() {
  return (
    <>
      <Specimen name="J6Image: 4 to 1, the same held to 2 to 1, loading" wide>
        <J6Image source={wide} />
        <J6Image source={wide} restrictAspectRatio />
        <J6Image source={{}} defaultAspectRatio={4} />
      </Specimen>
      <Specimen name="Pager" wide>
        <Pager width={382} initialIndex={1} style={{ height: 120 }}>
          {['park', 'sea', 'night'].map((scene) => (
            <J6Image key={scene} source={{ uri: picture(scene) }} />
          ))}
        </Pager>
      </Specimen>
      <Specimen name="Video: in a topic, in a feed" wide>
        <Video
          source={video}
          poster={photo}
          autoplay={false}
          labelText="12,345 views"
          style={{ aspectRatio: 16 / 9 }}
        />
        <Video source={video} poster={photo} showMoreButton style={{ aspectRatio: 16 / 9 }} />
      </Specimen>
      <Specimen name="PhotoPickerImageItem: free, selected">
        <PhotoPickerImageItem item={{ image: { uri: photo } }} containerWidth={382} />
        <PhotoPickerImageItem item={{ image: { uri: photo } }} containerWidth={382} selected />
      </Specimen>
      <Specimen name="RatingStar, ICXmark, J6CornerRadius">
        <RatingStar rating={3.5} />
        <RatingStar rating={4.2} size={24} tintColor="#5b62d2" />
        <ICXmark size={16} />
        <ICXmark tintColor="#999" />
        <View style={{ width: 60, height: 40, backgroundColor: '#5b62d2' }}>
          <J6CornerRadius />
        </View>
      </Specimen>
    </>
  );
}
