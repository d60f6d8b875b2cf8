package com.kestrovia.alipay

import com.alipay.sdk.app.PayTask
import expo.modules.kotlin.functions.Coroutine
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition
import kotlinx.coroutines.Dispatchers
import kotlinx.coroutines.withContext

class AlipayModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("Alipay")

    // The SDK blocks its thread until Alipay answers, which may be never.
    AsyncFunction("pay") Coroutine { order: String ->
      withContext(Dispatchers.IO) { PayTask(appContext.throwingActivity).payV2(order, true) }
    }
  }
}
