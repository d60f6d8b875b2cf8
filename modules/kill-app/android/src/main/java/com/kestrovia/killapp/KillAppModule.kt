package com.kestrovia.killapp

import android.os.Process
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

/** Ends the app for good. React Native's own `exitApp` only moves it to the background. */
class KillAppModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("KillApp")

    Function("exit") {
      appContext.currentActivity?.finishAndRemoveTask()
      Process.killProcess(Process.myPid())
    }
  }
}
