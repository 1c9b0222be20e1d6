import type { SilentVideoProps } from './video.types';

export const SilentVideo = ({ uri, onStart }: SilentVideoProps) => (
  <video
    src={uri}
    autoPlay
    loop
    muted
    playsInline
    onPlaying={onStart}
    style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
  />
);
