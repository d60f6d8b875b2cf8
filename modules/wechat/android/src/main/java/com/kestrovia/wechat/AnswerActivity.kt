package com.kestrovia.wechat

import android.app.Activity
import android.os.Bundle

/** WeChat returns to the app by starting this activity, which shows nothing, with its answer. */
class AnswerActivity : Activity() {
  override fun onCreate(savedInstanceState: Bundle?) {
    super.onCreate(savedInstanceState)
    WeChatModule.receive(intent)
    // If the app was closed in the meantime, it starts again.
    if (isTaskRoot) packageManager.getLaunchIntentForPackage(packageName)?.let { startActivity(it) }
    finish()
  }
}
