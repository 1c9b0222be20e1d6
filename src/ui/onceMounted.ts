/**
 * Runs a command to a view once all that was drawn before it is on the screen. Gives a way to cancel.
 * Android runs a frame's commands before it mounts views, and the very next frame may have begun before
 * it was handed what is new.
 */
export function onceMounted(command: () => void) {
  let frame = requestAnimationFrame(() => {
    frame = requestAnimationFrame(command);
  });
  return () => cancelAnimationFrame(frame);
}
