package com.savora.network;

import java.io.IOException;
import java.net.ProtocolException;
import java.util.Collections;
import java.util.Map;
import java.util.WeakHashMap;
import okhttp3.Call;
import okhttp3.HttpUrl;
import okhttp3.Interceptor;
import okhttp3.Request;
import okhttp3.Response;

/**
 * When a connection breaks before the reply, OkHttp silently sends the request again: a payment
 * would be booked twice. This network interceptor fails the second try instead. Plain reads are
 * still repeated, and so is an attempt to connect, which has sent nothing.
 */
public final class SendOnce implements Interceptor {
  private final Map<Call, HttpUrl> sent = Collections.synchronizedMap(new WeakHashMap<>());

  @Override
  public Response intercept(Chain chain) throws IOException {
    Request request = chain.request();
    // The app marks a GET that moves money with "no-store".
    boolean isPlainRead = request.method().equals("GET") && !request.cacheControl().noStore();
    // A redirect leads to another address. After a ProtocolException OkHttp tries no more.
    if (!isPlainRead && request.url().equals(sent.put(chain.call(), request.url()))) {
      throw new ProtocolException("The request has been sent already");
    }
    return chain.proceed(request);
  }
}
