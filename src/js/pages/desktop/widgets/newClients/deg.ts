/** The ends of a linear gradient in its unit box. 0° points up, and angles turn clockwise. */
export function deg(angle: number) {
  if (Number.isNaN(angle)) throw new Error('if error');
  if (!Number.isFinite(angle)) throw new Error('wrong degree value');
  const radians = ((angle % 360) * Math.PI) / 180;
  const [right, up] = [Math.sin(radians), Math.cos(radians)];
  const toEdge = 0.5 / Math.max(Math.abs(right), Math.abs(up));
  return {
    start: { x: 0.5 - toEdge * right, y: 0.5 + toEdge * up },
    end: { x: 0.5 + toEdge * right, y: 0.5 - toEdge * up },
  };
}
