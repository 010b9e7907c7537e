/**
 * The phones' engine compiles an object or a list wrongly that stands behind a condition and waits for one of its values:
 * `hasToken ? { token: await read() } : {}` is always empty. What a call returns is right. Its test
 * fails once a new version of the engine does without this, which then may go.
 */
module.exports = ({ types, caller }) => {
  if (caller((bundler) => bundler?.engine) !== 'hermes') return {};
  let count = 0;
  return {
    // One plugin serves all files of a worker, and a file's script must not depend on which came before it.
    pre() {
      count = 0;
    },
    visitor: {
      'ObjectExpression|ArrayExpression': {
        exit(path) {
          const { node, parent } = path;
          const isKept = types.isCallExpression(parent) && types.isIdentifier(parent.callee, { name: 'Object' });
          if (isKept || !waits(path)) return;
          // By their numbers no two calls of a file are alike: the minifier makes one of those, and puts the condition
          // into it.
          count += 1;
          path.replaceWith(types.callExpression(types.identifier('Object'), [node, types.numericLiteral(count)]));
        },
      },
    },
  };
};

/** Whether the function around it stops within it. */
function waits(path) {
  let isFound = false;
  path.traverse({
    Function: (inner) => inner.skip(),
    'AwaitExpression|YieldExpression'(inner) {
      isFound = true;
      inner.stop();
    },
  });
  return isFound;
}
