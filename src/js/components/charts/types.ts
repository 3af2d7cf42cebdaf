export interface PieDatum {
  /** What a press on the slice reports. */
  x?: string;
  y: number;
  color: string;
}

export interface ChartPoint {
  /** A moment, in milliseconds. */
  x: number;
  y: number;
  x_tooltip_label: string;
  y_tooltip_label: string;
}
