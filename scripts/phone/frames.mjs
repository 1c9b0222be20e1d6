/** In milliseconds. The frame that begins next is often too early for what has just been drawn. */
const NEXT_FRAME = 24;

/**
 * Android shows what is new once a frame, and runs the commands to its views before that: after
 * `MountItemDispatcher.kt`. A command to a view that isn't there yet has one more frame to find it.
 *
 * @param {{ mount(roots: object[]): void, later(task: () => void, delay: number): void,
 *   run(view: object, name: string, args: unknown[]): boolean }} screen
 */
export function drawInFrames({ mount, run, later }) {
  let next = emptyFrame();

  function draw(frame) {
    if (frame.isDrawn) return;
    frame.isDrawn = true;
    if (frame === next) next = emptyFrame();
    try {
      for (const command of frame.commands)
        if (!run(...command.given) && !command.isLate) add({ ...command, isLate: true });
    } finally {
      if (frame.roots) mount(frame.roots);
    }
  }

  function drawSoon() {
    const frame = next;
    later(() => draw(frame), NEXT_FRAME);
  }

  function add(command) {
    next.commands.push(command);
    drawSoon();
  }

  return {
    mount(roots) {
      const former = next;
      if (former.roots) {
        next = emptyFrame();
        later(() => draw(former));
      }
      next.roots = roots;
      drawSoon();
    },
    command: (...given) => add({ given, isLate: false }),
  };
}

const emptyFrame = () => ({ commands: [], roots: undefined, isDrawn: false });
