package com.zvlmobile.pagedata

import android.content.Context
import android.webkit.CookieManager
import android.webkit.WebStorage
import android.webkit.WebView
import expo.modules.kotlin.exception.Exceptions
import expo.modules.kotlin.functions.Queues
import expo.modules.kotlin.modules.Module
import expo.modules.kotlin.modules.ModuleDefinition

class PageDataModule : Module() {
  private val context: Context
    get() = appContext.reactContext ?: throw Exceptions.ReactContextLost()

  override fun definition() = ModuleDefinition {
    Name("PageData")

    AsyncFunction("clear") {
      val cookies = CookieManager.getInstance()
      cookies.removeAllCookies(null)
      // Otherwise they come back if the app ends within the next 30 seconds, before Android writes the change to disk.
      cookies.flush()
      WebStorage.getInstance().deleteAllData()
      // Only a web view can clear the HTTP cache, which all web views share.
      val view = WebView(context)
      view.clearCache(true)
      view.destroy()
    }.runOnQueue(Queues.MAIN)
  }
}
