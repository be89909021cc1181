package phone;

import android.net.Uri;
import android.webkit.CookieManager;
import android.webkit.WebStorage;
import androidx.annotation.NonNull;
import androidx.webkit.WebStorageCompat;
import androidx.webkit.WebViewFeature;
import com.facebook.react.bridge.Promise;
import com.facebook.react.bridge.ReactApplicationContext;
import com.facebook.react.bridge.ReactContextBaseJavaModule;
import com.facebook.react.bridge.ReactMethod;
import com.facebook.react.bridge.ReadableArray;
import com.facebook.react.bridge.UiThreadUtil;

/** What web pages have stored on the phone: their cookies, and with them who is signed in there. */
public final class WebData extends ReactContextBaseJavaModule {
  public WebData(ReactApplicationContext context) {
    super(context);
  }

  @NonNull
  @Override
  public String getName() {
    return "WebData";
  }

  @ReactMethod
  public void clear(Promise promise) {
    UiThreadUtil.runOnUiThread(
        () -> {
          WebStorage.getInstance().deleteAllData();
          CookieManager.getInstance()
              .removeAllCookies(
                  removed -> {
                    CookieManager.getInstance().flush();
                    promise.resolve(null);
                  });
        });
  }

  /** Forgets the site of a page at this address: cookies, stored data and the cache. */
  @ReactMethod
  public void forget(String address, ReadableArray places) {
    UiThreadUtil.runOnUiThread(
        () -> {
          if (!deleteSite(Uri.parse(address).getHost())) endCookies(address, places);
        });
  }

  /** Answers false where the phone's web view is too old, or the host is a number and not a name. */
  private static boolean deleteSite(String host) {
    if (!WebViewFeature.isFeatureSupported(WebViewFeature.DELETE_BROWSING_DATA)) return false;
    try {
      WebStorageCompat.deleteBrowsingDataForSite(WebStorage.getInstance(), host, () -> {});
      return true;
    } catch (IllegalArgumentException notASite) {
      return false;
    }
  }

  /** Ends the cookies that a page at this address gets. Each may have been set for any of the places. */
  private static void endCookies(String address, ReadableArray places) {
    CookieManager cookies = CookieManager.getInstance();
    String known = cookies.getCookie(address);
    if (known == null) return;
    for (String cookie : known.split("; ")) {
      String name = cookie.split("=", 2)[0];
      for (int index = 0; index < places.size(); index++) {
        cookies.setCookie(address, name + "=; Max-Age=0" + places.getString(index));
      }
    }
    cookies.flush();
  }
}
