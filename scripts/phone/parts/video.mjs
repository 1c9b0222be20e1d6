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

  play() {
    this.isPlaying = true;
  }
}

export const modules = ({ films }) => ({
  ExpoVideo: {
    VideoPlayer: class extends VideoPlayer {
      constructor(source) {
        super(source);
        films.add(this);
      }

      release() {
        films.delete(this);
      }
    },
  },
});

/** When the app leaves the front, the native side pauses them all. It starts none again. */
export function pauseFilms({ films }) {
  for (const film of films) film.isPlaying = false;
}

const video = {
  props: ['player'],
  events: ['onFirstFrameRender'],
  mounted: (view, { screen }) => view.props.player && screen.fire(view, 'topFirstFrameRender'),
};

export const views = {
  ViewManagerAdapter_ExpoVideo_VideoView: video,
  ViewManagerAdapter_ExpoVideo_TextureVideoView: video,
};
