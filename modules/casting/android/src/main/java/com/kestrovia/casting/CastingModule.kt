package com.kestrovia.casting

import android.os.Handler
import android.os.Looper
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Finds televisions in the network, and plays films on them. */
class CastingModule : Module() {
  // Google's SDK is not touched before the first search.
  private val caster = lazy {
    Caster(requireNotNull(appContext.reactContext)) { list -> sendEvent("onFound", mapOf("list" to list)) }
  }

  override fun definition() = ModuleDefinition {
    Name("Casting")

    Events("onFound")

    AsyncFunction("search") {
      caster.value.search()
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("endSearch") {
      caster.value.endSearch()
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("play") { television: String, address: String, type: String, start: Double ->
      caster.value.play(television, address, type, start)
    }.runOnQueue(Queues.MAIN)

    AsyncFunction("stop") {
      caster.value.stop()
    }.runOnQueue(Queues.MAIN)

    OnDestroy {
      if (caster.isInitialized()) Handler(Looper.getMainLooper()).post { caster.value.close() }
    }
  }
}
