package com.tarnel.learning;

import android.os.Bundle;
import android.os.Environment;
import com.getcapacitor.BridgeActivity;
import java.io.File;

public class MainActivity extends BridgeActivity {

    @Override
    protected void onCreate(Bundle savedInstanceState) {
        registerPlugin(TouchFeedback.class);
        super.onCreate(savedInstanceState);
        // A page that is still loading would flash white in the dark. A phone without a web view has no bridge either.
        if (getBridge() != null) getBridge().getWebView().setBackgroundColor(getColor(R.color.page));
        removePhotos();
    }

    /** The camera leaves a portrait's photo here, where nobody would look for it again. */
    private void removePhotos() {
        File folder = getExternalFilesDir(Environment.DIRECTORY_PICTURES);
        File[] photos = folder == null ? null : folder.listFiles();
        if (photos != null) for (File photo : photos) photo.delete();
    }
}
