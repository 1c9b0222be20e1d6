import { expect, test } from 'vitest';
import { config } from './config';
import {
  density,
  getCloudinaryURL,
  getGalleryThumbnail,
  getLogoImage,
  getThumbnailImage,
  getVideoPoster,
  parseImage,
} from './images';

const address = (rest: string) => ({ uri: expect.stringMatching(`/cdn/local/${rest}$`) });

test.each([
  ['no transform', getCloudinaryURL('a/b.png'), address('image/upload/a/b.png')],
  [
    'a logo',
    getLogoImage('brands/a/logo.png'),
    address(`image/upload/${density},c_fill,h_144,w_144/brands/a/logo.png`),
  ],
  [
    'a thumbnail, as JPEG by the first "png"',
    getThumbnailImage('brands/png/logo.png'),
    address(`image/upload/${density},c_fill,w_64,h_64,q_75/brands/jpg/logo.png`),
  ],
  [
    'a gallery thumbnail, without density',
    getGalleryThumbnail('a.png'),
    address('image/upload/c_fill,h_180,w_180/a.jpg'),
  ],
  [
    'the first frame of a video',
    getVideoPoster('a'),
    address(`video/upload/${density},so_0,c_fill,w_300,h_200,q_25/a.jpg`),
  ],
  ['no path', getVideoPoster(undefined), undefined],
])('%s', (_, source, expected) => {
  expect(source).toEqual(expected);
});

test('pictures come from the account that is in use', () => {
  getLogoImage('a.png');
  config.CLOUDINARY_CLOUD_NAME = 'other';
  const logo = getLogoImage('a.png');
  config.CLOUDINARY_CLOUD_NAME = 'local';
  expect(logo?.uri).toContain('/cdn/other/');
});

test.each([
  ['a full address', 'http://a.example/png', { uri: 'http://a.example/png' }],
  ['a path', 'a.png', address(`image/upload/${density},c_fill,w_417,h_354,q_75/a.jpg`)],
  ['a record', { path: 'a.png' }, address(`image/upload/${density},c_fill,w_417,h_354,q_75/a.jpg`)],
  ['a record without a path', {}, undefined],
  ['an empty text', '', undefined],
])('a menu picture from %s', (_, value, expected) => {
  expect(parseImage(value, 'menu')).toEqual(expected);
});
