import { constants, createContext } from 'node:vm';

/**
 * Starts a script engine and gives its global object. That is an ordinary one: Node would else
 * watch over every use of a global, down to `Object` and `Math`, which slows the app severalfold.
 */
export const startEngine = (globals = {}) =>
  Object.assign(createContext(constants.DONT_CONTEXTIFY), globals);
