import { useEffect, useRef } from 'react';
import type { MeasuredShapeProps } from './measured-shape';

/** Browsers tell no shape's frame by themselves. It changes with the size of the drawing alone. */
export function MeasuredShape({ shape: Shape, onLayout, ...rest }: MeasuredShapeProps) {
  const element = useRef<SVGGraphicsElement>(null);
  const report = useRef(onLayout);
  report.current = onLayout;

  useEffect(() => {
    const shape = element.current;
    const drawing = shape?.ownerSVGElement;
    if (!shape || !drawing) return;
    const observer = new ResizeObserver(() => {
      const corner = drawing.getBoundingClientRect();
      const { x, y, width, height } = shape.getBoundingClientRect();
      report.current({ x: x - corner.x, y: y - corner.y, width, height });
    });
    observer.observe(drawing);
    return () => observer.disconnect();
  }, []);

  return <Shape {...rest} forwardedRef={element} />;
}
