const mixingModes = ['mixWithOthers', 'duckOthers', 'auto', 'doNotMix'];

class VideoPlayer {
  __expo_shared_object_id__ = 1;

  constructor(source) {
    if (source !== null && typeof source?.uri !== 'string')
      throw new Error("The 1st argument cannot be cast to type 'VideoSource'");
  }

  set audioMixingMode(mode) {
    if (!mixingModes.includes(mode)) throw new Error(`'${mode}' is not present in AudioMixingMode`);
  }

  play() {}

  release() {}
}

export const modules = () => ({ ExpoVideo: { VideoPlayer } });

const video = {
  props: ['player'],
  events: ['onFirstFrameRender'],
  mounted: (view, { screen }) => view.props.player && screen.fire(view, 'topFirstFrameRender'),
};

export const views = {
  ViewManagerAdapter_ExpoVideo_VideoView: video,
  ViewManagerAdapter_ExpoVideo_TextureVideoView: video,
};
