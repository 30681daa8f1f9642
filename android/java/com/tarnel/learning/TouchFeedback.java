package com.tarnel.learning;

import android.os.Build;
import android.view.HapticFeedbackConstants;
import android.view.View;
import com.getcapacitor.JSObject;
import com.getcapacitor.Plugin;
import com.getcapacitor.PluginCall;
import com.getcapacitor.PluginMethod;
import com.getcapacitor.annotation.CapacitorPlugin;

/** Lets the phone answer a press. The effects are the system's own: they follow its settings and need no permission. */
@CapacitorPlugin(name = "TarnelTouchFeedback")
public class TouchFeedback extends Plugin {

    private static final int CONFIRMATION =
        Build.VERSION.SDK_INT >= Build.VERSION_CODES.R ? HapticFeedbackConstants.CONFIRM : HapticFeedbackConstants.LONG_PRESS;

    @PluginMethod
    public void perform(PluginCall call) {
        int effect = switch (call.getString("style", "")) {
            case "selection" -> HapticFeedbackConstants.CLOCK_TICK;
            case "acknowledgement" -> HapticFeedbackConstants.VIRTUAL_KEY;
            case "completion" -> CONFIRMATION;
            default -> HapticFeedbackConstants.NO_HAPTICS;
        };
        View page = getBridge().getWebView();
        page.post(() -> call.resolve(new JSObject().put("performed", page.performHapticFeedback(effect))));
    }
}
