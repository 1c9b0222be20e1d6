declare module '*.mp4' {
  const film: import('@/core/images').LocalVideo;
  export default film;
}
