import { FRAME } from './timers.mjs';

/**
 * Android shows what is new once a frame, and runs the commands to its views before that: after
 * `MountItemDispatcher.kt`. Here each drawing misses the first frame after it, as happens now and then. A
 * command to a view that isn't there yet is tried once more.
 *
 * @param {{ mount(roots: object[]): void, later(task: () => void, delay: number): void,
 *   run(view: object, name: string, args: unknown[]): boolean }} screen
 */
export function drawInFrames({ mount, run, later }) {
  let commands = [];
  const afterNextFrame = (task) => later(() => later(task, FRAME), FRAME);

  function draw(roots) {
    const waiting = commands;
    commands = [];
    try {
      for (const { given, isLate } of waiting) if (!run(...given) && !isLate) add(given, true);
    } finally {
      if (roots) mount(roots);
    }
  }

  function add(given, isLate = false) {
    commands.push({ given, isLate });
    afterNextFrame(() => draw());
  }

  return {
    mount: (roots) => afterNextFrame(() => draw(roots)),
    command: (...given) => add(given),
  };
}
