// Unlike `require`, an import of a picture also works in tests, which run without the app's bundler.
declare module '*.png' {
  const picture: import('@/core/images').LocalImage;
  export default picture;
}

declare module '*.jpg' {
  const picture: import('@/core/images').LocalImage;
  export default picture;
}

declare module '*.webp' {
  const picture: import('@/core/images').LocalImage;
  export default picture;
}
