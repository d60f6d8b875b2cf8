import UIKit

/// Turns the strip of a colour filter, which runs from black to white, into the table that the SDK wants: 64 × 64 × 64
/// colours in 8 × 8 squares, where red grows to the right, green downwards, and blue from square to square.
func colourTable(_ strip: UIImage) -> UIImage? {
  guard let picture = strip.cgImage, let curve = canvas(width: 64, height: 1), let table = canvas(width: 512, height: 512),
    let steps = curve.data?.assumingMemoryBound(to: UInt8.self),
    let colours = table.data?.assumingMemoryBound(to: UInt8.self)
  else { return nil }
  curve.draw(picture, in: CGRect(x: 0, y: 0, width: 64, height: 1))
  for y in 0..<512 {
    for x in 0..<512 {
      let square = y / 64 * 8 + x / 64
      // Each colour has four bytes: red, green, blue and an unused one.
      let pixel = (y * 512 + x) * 4
      colours[pixel] = steps[x % 64 * 4]
      colours[pixel + 1] = steps[y % 64 * 4 + 1]
      colours[pixel + 2] = steps[square * 4 + 2]
    }
  }
  return table.makeImage().map { UIImage(cgImage: $0) }
}

private func canvas(width: Int, height: Int) -> CGContext? {
  CGContext(
    data: nil, width: width, height: height, bitsPerComponent: 8, bytesPerRow: width * 4,
    space: CGColorSpaceCreateDeviceRGB(), bitmapInfo: CGImageAlphaInfo.noneSkipLast.rawValue)
}
