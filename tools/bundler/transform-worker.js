/** In characters. Below it there is nothing to win. */
const LARGE = 20_000;

/** A browser reads large data many times as fast from a text as from code. Phones get byte code, which is read already. */
exports.transform = (config, projectRoot, filename, data, options) => {
  const { transform } = require(config.ownWorker);
  const isLargeData = options.platform === 'web' && filename.endsWith('.json') && data.length > LARGE;
  if (!isLargeData) return transform(config, projectRoot, filename, data, options);
  const text = JSON.stringify(JSON.parse(data.toString()));
  const code = Buffer.from(`module.exports = JSON.parse(${JSON.stringify(text)});`);
  return transform(config, projectRoot, `${filename}.js`, code, options);
};
