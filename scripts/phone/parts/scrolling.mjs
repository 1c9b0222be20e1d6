// A view that is told to scroll is there at once. Only worklets hear of it: nothing here is laid out.
export const views = {
  RCTScrollView: { commands: { scrollTo } },
  AndroidHorizontalScrollView: { commands: { scrollTo } },
};

function scrollTo(view, [x, y], phone) {
  phone.later(() => phone.fireOnUiThread(view, 'onScroll', { contentOffset: { x, y } }));
}
