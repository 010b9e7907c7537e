import { parseXml, XmlElement, XmlText } from '@rgrove/parse-xml';
import type { SvgNode } from './svg-node';

/** Reads an SVG document; throws where it is none. */
export function parseSvg(text: string): SvgNode {
  // Drawing programs name their namespaces by entities of their own.
  const { root } = parseXml(text, { ignoreUndefinedEntities: true });
  if (root?.name !== 'svg') throw new Error('Not an SVG document');
  const { width = '', height = '' } = root.attributes;
  const document = toNode(root);
  // Browsers take 300 by 150 for a drawing that says nothing of its size.
  const viewBox = `0 0 ${Number.parseFloat(width) || 300} ${Number.parseFloat(height) || 150}`;
  return { ...document, props: { viewBox, ...document.props } };
}

function toNode({ name, attributes, children }: XmlElement): SvgNode {
  const { style = '', ...props } = attributes;
  return {
    name,
    // A declaration of the style counts before the attribute of the same name.
    props: { ...props, ...readDeclarations(style) },
    children: children.flatMap((child) => {
      if (child instanceof XmlElement) return toNode(child);
      return child instanceof XmlText && child.text.trim() ? child.text : [];
    }),
  };
}

function readDeclarations(style: string): Record<string, string> {
  const declarations = [...style.matchAll(/([\w-]+)\s*:\s*([^;]+)/g)];
  return Object.fromEntries(declarations.map(([, name, value]) => [name, value?.trim()]));
}
