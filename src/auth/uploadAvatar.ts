import { SavoraAPI } from '@/core/api/SavoraAPI';
import { config } from '@/core/config';
import { getAvatarImage, type RemoteImage } from '@/core/images';
import { sessionGuard } from '@/core/session';
import type { PickedPicture } from '@/domain/member/profile';

/** A phone would wait for ever on a line that has gone dead, and the profile's "Save" with it. */
const UPLOAD_LIMIT = 120_000;

/** Puts a picture onto the image CDN and tells the server. Nothing when either fails. */
export async function uploadAvatar({ base64 }: PickedPicture): Promise<RemoteImage | undefined> {
  const isCurrent = sessionGuard();
  try {
    const upload = sendToCdn(`data:image/jpg;base64,${base64}`);
    const { url } = await SavoraAPI().withTimeout(upload, UPLOAD_LIMIT);
    if (!isCurrent()) return undefined;
    await SavoraAPI().post('/api/v3/current_user/profile_picture.json', {
      profile_picture_url: url,
    });
    if (!isCurrent()) return undefined;
    return getAvatarImage(url.split(`/${config.CLOUDINARY_CLOUD_NAME}/image/upload/`)[1]);
  } catch {
    return undefined;
  }
}

/** The CDN is told nothing of the member: none of our own headers go there. */
async function sendToCdn(file: string): Promise<{ url: string }> {
  const { CDN_UPLOAD_ENDPOINT, CLOUDINARY_CLOUD_NAME, CLOUDINARY_PRESET } = config;
  const reply = await fetch(`${CDN_UPLOAD_ENDPOINT}/v1_1/${CLOUDINARY_CLOUD_NAME}/auto/upload`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ file, upload_preset: CLOUDINARY_PRESET }),
  });
  if (!reply.ok) throw new Error(`The CDN answered with ${reply.status}`);
  return reply.json();
}
