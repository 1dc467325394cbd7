const { default: Sequencer } = require('@jest/test-sequencer');

const isForAndroid = ({ context }) => Number(context.config.displayName?.name === 'android');

/**
 * The tests of the second phone have the whole app compiled once more. They begin first: at the end,
 * everybody would wait for them.
 */
module.exports = class extends Sequencer {
  sort(tests) {
    return super.sort(tests).sort((one, other) => isForAndroid(other) - isForAndroid(one));
  }
};
