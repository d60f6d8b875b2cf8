/** A 4 × 4 matrix that rotates in the plane of the screen. */
export function rotateMatrix(degrees: number) {
  const angle = (degrees / 180) * Math.PI;
  const cos = Math.cos(angle);
  const sin = Math.sin(angle);
  return [cos, sin, 0, 0, -sin, cos, 0, 0, 0, 0, 1, 0, 0, 0, 0, 1];
}
