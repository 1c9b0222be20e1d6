import type { SilentVideoProps } from './video.types';

export const SilentVideo = ({ source, onStart }: SilentVideoProps) => (
  <video
    src={String(source)}
    autoPlay
    loop
    muted
    playsInline
    onPlaying={onStart}
    style={{ position: 'absolute', width: '100%', height: '100%', objectFit: 'cover' }}
  />
);
