const { importByName } = require('./tools/indexes');

// Jest's modules are none of Node's own, which alone could be imported later.
const requireLater = ({ template }) => {
  const load = template.expression('Promise.resolve().then(() => require(FILE))');
  const visitor = {
    CallExpression(call) {
      if (call.get('callee').isImport()) call.replaceWith(load({ FILE: call.node.arguments[0] }));
    },
  };
  return { visitor };
};

module.exports = (api) => {
  api.cache(true);
  const isTest = process.env.NODE_ENV === 'test';
  return { presets: ['babel-preset-expo'], plugins: isTest ? [importByName, requireLater] : [importByName] };
};
