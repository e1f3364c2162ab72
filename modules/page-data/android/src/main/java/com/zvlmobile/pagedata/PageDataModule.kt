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
      // Otherwise they come back when the app is ended within the next half minute.
      cookies.flush()
      WebStorage.getInstance().deleteAllData()
      // Only a view can empty the store of the pages themselves, which all views share.
      val view = WebView(context)
      view.clearCache(true)
      view.destroy()
    }.runOnQueue(Queues.MAIN)
  }
}
