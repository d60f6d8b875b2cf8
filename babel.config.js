const { importByName } = require('./tools/indexes');

// Node refuses `import()` in modules that Jest runs, so tests load the imported file by `require`.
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
