export const views = {
  ViewManagerAdapter_ExpoImage: {
    props: ['source'],
    events: ['onLoad'],
    mounted(view, { screen }) {
      const url = view.props.source?.[0]?.uri;
      if (url) screen.fire(view, 'topLoad', { source: { url, width: 800, height: 600 } });
    },
  },
};
