package com.kestrovia.casting

import android.content.Context
import com.google.android.gms.cast.CastMediaControlIntent
import com.google.android.gms.cast.framework.CastOptions
import com.google.android.gms.cast.framework.OptionsProvider
import com.google.android.gms.cast.framework.SessionProvider

/** The televisions' app that plays any address, so that the company needs none of its own. */
internal const val RECEIVER_APP = CastMediaControlIntent.DEFAULT_MEDIA_RECEIVER_APPLICATION_ID

/** Google's SDK finds this class by its name in the manifest. */
class CastingOptions : OptionsProvider {
  override fun getCastOptions(context: Context): CastOptions =
    CastOptions.Builder().setReceiverApplicationId(RECEIVER_APP).build()

  override fun getAdditionalSessionProviders(context: Context): List<SessionProvider>? = null
}
