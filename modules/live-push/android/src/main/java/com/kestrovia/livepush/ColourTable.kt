package com.kestrovia.livepush

import android.graphics.Bitmap
import android.graphics.Color
import android.graphics.drawable.BitmapDrawable
import android.graphics.drawable.Drawable

/**
 * Turns the strip of a colour filter, which runs from black to white, into the table that the SDK wants: 64 × 64 × 64
 * colours in 8 × 8 squares, where red grows to the right, green downwards, and blue from square to square.
 */
fun colourTable(strip: Drawable): Bitmap {
  // Pictures are loaded into the graphics memory, from which neither a canvas nor `getPixel` can read.
  val picture = (strip as BitmapDrawable).bitmap.copy(Bitmap.Config.ARGB_8888, false)!!
  val curve = Bitmap.createScaledBitmap(picture, 64, 1, true)
  val steps = IntArray(64) { curve.getPixel(it, 0) }
  val colours = IntArray(512 * 512) { index ->
    val x = index % 512
    val y = index / 512
    val square = y / 64 * 8 + x / 64
    Color.rgb(Color.red(steps[x % 64]), Color.green(steps[y % 64]), Color.blue(steps[square]))
  }
  return Bitmap.createBitmap(colours, 512, 512, Bitmap.Config.ARGB_8888)
}
