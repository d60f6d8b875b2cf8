import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { Image, ImageGroup } from '#/components';
import { downloadCloudFile, previewFile } from '#/features/cloudFiles';
import { ImageUpload } from '#/features/upload';
import { useStackNavigation } from '#/navigation';
import { reportError } from '#/platform/reportError';
import { useCloudFiles, useCloudInfo } from '#/store/selectors';
import { reduxCloudFiles } from '#/store/slices/omuReducer';
import { useAppDispatch } from '#/store/store';
import { scaleStyle } from '#/theme';
import { chooseMedia } from '#/utils/files/chooseMedia';
import { Example, Tries } from '../components/Example';

export default function Uploads() {
  const [pictures, setPictures] = useState<string[]>([]);
  return (
    <>
      <Example title="ImageUpload, one picture">
        <ImageUpload style={styles.tile} placeholderText="封面" />
      </Example>
      <Example title="ImageUpload, cropped">
        <ImageUpload style={styles.tile} useCrop cropWidth={400} cropHeight={300} placeholderText="頭像" />
      </Example>
      <Example title="ImageUpload, up to 4" answer={`${pictures.length} 張`}>
        <ImageUpload
          style={styles.tile}
          complex={false}
          multiple
          preview
          count={4}
          placeholderText="添加圖片"
          getUploadedSource={setPictures}
        />
      </Example>
      <Example title="ImageGroup">
        {pictures.length ? <ImageGroup images={pictures} maxCount={3} /> : <Text>先上傳幾張圖片</Text>}
      </Example>
      <PickedFiles />
      <CloudFiles />
    </>
  );
}

function PickedFiles() {
  const [thumbnail, setThumbnail] = useState('');
  return (
    <Example title="chooseMedia">
      <Tries
        tries={{
          photo: () => void pick('photo').then(setThumbnail, reportError),
          video: () => void pick('video').then(setThumbnail, reportError),
        }}
      />
      {thumbnail ? <Image src={thumbnail} accessibilityLabel="縮圖" style={styles.tile} /> : null}
    </Example>
  );
}

/** Picks a photo or video and returns the address of its thumbnail. */
async function pick(mediaType: 'photo' | 'video') {
  const [item] = await chooseMedia({ mediaType, screenshotWidth: 320 });
  return item?.thumb ?? item?.screenshotPath ?? '';
}

function CloudFiles() {
  const navigation = useStackNavigation();
  const dispatch = useAppDispatch();
  const cloudFiles = useCloudFiles();
  const cloudInfo = useCloudInfo();
  useEffect(() => {
    dispatch(reduxCloudFiles()).catch(reportError);
  }, [dispatch]);

  if (!cloudInfo) return null;
  const files = cloudFiles.flatMap((file) => (file.FileType === 'folder' ? (file.Child ?? []) : file));
  return (
    <Example title="previewFile, downloadCloudFile">
      <Tries
        tries={Object.fromEntries(
          files.flatMap((file) => [
            [`打開 ${file.Name}`, () => previewFile(navigation, cloudInfo, file)],
            [`下載 ${file.Name}`, () => downloadCloudFile(cloudInfo, file)],
          ]),
        )}
      />
    </Example>
  );
}

const styles = scaleStyle({ tile: { width: 200, height: 200 } });
