import { View } from 'react-native-web';
import { PhotoPickerImageItem } from '../../../../src/community/components/PhotoPickerImageItem';
import { RatingStar } from '../../../../src/community/components/RatingStar';
import { Video } from '../../../../src/community/components/video/Video';
import { ICXmark } from '../../../../src/components/j6/ICXmark';
import { J6CornerRadius } from '../../../../src/components/j6/J6CornerRadius';
import { J6Image } from '../../../../src/components/j6/J6Image';
import { Pager } from '../../../../src/components/Pager';
import { picture } from '../SampleStore';
import { Specimen } from '../Specimen';

export const title = 'Pictures';

const photo = picture('park');
const wide = { uri: picture('sea'), width: 400, height: 100 };
const video = { uri: '/pictures/video/1.webm' };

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
