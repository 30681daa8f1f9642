package com.tarnel.learning;

import android.os.Bundle;
import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        registerPlugin(TouchFeedback.class);
        super.onCreate(savedInstanceState);
        // A page that is still loading would flash white in the dark. A phone without a web view has no bridge either.
        if (getBridge() != null) getBridge().getWebView().setBackgroundColor(getColor(R.color.page));
    }
}
