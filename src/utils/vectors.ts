interface Vector {
  x: number;
  y: number;
}

/** The slope of the line through two points in degrees, from -90 to 90; 0 when they coincide. */
export function GetVectorAngle(from: Vector, to: Vector): number {
  return (Math.atan((to.y - from.y) / (to.x - from.x)) * 180) / Math.PI || 0;
}

export function GetVector(radians: number, length: number): Vector {
  return { x: Math.cos(radians) * length, y: Math.sin(radians) * length };
}
