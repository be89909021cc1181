package phone;

import android.webkit.CookieManager;
import android.webkit.WebStorage;
import androidx.annotation.NonNull;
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

  /** Ends the cookies that a page at this address gets. Each may have been set for any of the places. */
  @ReactMethod
  public void endCookies(String address, ReadableArray places) {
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
