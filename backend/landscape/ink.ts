const { abs } = Math;

export type Colour = readonly [red: number, green: number, blue: number];

/** How much of a pixel lies inside an edge that is `distance` pixels away (below zero: inside). */
export const cover = (distance: number) =>
  distance >= 0.5 ? 0 : distance <= -0.5 ? 1 : 0.5 - distance;

/** How much of a pixel a line covers that reaches `half` pixels to each side of its middle. */
export const line = (distance: number, half: number) => cover(abs(distance) - half);

/** One pixel's colour while it is being mixed. */
export class Ink {
  private red = 0.5;
  private green = 0.5;
  private blue = 0.5;

  lay(colour: Colour, share: number) {
    this.red += (colour[0] - this.red) * share;
    this.green += (colour[1] - this.green) * share;
    this.blue += (colour[2] - this.blue) * share;
  }

  lighten(factor: number) {
    this.red *= factor;
    this.green *= factor;
    this.blue *= factor;
  }

  write(pixels: Uint8ClampedArray, at: number) {
    pixels[at] = this.red;
    pixels[at + 1] = this.green;
    pixels[at + 2] = this.blue;
    pixels[at + 3] = 255;
  }
}
