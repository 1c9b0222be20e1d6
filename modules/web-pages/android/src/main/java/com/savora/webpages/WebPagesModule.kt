package com.savora.webpages

import android.webkit.WebStorage
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class WebPagesModule : Module() {
  override fun definition() = ModuleDefinition {
    Name("WebPages")

    // The cookies are React Native's to clear: its requests share them.
    AsyncFunction("forgetAll") {
      WebStorage.getInstance().deleteAllData()
    }.runOnQueue(Queues.MAIN)
  }
}
