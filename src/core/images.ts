import { device } from '@/platform/system/device';
import { config } from './config';
import { choice, index, optional, record, type TypeOf, text } from './shapes';

export const remoteImage = record({
  uri: text,
  /** Which pictures the image cache loads first. */
  priority: optional(choice('low', 'normal', 'high')),
  cache: optional(choice('immutable', 'web', 'cacheOnly')),
  headers: optional(index(text)),
});

export type RemoteImage = TypeOf<typeof remoteImage>;

/** A picture among the app's own files, as the bundler names it. */
export type LocalImage = number;

/** A film among the app's own files: the bundler gives a number on phones, an address in a browser. */
export type LocalVideo = number | string;

export type ImageSource = RemoteImage | LocalImage;

/** A picture for each of the light and dark themes; one of them may be missing. */
export type ThemedImage = { light?: ImageSource; dark?: ImageSource };

/** The pixel density that the CDN is asked for. */
export const density = device.isTablet ? 'dpr_3' : `dpr_${device.pixelRatio}`;

type Path = string | null | undefined;

export function getCloudinaryURL(path: string, transform?: string, type = 'image'): RemoteImage {
  const parts = [config.CDN_ENDPOINT, config.CLOUDINARY_CLOUD_NAME, type, 'upload'];
  if (transform) parts.push(transform);
  return { uri: [...parts, path].join('/') };
}

// The CDN answers a name that ends in jpg with a JPEG, whatever was uploaded.
const asJpeg = (path: string) => path.replace('png', 'jpg');

/** The catalog has tens of thousands of pictures: all but the path is put together once for an account. */
function picture(transform: string, rename = (path: string) => path) {
  let account: string | undefined;
  let folder = '';
  return (path: Path): RemoteImage | undefined => {
    if (!path) return undefined;
    if (account !== config.CLOUDINARY_CLOUD_NAME) {
      account = config.CLOUDINARY_CLOUD_NAME;
      folder = getCloudinaryURL('', transform).uri;
    }
    return { uri: folder + rename(path) };
  };
}

const jpeg = (transform: string) => picture(transform, asJpeg);

export const getLoginVideo = (path: string) =>
  getCloudinaryURL(path, `${density},c_fill,w_390,h_844,q_80`, 'video');

export const getVideoPoster = (path: Path) =>
  path
    ? getCloudinaryURL(`${path}.jpg`, `${density},so_0,c_fill,w_300,h_200,q_25`, 'video')
    : undefined;

export const getHeaderVideo = (path: Path) =>
  path ? getCloudinaryURL(`${path}.mp4`, `${density},c_fill,w_300,h_200,q_80`, 'video') : undefined;

export const getLogoImage = picture(`${density},c_fill,h_144,w_144`);
export const getWideLogoImage = picture(`${density},c_fill,h_144`);
export const getThumbnailImage = jpeg(`${density},c_fill,w_64,h_64,q_75`);
export const getAvatarImage = jpeg(`${density},c_fill,w_100,h_100,q_75`);
export const getHeaderImage = jpeg(`${density},c_fill,w_300,h_200,q_75`);
export const getGalleryThumbnail = jpeg('c_fill,h_180,w_180');
export const getGalleryFull = jpeg(`${density},c_fill,w_450,h_450,q_75`);
export const getNewExploreThumbnail = jpeg(`${density},c_fill,w_400,h_267,q_75`);
export const getNewExploreCardImage = jpeg(`${density},c_fill,w_450,h_300,q_75`);
export const getMenuItemImage = jpeg(`${density},c_fill,w_417,h_354,q_75`);

const formats = {
  thumbnail: getThumbnailImage,
  full: getGalleryFull,
  gallery: getGalleryThumbnail,
  menu: getMenuItemImage,
  default: (path: string) => getCloudinaryURL(path),
};

/** The picture of a server record's image value: an address, a path, or a record with a path. */
export function parseImage(
  value: string | { path?: string | null } | null | undefined,
  format: keyof typeof formats = 'default',
): RemoteImage | undefined {
  if (typeof value === 'string' && value.includes('http')) return { uri: value };
  const path = typeof value === 'string' ? value : value?.path;
  const source = path ? formats[format](path) : undefined;
  return source && { uri: source.uri };
}
